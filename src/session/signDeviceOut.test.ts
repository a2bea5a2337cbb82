/*
 * Signs another device out and checks that it and the other tabs are told only after the back end
 * has answered, and not at all when it refuses.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { dataStore } from '../core/context/dataStore';
import { tabs } from '../platform/tabs';
import { SocketUtility } from '../services/socket/SocketUtility';
import { signDeviceOut } from './signDeviceOut';

it.each([
  ['hears of it once the back end has ended its login', true, 1],
  ['goes on while the back end refuses', 403, 0],
  // Asked for again, because the first answer got lost.
  ['is out when the back end knows it no longer', 404, 1],
])('a device that is signed out from here %s', async (_what, answer, times) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const tell = vi.spyOn(tabs, 'tell').mockImplementation(() => undefined);
  const emit = vi.spyOn(SocketUtility, 'emit').mockImplementation(() => undefined);
  dataStore.mount();
  dataStore.set({ configuration: { _id: 'app' } as never });
  // `setTimeout` passes its third argument on to `resolve`, so the answer arrives after 20 ms. The
  // look at 5 ms therefore falls while the request is still open.
  const late = () => new Promise((resolve) => setTimeout(resolve, 20, answer));
  await answerWith({ 'DELETE ott/users/devices/television/user/asha': late });
  const leaving = signDeviceOut('asha', 'television');
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(emit).not.toHaveBeenCalled();
  // Success resolves to undefined and so to false, a rejection becomes true. With 403 `times` is 0
  // and true is expected; 404 counts as success.
  expect(await leaving.then(Boolean, () => true)).toBe(!times);
  expect([emit.mock.calls.length, tell.mock.calls.length]).toEqual([times, times]);
  const device = { appId: 'app', userId: 'asha', deviceId: 'television' };
  // Matched in part, since `sourceId` is random on each call.
  if (times) expect(emit).toHaveBeenCalledWith('send_logout_request', expect.objectContaining(device));
  vi.restoreAllMocks();
});
