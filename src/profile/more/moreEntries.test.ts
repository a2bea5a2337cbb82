/*
 * Checks which entries the More menu offers by comparing their icons, in order, with a written
 * list. One set of sources switches on nearly everything, and each case replaces top-level fields
 * of it before the menu is built again. What a case expects is either written out or derived from
 * the full list by taking names away. The last test looks at where entries lead and at a title
 * that comes from the theme.
 */
import { expect, it } from 'vitest';
import { DEFAULT_THEME } from '../../core/theme/DEFAULT_THEME';
import { moreEntries, type MoreSources } from './moreEntries';

/**
 * `faqs` has a text here but no switch under `screens`, so it must stay out of the menu: a page
 * needs both.
 */
const everything: MoreSources = {
  theme: {
    screens: {
      profile: true,
      myList: true,
      notifications: true,
      downloadScreen: true,
      transaction: true,
      subscriptions: true,
      termsAndCondition: true,
      help: true,
      privacyPolicy: true,
      languages: true,
    },
    iconText: { contactUs: 'Contact Us' },
    alias: {},
    reelsConfig: { save: true } as MoreSources['theme']['reelsConfig'],
    mobileHeader: 3,
    citiesSelection: true,
    contentUploadButton: true,
    contributions: true,
  },
  configuration: { termsAndConditions: '<p>Terms</p>', help: '<p>Help</p>', contentPolicy: '', faqs: '<p>FAQ</p>' },
  isUserAuthorized: true,
  restrictionEnabled: true,
  userId: 'u1',
  isPhone: true,
  inIframe: false,
  cityAvailable: true,
  languageAvailable: true,
};

const icons = (sources: MoreSources) =>
  moreEntries(sources)
    .map(({ icon }) => icon)
    .join(' ');
/**
 * The order is part of what is checked, so a row moved in `moreEntries` has to move here too.
 */
const listed =
  'user devices myList savedReels notifications location download upload transactions package termsAndConditions help gift giftTransaction language logout';
const without = (...names: string[]) =>
  listed
    .split(' ')
    .filter((name) => !names.includes(name))
    .join(' ');

// The spread is shallow: a case that names `theme` or `configuration` replaces all of it, which is
// why the header case copies `everything.theme` first. The theme without `screens` still lists
// `package`, as that entry goes only when `subscriptions` is exactly false.
it.each([
  ['all that is switched on, and the pages that are written', {}, listed],
  ['a guest', { isUserAuthorized: false }, 'package termsAndConditions help login'],
  ['a browser', { isPhone: false }, without('download', 'upload')],
  ['a header with room of its own', { theme: { ...everything.theme, mobileHeader: 1 } }, without('notifications', 'location')],
  ['nothing to choose from', { cityAvailable: false, languageAvailable: false }, without('location', 'language')],
  [
    'a customer who offers next to nothing',
    {
      theme: { iconText: {}, alias: {}, mobileHeader: 3 },
      configuration: {},
      restrictionEnabled: false,
    },
    'package logout',
  ],
  ['no device limit', { restrictionEnabled: false }, without('devices')],
  ['a host page that signs in', { inIframe: true }, without('logout')],
  ['the same for a guest', { inIframe: true, isUserAuthorized: false }, 'package termsAndConditions help'],
  ['the built-in theme for a guest', { theme: DEFAULT_THEME, isUserAuthorized: false, configuration: {} }, 'package login'],
])('the menu of %s', (_name, change, expected) => {
  expect(icons({ ...everything, ...change })).toBe(expected);
});

it('leads to the pages and the list by their addresses', () => {
  const { opens } = moreEntries(everything).find(({ icon }) => icon === 'termsAndConditions')!;
  expect(opens).toEqual({ name: 'pages', params: { key: 'terms-and-conditions' } });
  // The id is made from the user: `u1` gives `u1_wl`.
  expect(moreEntries(everything).find(({ icon }) => icon === 'myList')!.opens).toEqual({ name: 'my-list', params: { id: 'u1_wl' } });
  expect(moreEntries(everything).find(({ icon }) => icon === 'help')!.title).toBe('Contact Us');
});
