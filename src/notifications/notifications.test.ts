/*
 * Checks how a notification's age and date are worded, where its link leads, and what reading a
 * page gives to a guest, on a refusal and on success. The browser is replaced by a mock and the
 * back end by a table of answers. The last test depends on its order: the guest reads first, then
 * signing in lets the same call reach the back end.
 */
import { expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { dataStore } from '../core/context/dataStore';
import { clock } from '../services/base/clock';
import { calculateTimePassed, formatedDate } from './notificationTime';
import { openLink } from './openLink';
import { notifications } from './queries';

// The same operations without the container, which needs a device.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));
/**
 * Mock factories run before ordinary constants exist, so the spy has to be hoisted with them.
 */
const browser = vi.hoisted(() => ({ open: vi.fn() }));
vi.mock('../platform/browser', () => ({ browser }));

// The pairs sit on both sides of each change of unit: 119 / 60 rounds down to 1, and 120 gives 2.
it.each([
  [-500, 'now'],
  [59, 'now'],
  [60, '1 min ago'],
  [119, '1 min ago'],
  [120, '2 mins ago'],
  [3599, '59 mins ago'],
  [3600, '1 hour ago'],
  [86399, '23 hours ago'],
  [86400, '1 day ago'],
  [400 * 86400, '400 days ago'],
])('%i seconds are %s', (seconds, text) => {
  // The device's clock may be wrong.
  clock.set('2030-01-01T00:00:00Z');
  expect(calculateTimePassed({ createdAt: new Date(clock.now() - seconds * 1000).toISOString() })).toBe(text);
});

it('writes the date as the whole app does', () => {
  // Months count from 0, so 2 is March. Both ends use local time, so the test holds in any time
  // zone.
  expect(formatedDate({ createdAt: new Date(2024, 2, 5, 16, 7).toISOString() })).toBe('Mar 5, 2024 | 4:07 PM');
});

it('follows its link inside the app or out of it', () => {
  const navigate = vi.fn();
  const follow = (redirectionURL: string) =>
    openLink({ redirectionURL }, { navigate }, { configuration: { appUrl: 'https://lumen.example' } });
  follow('https://lumen.example/packages/5');
  expect(navigate.mock.calls).toEqual([['packages', { id: '5' }]]);
  follow('https://elsewhere.example/packages/5');
  follow('javascript:alert(1)');
  expect(browser.open.mock.calls).toEqual([['https://elsewhere.example/packages/5']]);
});

it('a guest has none, and a list that did not come is not an empty one', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const answers: Record<string, unknown> = { 'GET push-notification-configs/app/push-notifications': 403 };
  const sent = await answerWith(answers);
  dataStore.mount();
  expect(await notifications.readPage(0)).toEqual([]);
  await beSignedIn('asha');
  dataStore.set({ isUserAuthorized: true });
  await expect(notifications.readPage(0)).rejects.toThrow();
  // The table is read at each request, so this replaces the 403.
  answers['GET push-notification-configs/app/push-notifications'] = [{ _id: 'n1', createdAt: '2026-01-01' }];
  expect(await notifications.readPage(2)).toMatchObject([{ _id: 'n1' }]);
  expect(sent.at(-1)!.query).toMatchObject({ pageNum: '2', subscriberId: 'asha' });
});
