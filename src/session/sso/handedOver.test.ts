/*
 * Plays the page around the app: hostPage.listen is stubbed, and the handler that followHostPage
 * gave it is called by hand with a message. The first test sends one message to a guest or a
 * signed-in user, the second repeats it while another sign-in waits for a device. Both check who
 * is stored, which requests went out and where the app was led.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { dataStore } from '../../core/context/dataStore';
import { hostPage } from '../../platform/hostPage';
import { User } from '../../services/clients/User';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { pendingSignIn } from '../pendingSignIn';
import { followHostPage } from './handedOver';

const LOGIN = 'POST ott/users/sso/keycloak/refreshToken/login';
const asha = { _id: 'asha', token: 'hers', status: 1, verified: true };
const known = { user: { status: { code: 200 }, data: asha }, refresh_token: 'next' };
/**
 * Here a new refresh token comes along although the user is refused for too many devices. Neither
 * user nor token may remain stored.
 */
const full = {
  user: { status: { code: 400, message: 'DEVICES_LIMIT_REACHED' }, data: { userId: 'asha', username: 'asha' } },
  refresh_token: 'next',
};

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  await NativeStorage.cleanDB();
});

it.each([
  ['takes a guest in', undefined, known, 'asha', 'next'],
  ['leaves whoever is signed in alone', { _id: 'ravi', token: 'his' }, known, 'ravi', null],
  ['keeps nothing of a guest who is held up', undefined, full, undefined, null],
])('the page around the app %s', async (_what, before, answer, userId, token) => {
  const answered = vi.spyOn(hostPage, 'answer').mockImplementation(() => undefined);
  const listen = vi.spyOn(hostPage, 'listen').mockImplementation(() => undefined);
  const sent = await answerWith({ [LOGIN]: answer, 'GET ott/users/asha': asha });
  const reset = vi.fn();
  dataStore.mount();
  dataStore.set({ configuration: { _id: 'app' } as never });
  dataStore.navigationRef.current = { isReady: () => true, getCurrentRoute: () => ({ name: 'search' }), navigate() {}, reset } as never;
  if (before) await User.saveAuthDetails(before);

  followHostPage();
  listen.mock.lastCall![1]({ key: 'message', value: 'handed over' });
  // With somebody signed in, receive returns without answering, so there is no call to wait for
  // and a fixed pause has to do. For a guest the answer comes last, even when the sign-in is held
  // up.
  await (before ? new Promise((resolve) => setTimeout(resolve, 50)) : vi.waitFor(() => expect(answered).toHaveBeenCalled()));
  expect(sent.some(({ name }) => name === LOGIN)).toBe(!before);
  expect((await storedUser())?._id).toBe(userId);
  expect(await NativeStorage.getItem('kc_refresh_token')).toBe(token);
  // Only the guest who got in is taken home: the first row gives one reset, the other two none.
  expect(reset.mock.calls).toEqual(!before && userId ? [[{ index: 0, routes: [{ name: 'home' }] }]] : []);
  vi.restoreAllMocks();
});

it('whoever waits for a device to go is led to the list of them, and only there goes on as whom the page names', async () => {
  const answered = vi.spyOn(hostPage, 'answer').mockImplementation(() => undefined);
  const listen = vi.spyOn(hostPage, 'listen').mockImplementation(() => undefined);
  const sent = await answerWith({ [LOGIN]: known, 'GET ott/users/asha': asha });
  // Nobody is signed in, but this noted sign-in of ravi makes receive lead to the device list
  // instead of signing asha in from 'home'.
  await pendingSignIn.keep({ userId: 'ravi', username: 'ravi@example.com' }, 'ravi@example.com');
  let screen = 'home';
  // The stub also moves the screen that getCurrentRoute reports. Without that the app would seem
  // to stay on 'home', and each further message would lead to the list again.
  const reset = vi.fn(({ routes }: { routes: { name: string }[] }) => void (screen = routes[0]!.name));
  dataStore.mount();
  dataStore.set({ configuration: { _id: 'app' } as never });
  dataStore.navigationRef.current = { isReady: () => true, getCurrentRoute: () => ({ name: screen }), navigate() {}, reset } as never;

  followHostPage();
  const speak = () => listen.mock.lastCall![1]({ key: 'message', value: 'handed over' });
  speak();
  await vi.waitFor(() => expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'devices-list', params: { pending: true } }] }));
  expect(sent).toEqual([]);
  // It says so again and again until it is answered.
  await vi.waitFor(() => {
    // Speaking at each retry still makes one LOGIN request: a message that comes while another is
    // handled is dropped, and one that comes after the sign-in finds a stored token.
    speak();
    expect(answered).toHaveBeenCalled();
  });
  expect((await storedUser())?._id).toBe('asha');
  expect(sent.filter(({ name }) => name === LOGIN)).toHaveLength(1);
  vi.restoreAllMocks();
});
