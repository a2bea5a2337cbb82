/*
 * Tests the user client against a fake back end that maps "VERB path" to an answer, a status code
 * or a function. `answerWith` installs that table and returns the requests it has received.
 * Storage and the static `User.userId` outlive a single test, so tests sign in, clear or reset
 * what they depend on. Those that involve delays run on fake timers, which they advance by hand.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { endSession } from '../session/signOut';
import { NativeStorage } from '../store/NativeStorage';
import { storedUser } from '../store/session';
import { User } from './User';

const asha = { _id: 'asha', token: 'hers', name: 'Asha' };
const ravi = { _id: 'ravi', token: 'his', name: 'Ravi' };

// One row for each branch of `refusal`: 401 is the ended session, 400 stands for the other codes
// below 500, and 500 is the back end's own trouble.
it.each([
  [401, 'Your session has ended. Please sign in again.'],
  [400, 'Email/Mobile already exists!'],
  [500, 'The back end did not answer.'],
])('a profile that was refused with %d says why', async (code, reason) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  await answerWith({ 'PUT ott/users/asha': code });
  await User.saveAuthDetails(asha);
  await expect(new User().updateProfile({ name: 'Asha V' })).rejects.toThrow(reason);
});

// `updateProfile` may store its answer only while the stay it began in lasts. Each row changes the
// session, or leaves it alone, while the request is under way, and names what storage must hold
// afterwards.
it.each([
  ['of whoever is still here', async () => undefined, { _id: 'asha', name: 'Asha V' }],
  ['of nobody who has left', endSession, null],
  ['of nobody who has left to somebody else', () => User.saveAuthDetails(ravi), { _id: 'ravi', name: 'Ravi' }],
])('a changed profile is that %s by the time it is answered', async (_who, meanwhile, left) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // Clears what an earlier row stored, so that the null of the second row can't come from, or be
  // hidden by, leftovers.
  await NativeStorage.cleanDB();
  await answerWith({
    'PUT ott/users/asha': async () => {
      // Awaited before the answer is given, so the session changes after the request was sent and
      // before its reply is handled.
      await meanwhile();
      return { _id: 'asha', name: 'Asha V' };
    },
  });
  await User.saveAuthDetails(asha);
  await new User().updateProfile({ name: 'Asha V' });
  const user = await storedUser();
  // Only these two members are compared, because the stored record may carry others, such as the
  // token. `user &&` lets null through for the signed-out row.
  expect(user && { _id: user._id, name: user.name }).toEqual(left);
});

it('a page that was loaded anew answers for the account that its code was sent to, whoever else is signed in', async () => {
  const sent = await answerWith({ 'POST ott/users/ravi/verifyOtp': { _id: 'ravi', verified: true } });
  await User.saveAuthDetails(asha);
  await NativeStorage.setItem('userId', 'ravi');
  // A reload loses static fields but keeps storage. With this null, `verifyOTP` has to find the
  // account through the stored `userId`, not through the signed-in user.
  User.userId = null;
  await new User().verifyOTP('1234');
  expect(sent.at(-1)).toMatchObject({ name: 'POST ott/users/ravi/verifyOtp', body: { code: '1234' } });
});

it('a package that was paid for is asked for until the back end answers', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.useFakeTimers();
  const answers: Record<string, unknown> = { 'POST ott/users/asha/packages': 500 };
  const sent = await answerWith(answers);
  await User.saveAuthDetails(asha);
  // Not awaited: its retries wait on faked timers, which move only when the test advances them.
  void new User().setUserPackage({ pkgId: 'gold', validity: 30 });
  await vi.advanceTimersByTimeAsync(10_000);
  answers['POST ott/users/asha/packages'] = [];
  // Emptied in place, since the fake back end goes on recording into this same array. The failed
  // tries are dropped, so the single body expected below shows one successful request and no
  // repeat after it.
  sent.length = 0;
  await vi.advanceTimersByTimeAsync(90_000);
  vi.useRealTimers();
  expect(sent.map(({ body }) => body)).toEqual([{ packages: { pkgId: 'gold', validity: 30 } }]);
});

// Three outcomes are kept apart: a list is returned without its null entry, 404 counts as an empty
// list, and 400 throws.
it('a list of devices that can not be had is no empty one', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const answers: Record<string, unknown> = { 'GET ott/users/devices/user/asha': [{ _id: 'd1' }, null] };
  await answerWith(answers);
  const devices = () => new User().getDevicesByUserId('asha');
  expect(await devices()).toMatchObject([{ _id: 'd1' }]);
  answers['GET ott/users/devices/user/asha'] = 404;
  expect(await devices()).toEqual([]);
  answers['GET ott/users/devices/user/asha'] = 400;
  await expect(devices()).rejects.toThrow('could not be listed');
});

it('a code is sent for what it was asked for, to an account, and signs out the device that has to go', async () => {
  const answers: Record<string, unknown> = { 'POST ott/users/v2/auth': { _id: 'asha' }, 'POST ott/users/asha/otp/login': asha };
  const sent = await answerWith(answers);
  await new User().sendOTP('asha@example.com');
  await new User().sendOTP('asha@example.com', true);
  expect(sent.map(({ query }) => query.newPass)).toEqual([undefined, 'true']);
  await new User().loginWithOTP('1234', 'old');
  // The page was loaded anew in between.
  User.userId = null;
  await new User().loginWithOTP('1234');
  // The first two requests are those of `sendOTP`, so the slice leaves the two logins. The second
  // named no device, and its body must have no `deviceId`.
  expect(sent.slice(2).map(({ body }) => (body as { deviceId?: string }).deviceId)).toEqual(['old', undefined]);
  answers['POST ott/users/v2/auth'] = {};
  await expect(new User().sendOTP('nobody@example.com')).rejects.toThrow('no account');
});

// The purchase shows up after 900 ms, and `getUserPackages` waits 1000 ms before it asks, so the
// request finds it. With a wait shorter than 900 ms the list would still be empty.
it('a package that was bought a moment ago is among those of its buyer', async () => {
  vi.useFakeTimers();
  await User.saveAuthDetails(asha);
  const packages: object[] = [];
  // A function, so the list is read when the request arrives and not when the table is built.
  await answerWith({ 'GET ott/users/asha/packages': () => [{ packages }] });
  // The back end enters it a little after it was paid.
  setTimeout(() => packages.push({ pkgId: 'gold', expiresAt: new Date(Date.now() + 86400000).toISOString() }), 900);
  const held = new User().getUserPackages();
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect(await held).toMatchObject([{ pkgId: 'gold' }]);
});
