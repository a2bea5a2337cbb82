/*
 * Runs `ssoLogin` against a faked back end and checks three things: what it returns, who is stored
 * as the user afterwards, and which requests went out. The storage is emptied first and then given
 * the verifier and the state that a begun sign-on would have left, because `ssoLogin` reads both
 * before it sends anything.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { User } from '../../services/clients/User';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { ssoLogin } from './ssoLogin';

const CODEC = 'POST ott/users/sso/keycloak/codec/login';
const asha = { _id: 'asha', username: 'asha@example.com', token: 'token', status: 1, verified: true };
const known = { user: { status: { code: 200 }, data: asha }, refresh_token: 'next' };

afterEach(() => void vi.restoreAllMocks());

it.each([
  ['who is known', known, 'asha', {}],
  ['a code that has expired', 401, undefined, {}],
  ["somebody else's code", known, undefined, { sign_on_state: 'of another sign-on' }],
  ['a code for a sign-on that nobody began here', known, undefined, { code_verifier: null }],
  ['one for which neither is left', known, undefined, { code_verifier: null, sign_on_state: null }],
])('a sign-on is answered for with what began it, and only once: %s', async (_who, answer, userId, kept) => {
  // `ssoLogin` catches its failures and logs them, so the refused cases would otherwise fill the
  // test output.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const sent = await answerWith({ [CODEC]: answer });
  await NativeStorage.cleanDB();
  // `kept` is spread last, so a case overrides what it names: with `sign_on_state: 'of another
  // sign-on'` the verifier is there, but the state doesn't match the one in the link.
  const begun = { code_verifier: 'of this device', sign_on_state: 'of this sign-on', ...kept };
  for (const [key, value] of Object.entries(begun)) await NativeStorage.setItem(key as 'code_verifier', value);

  expect(await ssoLogin({ code: 'code', state: 'of this sign-on' }, null as never, null)).toBe(Boolean(userId));
  expect((await storedUser())?._id).toBe(userId);
  // The expired code has an empty `kept` too and counts as own: it is sent, and the verifier is
  // used up although the sign-on fails with 401.
  const isOwn = !Object.keys(kept).length;
  // Arrays must match in length, so `[]` demands that no code was sent at all.
  expect(sent.filter(({ name }) => name === CODEC).map(({ body }) => body)).toMatchObject(
    isOwn ? [{ codec: 'code', codeVerifier: 'of this device' }] : [],
  );
  // A stranger's link must not end a sign-on that is still open.
  expect(await NativeStorage.getItem('code_verifier')).toBe(isOwn ? null : begun.code_verifier);
});

it('a sign-on that brings somebody else is not ended with whoever was here before', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const LOGOUT = 'POST ott/users//sso/keycloak/logout';
  const sent = await answerWith({ [CODEC]: known, [LOGOUT]: true });
  await NativeStorage.cleanDB();
  // A stored user makes `ssoLogin` return early only when no verifier matches; here `v` and `s`
  // do, so the sign-on goes on and asha replaces ravi.
  await User.saveAuthDetails({ _id: 'ravi', token: 'his' });
  const kept = { ssoLogin: true, ssoProvider: 'keycloak', kc_refresh_token: 'his', code_verifier: 'v', sign_on_state: 's' };
  for (const [key, value] of Object.entries(kept)) await NativeStorage.setItem(key, value);
  expect(await ssoLogin({ code: 'code', state: 's' }, null as never, null)).toBe(true);
  expect(sent.map(({ name }) => name)).not.toContain(LOGOUT);
  expect(await NativeStorage.getItems(['ssoLogin', 'kc_refresh_token'])).toEqual([true, 'next']);
});
