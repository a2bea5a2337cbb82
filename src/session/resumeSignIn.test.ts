/*
 * Plays the moments after a purchase: a sign-in waits with its password, the package's limits
 * arrive, and `loginAfterPackagePurchased` decides who goes and who comes in. The requests that
 * were sent are boiled down to steps such as "out phone" and "in", whose order is the point: room
 * has to be made before the login asks for it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { Toast } from '../base/Toast';
import { NativeStorage } from '../services/store/NativeStorage';
import { pendingSignIn } from './pendingSignIn';
import { loginAfterPackagePurchased } from './resumeSignIn';

const lena = { userId: 'lena', username: 'lena@example.com' };
/**
 * The order matters, as only the first device of the list is ever considered for signing out. That
 * is why the stub answers a DELETE for the phone alone.
 */
const devices = ['phone', 'television'].map((_id) => ({ _id, deviceName: _id, status: 1 }));
const ONE_AND_ALL = [{ _id: 'p1', title: 'Everything' }];

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await NativeStorage.cleanDB();
});

// The columns are the limits, the universal packages, who is signed in already, the expected steps
// and this device's own id. With `maxDevices` 1 the phone goes when this is the television, but
// stays when this is the phone itself; on a platform the package leaves out, even the own phone
// goes.
it.each([
  ['lets its buyer in where there is room', { maxDevices: 3, platforms: ['web'] }, ONE_AND_ALL, undefined, ['in'], 'phone'],
  ['makes room where it is for one device', { maxDevices: 1 }, ONE_AND_ALL, undefined, ['out phone', 'in'], 'television'],
  ['has room for the one device that it is for', { maxDevices: 1 }, ONE_AND_ALL, undefined, ['in'], 'phone'],
  ['signs no device out that may stay', { maxDevices: 1 }, [], undefined, ['in'], 'television'],
  [
    'lets nobody in on a device that it is not for',
    { maxDevices: 3, platforms: ['android'] },
    ONE_AND_ALL,
    undefined,
    ['out phone'],
    'phone',
  ],
  ['changes nothing for whoever is in', { maxDevices: 1 }, ONE_AND_ALL, 'lena', [], 'phone'],
])('a package %s', async (_what, limits, universal, signedIn, expected, own) => {
  const sent = await answerWith({
    'GET ott/users/lena/packages/max-device-quality': limits,
    'GET packages//universal-package': universal,
    'GET ott/users/devices/user/lena': devices,
    'DELETE ott/users/devices/phone/user/lena': {},
    'POST ott/users/login': { _id: 'lena', username: lena.username, status: 1, verified: true, token: 'hers' },
  });
  await pendingSignIn.keep(lena, lena.username, 'secret');
  await beSignedIn(signedIn);
  await NativeStorage.setItem('deviceId', own);
  // The spy outlives its row, so calls from the row before are cleared first.
  const warn = vi.spyOn(Toast, 'showWarning').mockClear();
  const context = { initializeSocket: vi.fn(), checkAuthStatus: vi.fn(), refreshUserAuth: vi.fn(async () => undefined) };
  await loginAfterPackagePurchased(context as never, { navigate: vi.fn() });
  expect(warn.mock.calls.some(([text]) => text.startsWith('Device not supported'))).toBe(
    'platforms' in limits && limits.platforms.includes('android'),
  );
  // Split at the slashes, "DELETE ott/users/devices/phone/user/lena" has "phone" at index 3, which
  // gives "out phone". Other requests yield an empty array and vanish.
  const steps = sent.flatMap(({ name }) => {
    if (name === 'POST ott/users/login') return ['in'];
    return name.startsWith('DELETE') ? [`out ${name.split('/')[3]}`] : [];
  });
  expect(steps).toEqual(expected);
  // The app knows them from here on.
  expect(context.checkAuthStatus).toHaveBeenCalledTimes(steps.includes('in') ? 1 : 0);
});
