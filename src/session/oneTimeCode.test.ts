/*
 * Takes people through the steps of a sign-in by name and code, with set answers from the back
 * end. A step is judged by what the screen is told through `update`, by what the function returns
 * or throws, and by the requests that went out. `User.userId` is set before a test, since
 * `verifyOtpV2` is given no id and relies on it. The cases at the device limit go further, up to a
 * stored session, and clear the storage themselves.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { User } from '../services/clients/User';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedUser } from '../services/store/session';
import { accountNamesOf } from './accountName';
import { registeredName, sendOtp, verifyOtpV2 } from './oneTimeCode';
import { loginWithOTPProcess } from './signIn';

const lena = { _id: 'lena', username: 'lena@example.com', status: 1, verified: true };
const CODE = 'POST ott/users/lena/verifyOtp';
const RESET = 'POST ott/users/resetPswd';
const LOGIN = 'POST ott/users/lena/otp/login';

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  User.userId = lena._id;
});
afterEach(() => void vi.restoreAllMocks());

const login = { deviceId: 'd1', token: 'a login' };
/**
 * `giveBack` parses `createdAt` to tell the age of a login, so it is written as an ISO date.
 */
const device = (createdAt: number) => ({ _id: 'd1', deviceName: 'A browser', createdAt: new Date(createdAt).toISOString() });
// The columns after the name are the answers to the code, to the reset and to the look at the
// device, then what is expected. A login made just now is younger than a minute and is given back;
// one that is 3600000 ms old, an hour, stays. A reset answered with 404 lets the login's own token
// count, one answered with 500 leaves the token empty.
it.each([
  ['by a login that nobody asked for, which is given back', login, { token: 'proof' }, device(Date.now()), true, 'proof', 1],
  ['on a device of theirs, which stays', login, { token: 'proof' }, device(Date.now() - 3600000), true, 'proof', 0],
  ['with the only token that comes', login, 404, 404, true, 'a login', 0],
  ['with none, while the back end is in trouble', login, 500, 404, true, '', 0],
  ['as somebody new', { _id: 'lena', verified: true }, { token: 'proof' }, 404, false, 'proof', 0],
  ['as somebody new without a token', { _id: 'lena', verified: true }, 404, 404, false, '', 0],
])('a right code is answered %s', async (_how, answer, reset, made, userAlreadyExisted, token, givenBack) => {
  const sent = await answerWith({ [CODE]: answer, [RESET]: reset, 'GET ott/users/devices/d1': made });
  const update = vi.fn();
  expect(await verifyOtpV2(update, '1234', lena.username)).toEqual({ userAlreadyExisted, token });
  // Only who has no password yet is asked for one at once.
  const asked = [{ alreadyRegistered: false, showPass: true, showOtp: false, token, loading: false }];
  expect(update.mock.calls).toEqual(userAlreadyExisted ? [] : [asked]);
  // `verifyOtpV2` awaits the giving back, so nothing has to be waited for here.
  expect(sent.filter(({ name }) => name === 'DELETE ott/users/devices/d1/user/lena')).toHaveLength(givenBack);
});

const full = { status: { code: 400, message: 'DEVICES_LIMIT_REACHED' }, data: { userId: 'lena', username: lena.username } };
const entered = { status: { code: 200 }, data: { ...lena, token: 'token' } };
const wrong = { status: { code: 400, message: 'Wrong OTP' }, data: null };
// The answers are those to one login request after another, and the last column counts how often
// the app itself signs the old device out. With `full` first it does so once and asks again, and
// the second answer decides.
it.each([
  ['by the back end in the same step', [entered], 'signedIn', 0],
  ['by the app, where the back end leaves that to it', [full, entered], 'signedIn', 1],
  ['in vain, where the code has been used up by then', [full, wrong], 'failed', 1],
  ['and another one has to go too', [full, full], 'heldUp', 1],
])('at the device limit the chosen device is signed out %s', async (_by, answers, kind, byApp) => {
  // A copy, since `shift` uses the answers up.
  const left = [...answers];
  const sent = await answerWith({ [LOGIN]: () => left.shift(), 'DELETE ott/users/devices/old/user/lena': true });
  const outcome = await loginWithOTPProcess('1234', lena.username, { deviceId: 'old' });
  expect(outcome.kind).toBe(kind);
  expect(sent.filter(({ name }) => name === 'DELETE ott/users/devices/old/user/lena')).toHaveLength(byApp);
  expect((await storedUser())?._id).toBe(kind === 'signedIn' ? 'lena' : undefined);
  // Nothing else here clears the storage between cases: the session of one that signed in would be
  // found by the next, which may expect none.
  await NativeStorage.cleanDB();
});

// The typed number yields two names, "9090909090" first and then "09090909090". Where neither is
// known, the first is the result.
it.each([
  ['with its 0', '09090909090', '09090909090'],
  ['without it', '9090909090', '9090909090'],
  ['not yet', '', '9090909090'],
])(
  'whoever types a number with its 0 and is known %s goes on as themselves, also when a first answer gets lost',
  async (_how, known, name) => {
    const asked = new Set<string>();
    const exists = ({ phoneNumber }: { phoneNumber: string }) => {
      // A number's first request fails with 500 and only a later one gets the real answer.
      // `getUserRegistered` passes errors on, so the repetition has to happen beneath it, in the
      // client.
      const isFirst = !asked.has(phoneNumber);
      asked.add(phoneNumber);
      return isFirst ? 500 : phoneNumber === known || 404;
    };
    await answerWith({ 'POST ott/users/user-exists': exists });
    expect(await registeredName(accountNamesOf('09090909090'))).toBe(name);
  },
);

it('an address is known by its small letters', async () => {
  const sent = await answerWith({ 'POST ott/users/user-exists': true });
  // Two names are needed, as a single one is returned without asking. The first is known, so
  // "other" is not asked about, and the name comes back as it was written.
  expect(await registeredName(['Lena@Example.com', 'other'])).toBe('Lena@Example.com');
  expect(sent.map(({ body }) => body)).toEqual([{ phoneNumber: lena.username }]);
});

it.each([
  ['that is wrong may be typed anew', 400, undefined],
  ['that was tried too often is spent', 429, 'can no longer be used'],
  ['that nobody looked at is not called wrong', 500, 'No answer'],
])('a code %s', async (_what, answer, failure) => {
  await answerWith({ [CODE]: answer });
  const update = vi.fn();
  // A failure becomes its message, so that one comparison serves both a thrown error and a plain
  // undefined.
  const verified = await verifyOtpV2(update, '1234', lena.username).catch((error: Error) => error.message);
  expect(verified).toEqual(failure && expect.stringContaining(failure));
  // The screen stops loading exactly once, whether the code was wrong or an error was thrown.
  expect(update.mock.calls).toEqual([[{ loading: false }]]);
});

// In the first case there is a password too, but `stepAfterName` looks at the login method first.
it.each([
  ['the code that signs in', { loginMethod: 'loginWithOTP', passwordAvailable: true }, { showOtp: true, loginWithOTP: true }],
  ['their password', { loginMethod: 'loginWithPassword', passwordAvailable: true }, { alreadyRegistered: true, showPass: true }],
  ['a code, to choose one', { loginMethod: 'loginWithPassword', passwordAvailable: false }, { showOtp: true }],
])('after their name people are asked for %s', async (_what, start, step) => {
  const sent = await answerWith({ 'POST ott/users/v2/auth': { _id: 'lena', ...start } });
  const update = vi.fn();
  // A phone's keyboard begins with a capital. The account is the same.
  await sendOtp(update, 'Lena@Example.com');
  expect(sent[0]!.body).toMatchObject({ username: lena.username });
  expect(update.mock.calls).toEqual([[{ ...step, loading: false }]]);
});
