/*
 * Runs whole sign-ins, by password and by another account, against a stubbed back end, and checks
 * what a refusal leaves behind. Each row follows one answer through the toast, the navigator and
 * the store. Together they hold the rule that only a sign-in held up by devices is kept as
 * pending, and that a refused one stores no user.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { Toast } from '../base/Toast';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedUser } from '../services/store/session';
import { pendingSignIn } from './pendingSignIn';
import { loginUser, socialAuthLoginHandler } from './signIn';

const lena = { _id: 'lena', username: 'lena@example.com', token: 'token', status: 1, verified: true };
/**
 * The refusal travels in the body with code 400, while the HTTP status stays 200. It is a function
 * because a response body can be read only once.
 */
const held = (message: string) => () =>
  Response.json({ status: { code: 400, message }, data: { userId: 'lena', username: lena.username } });
const [FULL, OTHER] = [held('DEVICES_LIMIT_REACHED'), held('DEVICE_NOT_SUPPORTED')];
const wrong = () => Response.json({ status: { code: 400, message: 'Wrong password' } });

beforeEach(() => NativeStorage.cleanDB());

// After the answer come `isToldInForm`, the text of the toast, the navigator's method and the user
// id that is left waiting. The flag silences only a plain refusal: the 500 in the last row is
// still told by toast, though the flag is true.
it.each([
  // The way back from the list leads to the film, and not to a form that was right.
  ['at the device limit', FULL, false, 'Maximum device limit', 'replace', 'lena'],
  ['on a device that the package is not for', OTHER, false, 'Device not supported', 'navigate', 'lena'],
  ['with a wrong password', wrong, false, 'Wrong password', undefined, undefined],
  ['with a wrong password, where the form says so', wrong, true, undefined, undefined, undefined],
  ['without an answer', 500, true, 'Unknown Error', undefined, undefined],
])('whoever signs in %s is told once, and led on where that helps', async (_how, answer, isToldInForm, told, way, waiting) => {
  for (const level of ['log', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  const warn = vi.spyOn(Toast, 'showWarning').mockImplementation(() => undefined);
  await answerWith({ 'POST ott/users/login': answer });
  const navigator = { navigate: vi.fn(), replace: vi.fn() };
  const context = { initializeSocket: vi.fn() };
  await loginUser(lena.username, 'secret1', { navigator, context: context as never, isToldInForm });
  // The full list of calls is compared, so a second toast would fail as much as a missing one.
  expect(warn.mock.calls).toEqual(told ? [[expect.stringContaining(told)]] : []);
  // Both methods are checked in every row: the device limit must use `replace` and leave
  // `navigate` alone, and an unsupported device the other way round.
  for (const each of ['navigate', 'replace'] as const)
    expect(navigator[each].mock.calls).toEqual(each === way ? [['devices-list', { pending: true }]] : []);
  expect((await pendingSignIn.read())?.userId).toBe(waiting);
  // While it waits this device hears of the account's others.
  expect(context.initializeSocket.mock.calls).toEqual(waiting ? [[waiting]] : []);
  expect(await storedUser()).toBeNull();
  warn.mockRestore();
});

// Here code 201 counts as success. The expected results are true, false and undefined: false goes
// with a sign-in that waits for a device to go, undefined with one that is neither kept nor led
// anywhere.
it.each([
  ['gets in', () => Response.json({ status: { code: 201 }, data: lena }), true, [], undefined],
  ['makes room first', FULL, false, ['devices-list'], 'lena'],
  ['is told where there is none to make', OTHER, undefined, [], undefined],
])('who comes by another account %s', async (_what, answer, result, ledTo, waiting) => {
  vi.spyOn(Toast, 'showWarning').mockImplementation(() => undefined);
  await answerWith({ 'POST ott/users/v2/auth': answer });
  const navigator = { navigate: vi.fn() };
  const outcome = await socialAuthLoginHandler({ authType: 'google', token: 't' }, navigator);
  // A truthy outcome becomes true, while false and undefined pass through as they are, so the two
  // kinds of refusal stay distinguishable.
  expect(outcome && Boolean(outcome)).toBe(result);
  expect(navigator.navigate.mock.calls.map(([name]) => name)).toEqual(ledTo);
  expect((await pendingSignIn.read())?.userId).toBe(waiting);
  // They have no password that could be changed.
  expect((await storedUser())?.isSocialAuthVerified).toBe(result || undefined);
});
