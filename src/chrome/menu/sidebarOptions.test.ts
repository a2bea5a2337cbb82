/*
 * Checks which entries the side menu lists, in which order and under which names, for different
 * themes and viewers. The cases start from one set of sources with everything available and change
 * a part of it, so a difference in the result comes from that part. Two further tests cover the
 * footer's static pages and the path from the sign-in entry through pressSidebarOption to the
 * storage.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { StaticPagesConfigs } from '../footer/StaticPagesConfigs';
import { NativeStorage } from '../../services/store/NativeStorage';
import { pressSidebarOption } from './pressSidebarOption';
import { getSidebarOptions, type SidebarSources } from './sidebarOptions';

/**
 * Names just two screens, yet my-list, transactions and packages are listed as well: for those a
 * missing switch counts as on, and false is needed to hide them.
 */
const full: SidebarSources = {
  theme: {
    screens: { epg: true, iframeWeb: true },
    iconText: { login: 'Login', logout: 'Logout' },
    contributions: true,
    reelsConfig: { save: true } as SidebarSources['theme']['reelsConfig'],
  },
  isUserAuthorized: true,
  restrictionEnabled: true,
  languageAvailable: true,
};
/**
 * Replaces the screens as a whole, so a switch that isn't passed is missing, not true.
 */
const withScreens = (screens: Record<string, boolean>) => ({ ...full, theme: { ...full.theme, screens } });

/**
 * The order matters, since the names are compared as one string. The last one, login, is the
 * target of the way out as well as of the way in.
 */
const everything =
  'profile, devices-list, transactions, my-list, contribution, contribution-transactions, saved-reels, packages, reels, epg, third-party, languages, login';

// Signed out, five of the thirteen names remain. In the last case `transactions` changes nothing,
// because the switch that hides the entry is `transaction`. That case also leaves out iframeWeb
// and still expects third-party.
it.each([
  ['everything', full, everything],
  [
    'one device for ever, and one language',
    { ...full, restrictionEnabled: false, languageAvailable: false },
    everything.replace('devices-list, ', '').replace('languages, ', ''),
  ],
  ['signed out', { ...full, isUserAuthorized: false }, 'packages, reels, third-party, languages, login'],
  [
    'switched off',
    withScreens({ myList: false, transaction: false, iframeWeb: false, epg: false, subscriptions: false }),
    'profile, devices-list, contribution, contribution-transactions, saved-reels, reels, languages, login',
  ],
  ['a switch that no entry names', withScreens({ transactions: false, epg: true }), everything],
])('the side menu: %s', (_name, sources, expected) => {
  expect(
    getSidebarOptions(sources)
      .map(({ target }) => target.name)
      .join(', '),
  ).toBe(expected);
});

// The given iconText replaces the whole set, so titles it doesn't mention show their defaults.
// Here myList becomes "Later" and logout "Leave".
it('an entry has its usual name unless the customer has another', () => {
  const titles = getSidebarOptions({ ...full, theme: { ...full.theme, iconText: { myList: 'Later', logout: 'Leave' } } }).map(
    ({ title }) => title,
  );
  expect(titles.join(', ')).toBe(
    'Profile, User Devices, Transactions, Later, contribution, Contributions Transactions, Saved Reels, Subscriptions, Reels, EPG, Iframe, Languages, Leave',
  );
});

// Both forms lead to the same page name, so the title and endsSession are what tell them apart.
it('ends with the way out or in', () => {
  expect(getSidebarOptions(full).at(-1)).toMatchObject({ title: 'Logout', endsSession: true });
  expect(getSidebarOptions({ ...full, isUserAuthorized: false }).at(-1)).toMatchObject({ title: 'Login', icon: 'login' });
});

// A page's switch, text and key can have different names: the switch privacyPolicy brings up the
// page whose key is contentPolicy, even though the switch contentPolicy is off, and help takes its
// text from contactUs.
it('lists each of the customer’s own pages by its switch, and finds its text', () => {
  const screens = { privacyPolicy: true, termsAndCondition: true, help: true, contentPolicy: false };
  const iconText = { privacyPolicy: 'Privacy', termsAndConditions: 'Terms', contactUs: 'Contact' };
  const pages = StaticPagesConfigs({ themeConfig: { screens, iconText } }).filter(({ status }) => status);
  expect(pages.map(({ key, title }) => `${title}: ${key}`)).toEqual([
    'Privacy: contentPolicy',
    'Terms: termsAndConditions',
    'Contact: help',
  ]);
});

it('leads to a sign-in that brings nobody to the page of an earlier visit', async () => {
  await answerWith({ 'GET channels': [] });
  await NativeStorage.setItem('lastTempUrl', '/content/left-long-ago');
  const navigation = { navigate: vi.fn() };
  // Passes no close callback, so the default that does nothing is used. The stored address must be
  // gone afterwards, or the sign-in could lead back to it.
  await pressSidebarOption(getSidebarOptions({ ...full, isUserAuthorized: false }).at(-1)!, navigation as never);
  expect(navigation.navigate.mock.lastCall?.[0]).toBe('login');
  expect(await NativeStorage.getItem('lastTempUrl')).toBeNull();
});
