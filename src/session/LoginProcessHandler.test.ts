/*
 * Signs a demo user in against a demo back end and checks how the languages chosen on the device
 * and those in the profile are brought together. Each case sets both sides, runs
 * `handleProcessAfterLogin`, then looks at its result, the device store and the profile. The last
 * test ends the session while that work is still running.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { startTestDemo } from '../../demo/testDemo';
import { ids } from '../../demo/tinySeed';
import { settings } from '../base/settings';
import { dataStore } from '../core/context/dataStore';
import { SDK } from '../services/base/SDK';
import { User } from '../services/clients/User';
import { webEnvironment } from '../services/environment/webEnvironment';
import { NativeStorage } from '../services/store/NativeStorage';
import { LoginProcessHandler } from './LoginProcessHandler';

/**
 * Only the first two are put into the demo's languages, so `gone` is an id that the back end
 * doesn't know.
 */
const [hindi, tamil, gone] = ['a1', 'a2', 'a3'].map((part) => part.padEnd(24, '0')) as [string, string, string];

let demo: Awaited<ReturnType<typeof startTestDemo>>;
beforeAll(async () => {
  demo = await startTestDemo();
  settings.api.development = `${demo.origin}/api/`;
  Object.assign(webEnvironment, { appId: ids.app, apiBaseUrl: settings.api.development });
  await NativeStorage.setItem('country-from-ip', 'India', true);
  for (const _id of [hindi, tamil]) await demo.ask('PUT', `/__demo/records/languages/${_id}`, { body: { _id, name: _id } });
  dataStore.mount();
  dataStore.set({ themeConfig: { screens: { languages: true } } as never });
});
afterAll(() => demo.close());

// After the title come the profile's languages, the device's, and what each should hold
// afterwards: first the device, then the profile. In the second case one unknown id is enough for
// the device to keep Hindi, and the profile stays as it was.
it.each([
  ['what the user chose elsewhere counts', [tamil], [hindi], [tamil], [tamil]],
  ['not when a part of it is no more', [tamil, gone], [hindi], [hindi], [tamil, gone]],
  ['a new profile takes over what was chosen here', [], [hindi], [hindi], [hindi]],
])('%s', async (_what, chosen, here, onDevice, inProfile) => {
  // Written before the sign-in, so that the user it returns already carries these languages.
  await demo.ask('PUT', `/__demo/records/users/${ids.asha}`, { body: { languages: chosen } });
  const { data: user } = await demo.ask('POST', 'ott/users/login', { body: { username: 'asha@example.com', password: 'secret1' } });
  await User.saveAuthDetails(user);
  await NativeStorage.setItem('languages', here);

  const hasChanged = await LoginProcessHandler.handleProcessAfterLogin(user);
  // Arrays are compared by their joined text; only the first case changes the device and expects
  // true.
  expect(hasChanged).toBe(String(onDevice) !== String(here));
  expect(await NativeStorage.getItem('languages')).toEqual(onDevice);
  // The profile is polled, since its update may arrive after the handler has returned.
  await vi.waitFor(async () => {
    const users = (await demo.ask('GET', '/__demo/records/users')).body as { _id: string; languages: string[] }[];
    expect(users.find(({ _id }) => _id === ids.asha)!.languages).toEqual(inProfile);
  });
  // What is drawn knows of it too.
  if (!chosen.length) await vi.waitFor(() => expect(dataStore.get().user?.languages).toEqual(inProfile));
});

it('what somebody chose is kept for nobody who comes after them', async () => {
  await NativeStorage.setItem('country-from-ip', 'India', true);
  await demo.ask('PUT', `/__demo/records/users/${ids.asha}`, { body: { languages: [tamil] } });
  const { data: user } = await demo.ask('POST', 'ott/users/login', { body: { username: 'asha@example.com', password: 'secret1' } });
  await User.saveAuthDetails(user);
  // Not awaited here: the authorization has to be cleared while the handler is still at work.
  const taking = LoginProcessHandler.handleProcessAfterLogin(user);
  SDK.clearAuthorization();
  // The handler is awaited before the store is read, so a late write would show up.
  expect([await taking, await NativeStorage.getItem('languages')]).toEqual([false, null]);
});
