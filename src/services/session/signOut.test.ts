/*
 * Fills the device with an entry under each storage key, signs a user out and checks what is left,
 * who was told and what the user sees. ENTRIES is typed over StorageKey, so a new key doesn't
 * compile until someone decides whether it goes or stays. The two cases differ in `skipSSO`: with
 * it, the single sign-on hears nothing and no toast is shown, but the stored entries meet the same
 * fate.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { eventBus } from '../../base/eventBus';
import { Toast } from '../../base/Toast';
import { SDK } from '../base/SDK';
import { User } from '../clients/User';
import { NativeStorage } from '../store/NativeStorage';
import { storedUser } from '../store/session';
import { PAYMENTS_KEY, type StorageKey } from '../store/storageKeys';
import { logout } from './signOut';

/** What becomes of each entry of the device when its user leaves. */
const ENTRIES: Record<StorageKey, 'goes' | 'stays'> = {
  user: 'goes',
  userId: 'goes',
  authorization: 'goes',
  deviceId: 'goes',
  'deleted-device': 'goes',
  username: 'goes',
  emailOrPhone: 'goes',
  languages: 'goes',
  languagePageShown: 'goes',
  switchers: 'goes',
  switcherPageShown: 'goes',
  cities: 'goes',
  agePopUp: 'goes',
  search: 'goes',
  searchedText: 'goes',
  lastTempUrl: 'goes',
  lastTempUrlNews: 'goes',
  lastTempUrlAudio: 'goes',
  lastTempUrlReels: 'goes',
  lastTempUrlPackage: 'goes',
  lastTempUrlCreator: 'goes',
  lastTempUrlLive: 'goes',
  lastTempUrlBook: 'goes',
  // Of the customer's single sign-on.
  kc_refresh_token: 'goes',
  kc_access_token: 'goes',
  ssoLogin: 'goes',
  ssoProvider: 'goes',
  ssoEnabled: 'goes',

  // A sign-in that waits for something, or has begun elsewhere, is somebody else's.
  pendingUser: 'stays',
  tempSocialUser: 'stays',
  emailInput: 'stays',
  passInput: 'stays',
  code_verifier: 'stays',
  sign_on_state: 'stays',
  // Each has its own time to go.
  outbox: 'stays',
  [PAYMENTS_KEY]: 'stays',
  downloadsData: 'stays',
  totalSize: 'stays',
  poll: 'stays',
  reels: 'stays',
  continue_watching: 'stays',
  watch_later: 'stays',
  // The device's, or the customer's.
  deviceName: 'stays',
  deviceType: 'stays',
  appHash: 'stays',
  appId: 'stays',
  apiBaseUrl: 'stays',
  configuration: 'stays',
  videoAppId: 'stays',
  yox: 'stays',
  channels: 'stays',
  trending: 'stays',
  multiBannerAds: 'stays',
  'country-from-ip': 'stays',
  regional_domain: 'stays',
  lastUpdatePopupShown: 'stays',
};

/**
 * 'deviceId' in the path is a value, not a placeholder: entries without a value of their own are
 * filled with their key.
 */
const LEAVE = 'DELETE ott/users/devices/deviceId/user/asha';
const SIGN_OFF = 'POST ott/users//sso/keycloak/logout';

// Vitest runs a function returned from beforeEach as its clean-up, and a spy is a function; `void`
// keeps it from being returned.
beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));

it.each([
  ['and the single sign-on hears of it', false, [LEAVE, SIGN_OFF]],
  ['also when the session has ended by itself', true, [LEAVE]],
])('a sign-out leaves nothing by which the next person would go on as the one before, %s', async (_what, skipSSO, told) => {
  const sent = await answerWith({ [LEAVE]: true, [SIGN_OFF]: true });
  // `endSession` tells the provider only if ssoLogin is exactly true and the provider is
  // 'keycloak', so the key names won't do here.
  const values = { ssoLogin: true, ssoProvider: 'keycloak', outbox: [], 'country-from-ip': { value: 'India', time: new Date() } };
  for (const key of Object.keys(ENTRIES)) await NativeStorage.setItem(key, (values as Record<string, unknown>)[key] ?? key);
  // Has to follow the loop, which put a plain text under 'user': without an _id in the stored
  // user, no request to leave the device would go out.
  await User.saveAuthDetails({ _id: 'asha', token: 'hers' });

  User.userId = 'asha';
  // Both find nobody here any more.
  const found: unknown[] = [];
  const look = async () => void found.push(await storedUser());
  const end = eventBus.on('LOGOUT', look);
  const toast = vi.spyOn(Toast, 'showInfo').mockReset();
  await logout(!skipSSO, { checkAuthStatus: look }, skipSSO);
  // `logout` waits for checkAuthStatus but not for listeners of LOGOUT, so the second look may
  // finish later.
  await vi.waitFor(() => expect(found).toEqual([null, null]));
  end();
  expect(toast.mock.calls).toEqual(skipSSO ? [] : [['User Logged Out Successfully']]);
  // A code would still go to her account.
  expect(User.userId).toBeNull();
  const left = await NativeStorage.getStorageItems(Object.keys(ENTRIES));
  // Its letters are sent by now.
  left.outbox ??= [];
  // An entry counts as staying if its value is truthy, which an empty array is.
  expect(Object.fromEntries(Object.entries(left).map(([key, value]) => [key, value ? 'stays' : 'goes']))).toEqual(ENTRIES);
  expect(SDK.headers.authorization).toBeUndefined();
  // `logout` returns without waiting for `told`, and the two requests start side by side, so they
  // are waited for and sorted.
  await vi.waitFor(() => expect(sent.map(({ name }) => name).sort()).toEqual(told));
});
