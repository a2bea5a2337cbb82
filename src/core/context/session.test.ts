/*
 * Runs the session module against a stored login and a back end that are both played by `device`.
 * A test sets the user, the token or the queue of answers, then calls the module or emits a
 * refusal, and reads the effects in the request headers, `dataStore`, the device's storage or the
 * calls of `logout`. Both `device` and the module's memory of the token last asked about carry
 * over from one test to the next.
 */
import { expect, it, vi } from 'vitest';
import { eventBus } from '../../base/eventBus';
import { Toast } from '../../base/Toast';
import { SDK } from '../../services/base/SDK';
import { NativeStorage } from '../../services/store/NativeStorage';
import { dataStore } from './dataStore';
import { getAuthData, refreshUserAuth, setCities } from './session';

const device = vi.hoisted(() => ({
  token: 'a login',
  user: { _id: 'asha' } as object | null,
  answers: [] as ('lives' | 'none' | 'over')[],
  isLimited: false,
  /** Whether it was asked about this device too. */
  asked: undefined as boolean | undefined,
}));
const logout = vi.hoisted(() => vi.fn());
vi.mock('../../services/session/signOut', () => ({ logout, removeExternalId: () => undefined }));
vi.mock('../../services/store/session', () => ({ storedUser: async () => device.user, storedToken: async () => device.token }));
vi.mock('../../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({
      getQualityMaxDevicesAndLimits: async () => ({ status: { code: 200 }, data: { restrictionEnabled: device.isLimited } }),
      async refreshUserAuth(asksForDevice: boolean) {
        device.asked = asksForDevice;
        const answer = device.answers.shift();
        if (answer === 'over') {
          device.user = null;
          eventBus.emit('SESSION_OVER', 'Please sign in again.');
        }
        // Only 'lives' yields a user. 'none' and 'over' both yield undefined, and the event alone
        // tells them apart.
        return answer === 'lives' ? device.user : undefined;
      },
    });
  },
}));

async function refuse() {
  eventBus.emit('UNAUTHORIZED');
  // A timer runs after the pending promise steps, so the check that the event started has finished
  // when this returns.
  await new Promise((resolve) => setTimeout(resolve));
}

it('requests go out in the name of whoever is signed in', async () => {
  for (const [user, login] of [
    [{ _id: 'asha' }, 'a login'],
    [null, undefined],
  ] as const) {
    device.user = user;
    // The token stays stored in the second round; without a user it must still not reach the
    // header.
    expect(await getAuthData()).toEqual({ user, isUserAuthorized: Boolean(user) });
    expect(SDK.headers.authorization).toBe(login);
  }
  device.user = { _id: 'asha' };
});

it('asks after a refusal whether the session is over, until somebody has answered', async () => {
  // 'none' clears the remembered token, so the second refusal asks again; 'lives' keeps it, so the
  // third asks nothing and 'over' stays in the queue.
  device.answers = ['none', 'lives', 'over'];
  for (let refusals = 0; refusals < 3; refusals++) await refuse();
  expect([device.answers, logout.mock.calls]).toEqual([['over'], []]);

  // A token other than the remembered one is asked about afresh, which takes 'over' from the
  // queue.
  device.token = 'a later login';
  const say = vi.spyOn(Toast, 'showInfo');
  await refuse();
  expect([logout.mock.calls.length, say.mock.calls]).toEqual([1, [['Please sign in again.']]]);
});

it.each([
  ['are those that the user chose elsewhere', true, { cities: ['pune'] }, ['pune']],
  ['stay where the profile says nothing of them', true, {}, ['agra']],
  ['go where there is nothing to choose', false, { cities: ['pune'] }, null],
])("a device's cities %s", async (_what, citiesSelection, chosen, left) => {
  dataStore.mount();
  dataStore.set({ themeConfig: { citiesSelection } as never });
  await NativeStorage.setItem('cities', ['agra']);
  await setCities({ _id: 'asha', ...chosen });
  expect(await NativeStorage.getItem('cities')).toEqual(left);
});

it.each([true, false])('where devices are limited (%s), this one has to be among them, and the menu lists them', async (isLimited) => {
  dataStore.mount();
  dataStore.set({ user: null, themeConfig: { citiesSelection: true } as never });
  // 'lives' makes the refresh return the user with pune, which `setCities` then stores.
  Object.assign(device, { isLimited, answers: ['lives'], user: { _id: 'asha', cities: ['pune'] } });
  await refreshUserAuth();
  expect([device.asked, dataStore.get().restrictionEnabled]).toEqual([isLimited, isLimited]);
  expect([dataStore.get().user?._id, await NativeStorage.getItem('cities')]).toEqual(['asha', ['pune']]);
});
