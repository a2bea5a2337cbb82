/*
 * Changes a password for a user who is signed in already, and checks which requests go out, in
 * what order, and which token the device ends up with. The rows differ in how the reset and the
 * login after it are answered.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { DataContext } from '../core/context/DataContext';
import { dataStore } from '../core/context/dataStore';
import { User } from '../services/clients/User';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedToken } from '../services/store/session';
import { setPassword, whyNotTaken } from './setPassword';

/**
 * Its `deviceId` is the "old" in the path of `LEAVE`, which makes that request the end of the
 * earlier login.
 */
const asha = { _id: 'asha', username: 'asha@example.com', deviceId: 'old', token: 'earlier' };
const RESET = 'POST ott/users/resetPswd';
const LEAVE = 'DELETE ott/users/devices/old/user/asha';
const LOGIN = 'POST ott/users/login';
const same = { status: { code: 400, message: 'Choose another one' }, data: { verified: false } };

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await NativeStorage.cleanDB();
});

// The columns are the answers to reset and login, the requests in order, the token left in the
// store and the reason given. When the reset is undecided, signing in is the test of it: a 404
// there leaves "earlier" in place, while success yields "later", and the old login is ended only
// afterwards.
it.each([
  // A full account has no room for this device before its earlier login has gone.
  ['is taken', { verified: true }, { ...asha, deviceId: 'new', token: 'later' }, [RESET, LEAVE, LOGIN], 'later', undefined],
  ['is taken, and the sign-in after it is not', { verified: true }, 500, [RESET, LEAVE, LOGIN], null, undefined],
  ['is refused', () => Response.json(same), 404, [RESET], 'earlier', 'Choose another one'],
  ['is not answered', 500, 404, [RESET, LOGIN], 'earlier', undefined],
  [
    'is taken, and the answer lost',
    () => new Response('<h1>502</h1>'),
    { ...asha, deviceId: 'new', token: 'later' },
    [RESET, LOGIN, LEAVE],
    'later',
    undefined,
  ],
])('whose new password %s', async (_what, reset, login, asked, token, reason) => {
  const sent = await answerWith({ [RESET]: reset, [LEAVE]: true, [LOGIN]: login });
  await User.saveAuthDetails(asha);
  dataStore.mount();
  // Starts as true, so that the row which ends without a token proves that it was turned off.
  dataStore.set({ isUserAuthorized: true });
  const context = { ...DataContext.get(), initializeSocket: async () => undefined, refreshUserAuth: async () => undefined };
  const reply = await setPassword('proof', asha.username, 'newer1', null, context);
  // Polled, because a request may still be on its way when `setPassword` has returned. The filter
  // leaves out requests other than these three.
  await expect.poll(() => sent.map(({ name }) => name).filter((name) => [RESET, LEAVE, LOGIN].includes(name))).toEqual(asked);
  expect(await storedToken()).toBe(token);
  // Nobody is shown as signed in who is not.
  await expect.poll(() => dataStore.get().isUserAuthorized).toBe(Boolean(token));
  // A reason matters only where the earlier login still stands. The back end's own message wins
  // over "usual", and an undecided reply gives none.
  if (token === 'earlier') expect(whyNotTaken(reply, 'usual')).toBe(reason);
});
