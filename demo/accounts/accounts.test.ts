/*
 * Sends sign-in requests to one demo server that is started before the tests and shared by them,
 * and reads the codes that come back. State stays from test to test: the second signs on with the
 * password that the first must have failed to change.
 */
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { startTestDemo } from '../testDemo';

const ASHA = 'asha@example.com';
let demo: Awaited<ReturnType<typeof startTestDemo>>;
beforeAll(async () => void (demo = await startTestDemo()));
afterAll(() => demo.close());
afterEach(() => void vi.useRealTimers());

const ask = async (path: string, body: object) =>
  (await demo.ask('POST', path, { body })) as { code: number; data: Record<string, string> };
const sendCode = async (username: string) => (await ask('ott/users/v2/auth?newPass=true', { username })).data._id;
const prove = (username: string) => ask('ott/users/resetPswd?verifyCode=true', { username, code: '1234' });

it('what proves one account changes no other, and only for a while', async () => {
  await sendCode(ASHA);
  await sendCode('mallory@example.com');
  const { token } = (await prove('mallory@example.com')).data;
  const change = (username: string) => ask('ott/users/resetPswd?resetPassword=true', { username, token, password: 'hunter22' });
  expect((await change(ASHA)).code).toBe(400);

  // Codes and reset tokens live ten minutes, so eleven outdate both. Only Date is faked, which
  // leaves real timers to the requests.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 11 * 60_000 });
  expect((await change('mallory@example.com')).code).toBe(400);
  expect((await prove(ASHA)).code).toBe(400);
});

it('a sign-on is answered for by whoever began it, once', async () => {
  const { refreshToken: codec } = (await demo.ask('POST', '/hosted/sso', { body: { username: ASHA, password: 'secret1' } })).body as {
    refreshToken: string;
  };
  const { codeVerifier } = (await demo.ask('GET', 'yox-config/sso/keycloak/auth-url')).body as { codeVerifier: string };
  const enter = async (verifier: string) => (await ask('ott/users/sso/keycloak/codec/login', { codec, codeVerifier: verifier })).code;
  // The entries run in order. A made-up verifier fails before the codec is looked up, the right
  // one is deleted by its use, and so the third try finds none.
  expect([await enter('made up'), await enter(codeVerifier), await enter(codeVerifier)]).toEqual([400, 200, 400]);
});

it('counts no tries at accounts without a password, which anybody can begin by thousands', async () => {
  await sendCode('newcomer@example.com');
  // Ten wrong passwords from one place are allowed, so if these counted, the eleventh and twelfth
  // would get 429.
  const tries = Array.from({ length: 12 }, () => ask('ott/users/login', { username: 'newcomer@example.com', password: 'guess' }));
  expect(new Set((await Promise.all(tries)).map(({ code }) => code))).toEqual(new Set([400]));
});
