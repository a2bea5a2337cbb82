/*
 * Holds sign-ins up at the device limit and takes them up again, by password, by another account
 * and by single sign-on. A held sign-in passes through `pendingSignIn` to `loginPendingUser`, and
 * the stored user shows whether it got through. The browser's storage is searched as a whole for
 * secrets that must not be there. The last cases let the user leave in the middle of a sign-on,
 * whose tokens have to go as well. `navigator` and `context` are shared by the tests.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { endSession } from '../services/session/signOut';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedUser } from '../services/store/session';
import { LoginProcessHandler } from './LoginProcessHandler';
import { pendingSignIn } from './pendingSignIn';
import { loginPendingUser } from './resumeSignIn';
import { loginUser, socialAuthLoginHandler } from './signIn';
import { confirmSignOn } from './sso/confirmSignOn';
import { ssoLogin } from './sso/ssoLogin';

const lena = { _id: 'lena', username: 'lena@example.com', status: 1, verified: true };
const full = { status: { code: 400, message: 'DEVICES_LIMIT_REACHED' }, data: { userId: 'lena', username: lena.username } };
const navigator = { navigate: vi.fn(), reset: vi.fn() };
/**
 * `enterSession` calls `catch` on what `refreshUserAuth` returns, so that one at least must be
 * async.
 */
const context = { initializeSocket: async () => undefined, checkAuthStatus: async () => undefined, refreshUserAuth: async () => undefined };

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await NativeStorage.cleanDB();
});

const entered = { ...lena, token: 'token' };
// A case brings its way of signing in and, for each route, the answers in the order of the
// requests. Single sign-on uses two routes: the first reply holds it up and hands out a refresh
// token, with which the second lets it in.
it.each([
  [
    'by a password',
    () => loginUser(lena.username, 'her secret', { navigator, context: context as never }),
    { 'POST ott/users/login': [full, { status: { code: 200 }, data: entered }] },
  ],
  [
    'by another account',
    () => socialAuthLoginHandler({ authType: 'google', token: 'her secret' }, navigator, context as never),
    { 'POST ott/users/v2/auth': [full, { status: { code: 201 }, data: entered }] },
  ],
  [
    "by the customer's single sign-on",
    async () => {
      await NativeStorage.setItem('code_verifier', 'v');
      // The same state that `ssoLogin` is called with below.
      await NativeStorage.setItem('sign_on_state', 's');
      return ssoLogin({ code: 'c', state: 's' }, context as never, navigator);
    },
    {
      'POST ott/users/sso/keycloak/codec/login': [{ status: { code: 200 }, data: { user: full, refresh_token: 'her secret' } }],
      'POST ott/users/sso/keycloak/refreshToken/login': [
        { status: { code: 200 }, data: { user: { status: { code: 200 }, data: entered }, refresh_token: 'next' } },
      ],
    },
  ],
])('whoever is held up %s goes on in the same tab, and nobody after it', async (_by, signIn, answers) => {
  // One answer is taken per request, so the held-up reply comes first and the entry second. The
  // list is copied by the caller, as `shift` empties it.
  const next = (left: unknown[]) => () => Response.json(left.shift());
  await answerWith(Object.fromEntries(Object.entries(answers).map(([name, list]) => [name, next([...list])])));
  await signIn();
  // The mock's calls pile up over the cases, so only the latest is looked at.
  expect(navigator.navigate).toHaveBeenLastCalledWith('devices-list', { pending: true });
  // Spreading copies the entries into a plain object, so the search covers all keys and values.
  // Other tabs share this storage, and it outlasts the tab.
  expect(JSON.stringify({ ...localStorage })).not.toContain('her secret');
  expect(JSON.stringify({ ...localStorage })).not.toContain(lena.username);

  // No devices screen runs here, so the choice of a device is written straight to the storage.
  await NativeStorage.setItem('deleted-device', 'old');
  await loginPendingUser(navigator, context as never);
  expect((await storedUser())?._id).toBe('lena');
  // Else the next code would sign it out once more.
  expect(await NativeStorage.getItem('deleted-device')).toBeNull();
  // No more than whose the next code would be.
  expect(Object.keys({ ...sessionStorage })).toEqual(['vantor-secure:userId']);
});

// After a 500 the second try gets the third answer and signs lena in. After a refusal nothing
// waits any more: the second try finds nothing to take up, and no user is stored.
it.each([
  ['no answer comes, it goes on waiting', () => new Response('', { status: 500 }), 'lena'],
  ['the password is none any more, it is over', () => Response.json({ status: { code: 400, message: 'Wrong' } }), undefined],
])('when a sign-in that waited is taken up and %s', async (_what, second, userId) => {
  // Functions rather than finished replies, because the body of a `Response` can be read only
  // once.
  const left = [() => Response.json(full), second, () => Response.json({ status: { code: 200 }, data: entered })];
  await answerWith({ 'POST ott/users/login': () => left.shift()!() });
  await loginUser(lena.username, 'her secret', { navigator, context: context as never });
  for (let times = 0; times < 2; times++) await loginPendingUser(navigator, context as never);
  expect((await storedUser())?._id).toBe(userId);
  // Nothing is left waiting in either case, be it finished or refused.
  expect(await pendingSignIn.read()).toBeNull();
});

it('a typed password is used once, and by nobody after its sign-in is over', async () => {
  const keep = () => pendingSignIn.keep({ userId: 'lena', username: lena.username }, lena.username, 'her secret');
  const take = () => pendingSignIn.takePassword(lena.username);
  await keep();
  // The array is evaluated from left to right: the first take gets the password and removes it,
  // the second finds none.
  expect([take(), take()]).toEqual(['her secret', undefined]);
  await keep();
  // `enterSession` drops in the same way, so a password kept for one sign-in does not outlive the
  // next entry.
  await pendingSignIn.drop();
  expect([await pendingSignIn.canResume(), take()]).toEqual([false, undefined]);
});

/**
 * The session ends while the request is under way, so the renewed token arrives after its user has
 * left. Its text contains "hers", and writing it to the storage would show in the search at the
 * end.
 */
const renewed = async () => {
  await endSession();
  return Response.json({ status: true, refresh_token: 'hers, renewed' });
};
const known = { user: { status: { code: 200 }, data: entered }, refresh_token: 'hers' };
it.each([
  ['while it is confirmed', confirmSignOn],
  [
    'before she is quite in',
    async () => {
      // Leaves at the point where `enterSession` waits for the choices. The stay's signal is
      // aborted by then, so it returns false and no LOGIN follows.
      vi.spyOn(LoginProcessHandler, 'handleProcessAfterLogin').mockImplementation(async () => Boolean(await endSession()));
      expect(await ssoLogin({ code: 'c', state: 's' }, context as never, navigator)).toBe(false);
    },
  ],
])('a sign-on goes with its user, who leaves %s', async (_when, work) => {
  const stored = { ssoLogin: true, kc_refresh_token: 'hers', code_verifier: 'v', sign_on_state: 's' };
  for (const [key, value] of Object.entries(stored)) await NativeStorage.setItem(key, value);
  await answerWith({ 'POST ott/users//sso/isAuth': renewed, 'POST ott/users/sso/keycloak/codec/login': known });
  await work();
  // One search covers the token stored beforehand, the one from the sign-on and the renewed one.
  expect(JSON.stringify({ ...localStorage })).not.toContain('hers');
});
