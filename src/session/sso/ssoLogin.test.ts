import { afterEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { ssoLogin } from './ssoLogin';

const CODEC = 'POST ott/users/sso/keycloak/codec/login';
const asha = { _id: 'asha', username: 'asha@example.com', token: 'token', status: 1, verified: true };

afterEach(() => void vi.restoreAllMocks());

it.each([
  ['who is known', { user: { status: { code: 200 }, data: asha }, refresh_token: 'next' }, 'asha'],
  ['a code that has expired', 401, undefined],
])('a sign-on is answered for with what began it, and only once: %s', async (_who, answer, userId) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const sent = await answerWith({ [CODEC]: answer });
  await NativeStorage.setItem('code_verifier', 'of this device');
  expect(await ssoLogin('code', null as never, null)).toBe(Boolean(userId));
  expect((await storedUser())?._id).toBe(userId);
  expect(sent.find(({ name }) => name === CODEC)!.body).toMatchObject({ codec: 'code', codeVerifier: 'of this device' });
  expect(await NativeStorage.getItem('code_verifier')).toBeNull();
});
