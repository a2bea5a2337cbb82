/*
 * Checks what a press on a menu entry does and in which order. The menu's close callback, the
 * navigation and the HOME_AGAIN event all write to one list, so a single comparison covers both.
 * Signing out is replaced by a mock, while the data store and the storage are the app's own.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { beSignedIn } from '../../../tests/unit/backEnd';
import { eventBus } from '../../base/eventBus';
import { dataStore } from '../../core/context/dataStore';
import { Channel } from '../../services/clients/Channel';
import { keepLastTempUrl, LAST_TEMP_URL_KEYS } from '../../services/store/lastTempUrls';
import { NativeStorage } from '../../services/store/NativeStorage';
import { pressSidebarOption } from './pressSidebarOption';

/**
 * Hoisted because vi.mock runs before the imports, and its factory couldn't reach an ordinary
 * constant yet.
 */
const signOut = vi.hoisted(() => ({ logout: vi.fn() }));
// Keeps the module's other exports real and replaces logout alone.
vi.mock('../../services/session/signOut', async (real) => ({ ...(await real<object>()), ...signOut }));

const steps: string[] = [];
/**
 * Empties the shared list and returns that same list, so a result has to be compared before the
 * next press.
 */
const press = async (name: 'home' | 'login' | 'packages', endsSession = false) => {
  steps.length = 0;
  const navigate = (to: string) => void steps.push(to);
  await pressSidebarOption({ icon: '', title: '', target: { name }, endsSession }, { navigate } as never, () => void steps.push('closed'));
  return steps;
};

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  dataStore.mount();
  Channel.listed = [{ _id: 'home', playlists: ['row'], showOnAppTopBar: true } as never];
  // Lets the app believe it is at home, which decides between beginning anew and navigating.
  dataStore.navigationRef.current = { getCurrentRoute: () => ({ name: 'home' }) } as never;
});

it('the menu closes and leads on; home, pressed at home, begins anew', async () => {
  const end = eventBus.on('HOME_AGAIN', () => void steps.push('again'));
  expect(await press('packages')).toEqual(['closed', 'packages']);
  expect(await press('home')).toEqual(['closed', 'again']);
  dataStore.navigationRef.current = { getCurrentRoute: () => ({ name: 'packages' }) } as never;
  expect(await press('home')).toEqual(['closed', 'home']);
  // Unsubscribes, so that no later test gets an "again" in its list.
  end();
  // Whoever asks for the sign-in here wants no page of an earlier visit after it.
  await keepLastTempUrl({ name: 'packages', params: {} } as never);
  expect(await press('login')).toEqual(['closed', 'login']);
  expect((await NativeStorage.getItems(LAST_TEMP_URL_KEYS)).filter(Boolean)).toEqual([]);
});

it('whoever signs out is gone for the app too; where that fails, they stay', async () => {
  await beSignedIn('asha');
  dataStore.set({ user: { _id: 'asha' } as never, isUserAuthorized: true });
  signOut.logout.mockRejectedValueOnce(new Error('no'));
  // The rejection comes before the menu is closed, so the list stays empty and the store keeps its
  // user.
  expect(await press('login', true)).toEqual([]);
  expect(dataStore.get().isUserAuthorized).toBe(true);
  // Takes the place of the failing sign-out, which was set for one call, and really ends the
  // session, so that reading the user again finds nobody.
  signOut.logout.mockImplementation(() => beSignedIn());
  expect(await press('login', true)).toEqual(['closed']);
  expect(dataStore.get()).toMatchObject({ user: null, isUserAuthorized: false });
});
