/*
 * Covers two sign-ins that come from outside the app's own form: signInFromPage with a ticket from
 * the page's server, and keycloakLogin leaving in place. The first table records where the app is
 * led and who is stored, the second whether the page is left.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { dataStore } from '../../core/context/dataStore';
import { hostPage } from '../../platform/hostPage';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { keycloakLogin } from './keycloakLogin';
import { signInFromPage } from './pageSignIn';

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await NativeStorage.cleanDB();
});

const asha = { _id: 'asha', token: 'hers', platforms: ['web'], country: 'India' };
const full = () => Response.json({ status: { code: 400, message: 'DEVICES_LIMIT_REACHED' }, data: { userId: 'asha', username: 'asha' } });
// Each row gives the reply, the screen open at that time, the moves expected and the user stored
// at the end. The same reply with languages ['hi'] leads home from 'languages' but moves nobody
// who is on 'content'.
it.each([
  ['has chosen her languages is not asked for them', { ...asha, languages: ['hi'] }, 'languages', ['home'], 'asha'],
  ['has chosen none is asked', asha, 'languages', [], 'asha'],
  ['has begun to look around stays there', { ...asha, languages: ['hi'] }, 'content', [], 'asha'],
  ['has too many devices makes room', full, 'home', ['devices-list'], undefined],
])('whoever the page’s server has signed in and who %s', async (_who, answer, screen, ledTo, userId) => {
  await answerWith({ 'POST ott/users/login/v2': answer, 'GET ott/users/asha': asha });
  // Both navigate and reset write here, so the rows need not say which of them led to a screen.
  const went: string[] = [];
  dataStore.mount();
  dataStore.navigationRef.current = {
    isReady: () => true,
    getCurrentRoute: () => ({ name: screen }),
    navigate: (name: string) => void went.push(name),
    reset: ({ routes }: { routes: { name: string }[] }) => void went.push(routes[0]!.name),
  } as never;
  await signInFromPage({ username: 'asha', ticket: 't' });
  expect(went).toEqual(ledTo);
  expect((await storedUser())?._id).toBe(userId);
});

const PROVIDER = 'https://sign-on.example/auth?state=s1';
// Only the first answer has both a true status and an address to leave for. The others fail by the
// status, by the address and by a 503, and each has to end in false without leaving.
it.each([
  ['begins', { status: true, authUrl: PROVIDER, codeVerifier: 'v1' }, true],
  ['is switched off', { status: false, authUrl: PROVIDER }, false],
  ['leads nowhere', { status: true, authUrl: 'javascript:alert(1)' }, false],
  ['is not to be had', undefined, false],
])('a single sign-on that %s', async (_what, answer, isLeft) => {
  await answerWith({
    'GET yox-config//sso/keycloak/auth-url': () => (answer ? Response.json(answer) : new Response('Down', { status: 503 })),
  });
  const leave = vi.spyOn(hostPage, 'leaveFor').mockImplementation(() => undefined);
  // Spying on a method that is already spied on gives the same spy with its earlier calls. Without
  // clearing, the departure of the first row would count in the later ones.
  leave.mockClear();
  expect(await keycloakLogin(true)).toBe(isLeft);
  expect(leave.mock.calls).toEqual(isLeft ? [[PROVIDER, true]] : []);
  // By these its answer is known again.
  if (isLeft) expect(await NativeStorage.getItems(['code_verifier', 'sign_on_state'])).toEqual(['v1', 's1']);
});
