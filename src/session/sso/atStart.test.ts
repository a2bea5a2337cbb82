/*
 * Checks what the start of the app does for different visitors, with hostPage stubbed and the back
 * end answered by answerWith. The first test runs initializeSSO over a table of visitors and
 * compares the steps seen, listening to the page or sending a named request, with those expected.
 * The second calls checkForUrlLogin with and without a named user.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { dataStore } from '../../core/context/dataStore';
import { hostPage } from '../../platform/hostPage';
import { NativeStorage } from '../../services/store/NativeStorage';
import { signOnAtStart } from './atStart';

const CODE = 'POST ott/users/sso/keycloak/codec/login';
const CONFIRM = 'POST ott/users//sso/isAuth';

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await NativeStorage.cleanDB();
});

it.each([
  ['a visitor like any other', {}, []],
  ['whose page announces them', { announced: true }, ['listens']],
  ['who comes back from the sign-on', { isOffered: true, code: true }, [CODE]],
  // Another service's page may have a code of its own in its address.
  ['with a code for something else', { code: true }, []],
  ['whom it brought earlier', { isOffered: true, cameBy: true }, [CONFIRM]],
])('the single sign-on at the start: %s', async (_who, { announced, isOffered, code, cameBy }: Record<string, boolean>, expected) => {
  // Both requests are answered with a failure: the table is about which one is sent, not about
  // what a success would lead to.
  const sent = await answerWith({ [CODE]: 401, [CONFIRM]: 503 });
  const listen = vi.spyOn(hostPage, 'listen').mockImplementation(() => undefined);
  vi.spyOn(hostPage, 'announcesUser').mockReturnValue(Boolean(announced));
  vi.spyOn(hostPage, 'takeSignOn').mockReturnValue(code ? { code: 'c', state: 's' } : undefined);
  // The traces of a departure are stored for the plain visitor too, so the first row also shows
  // that they alone send nothing.
  const kept = cameBy ? { ssoLogin: true, kc_refresh_token: 'hers' } : { code_verifier: 'v', sign_on_state: 's' };
  for (const [key, value] of Object.entries(kept)) await NativeStorage.setItem(key, value);
  dataStore.mount();
  dataStore.set({ configuration: { _id: 'app', ssoLogin: { status: isOffered } } as never });
  dataStore.navigationRef.current = { isReady: () => true } as never;

  await signOnAtStart.initializeSSO();
  const steps = () => [...(listen.mock.calls.length ? ['listens'] : []), ...sent.map(({ name }) => name)];
  await vi.waitFor(() => expect(steps()).toEqual(expected));
  // Where no step is expected, the wait above passes at once. The pause gives a late or surplus
  // request time to appear before the second look.
  await new Promise((resolve) => setTimeout(resolve, 30));
  expect(steps()).toEqual(expected);
  vi.restoreAllMocks();
});

it('the page signs in whom its server names, and nobody where it names none', async () => {
  const LOGIN = 'POST ott/users/login/v2';
  const sent = await answerWith({ [LOGIN]: 401 });
  // The first call finds nobody and the second finds asha, so the one request checked at the end
  // belongs to the second.
  const named = vi.spyOn(hostPage, 'takeSignIn').mockReturnValueOnce(undefined).mockReturnValueOnce({ username: 'asha', ticket: 't' });
  await signOnAtStart.checkForUrlLogin();
  expect(sent).toEqual([]);
  await signOnAtStart.checkForUrlLogin();
  expect(sent).toMatchObject([{ name: LOGIN, body: { username: 'asha', ticket: 't' } }]);
  named.mockRestore();
});
