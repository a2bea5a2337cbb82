/*
 * Runs the context's operations against a faked back end and reads the outcome from dataStore: the
 * liked reels, the toaster's message and the stored configuration.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { beViewer } from '../../../tests/unit/viewer';
import { Toast } from '../../base/Toast';
import { SDK } from '../../services/base/SDK';
import { NativeStorage } from '../../services/store/NativeStorage';
import { DataContext } from './DataContext';
import { dataStore } from './dataStore';

beforeEach(() => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // Until it is mounted, the store ignores every set, and the tests would see only initial values.
  dataStore.mount();
});

it('the hearts of reels are those of who is here', async () => {
  await beViewer('asha');
  const liked = [{ _id: 'r1', title: 'Rain' }];
  // Changed between the calls below, so that the same request gets another answer each time.
  const answers: Record<string, unknown> = { 'GET kesp/likes/user/asha': liked };
  await answerWith(answers);
  const hearts = async () => {
    await DataContext.get().userLikedVideos();
    return dataStore.get().reelsLiked.map(({ _id }) => _id);
  };
  expect(await hearts()).toEqual(['r1']);
  answers['GET kesp/likes/user/asha'] = 403;
  // A refused request leaves the hearts that were there.
  expect(await hearts()).toEqual(['r1']);
  // Somebody else has come while they were on their way.
  answers['GET kesp/likes/user/asha'] = () => (SDK.setAuthorization('another'), liked);
  // The change of login empties the list, and the late answer for the one before is dropped.
  expect(await hearts()).toEqual([]);
});

it('a message is kept for as long as it shows, and not cut short by the one before', () => {
  vi.useFakeTimers();
  const warn = vi.spyOn(Toast, 'showWarning');
  const { showToaster } = DataContext.get();
  showToaster('First');
  vi.advanceTimersByTime(2000);
  showToaster('error', 'Second');
  // The first message's timer would have fired at 3000. At 4000 the second still shows, since its
  // own three seconds run from 2000 to 5000.
  vi.advanceTimersByTime(2000);
  expect([dataStore.get().toasterTitle, warn.mock.calls]).toEqual(['Second', [['First'], ['Second']]]);
  vi.advanceTimersByTime(1100);
  expect(dataStore.get().toasterTitle).toBe('');
  vi.useRealTimers();
});

it('an app keeps its look where no configuration comes', async () => {
  await answerWith({});
  await NativeStorage.setItem('configuration', { _id: 'app', appName: 'Lumen', theme: { font: 1 } }, true);
  const look = await DataContext.get().getConfigData();
  expect([look?.configuration.appName, dataStore.get().configuration?.appName]).toEqual(['Lumen', 'Lumen']);
  await NativeStorage.removeItem('configuration');
  // With the stored copy gone too there is nothing to return, yet the store keeps what it had.
  expect(await DataContext.get().getConfigData()).toBeUndefined();
  expect(dataStore.get().configuration?.appName).toBe('Lumen');
});
