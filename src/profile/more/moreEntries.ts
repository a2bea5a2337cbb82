/*
 * Turns the theme, the configuration and the state of the viewer into the list of menu entries,
 * without drawing or navigating. Candidate rows stand in display order, each led by the condition
 * that offers it, and the customer's static pages are spliced in from a table. A last pass drops
 * the rows whose condition is falsy and strips the condition from the others. What an entry opens
 * is returned as data, for the caller to act on.
 */
import type { DataState } from '../../core/context/dataStore';
import { camelCaseToHyphen } from '../../core/utilities/letterCase';
import type { Target } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { ConfigurationRecord, ThemeConfig } from '../../services/records';
import type { StaticPageKey } from '../../services/records';

export interface MoreEntry {
  /** Logical icon name. */
  icon: string;
  /**
   * Empty for a static page that the theme gives no text for; the other entries fall back to an
   * English word.
   */
  title: string;
  /**
   * A target carries a route and its parameters. The three words stand for actions that have no
   * route here, so whoever handles a press must tell them from targets.
   */
  opens: Target | 'cities' | 'logout' | 'login';
}

export interface MoreSources extends Pick<DataState, 'isUserAuthorized' | 'restrictionEnabled'> {
  theme: Pick<
    ThemeConfig,
    'screens' | 'iconText' | 'alias' | 'reelsConfig' | 'mobileHeader' | 'citiesSelection' | 'contentUploadButton' | 'contributions'
  >;
  /** Holds the customer's own pages. */
  configuration: Partial<ConfigurationRecord>;
  /**
   * Read only for the list's id, where `u1` becomes `u1_wl`.
   */
  userId?: string;
  /**
   * Downloads and uploads need this besides their own switches in the theme.
   */
  isPhone: boolean;
  /** The host page signs in and out. */
  inIframe: boolean;
  /**
   * The theme's `citiesSelection` is not enough by itself: without a city to choose the entry is
   * left out, and `languageAvailable` does the same for languages.
   */
  cityAvailable: boolean;
  languageAvailable: boolean;
}

/** Page, the switch that offers it, and the theme's text for it. */
const STATIC_PAGES: [StaticPageKey, string, string, icon?: string][] = [
  ['termsAndConditions', 'termsAndCondition', 'termsAndConditions'],
  ['aboutUs', 'aboutUs', 'aboutUs'],
  ['help', 'help', 'contactUs'],
  ['contentPolicy', 'privacyPolicy', 'privacyPolicy', 'privacyPolicy'],
  ['refundPolicy', 'refundPolicy', 'refundPolicy'],
  ['faqs', 'faqs', 'faqs'],
  ['grievanceManagement', 'grievanceManagement', 'grievanceManagement'],
  ['support', 'support', 'support'],
];

/** What the More screen offers to this viewer, from top to bottom. */
export function moreEntries(sources: MoreSources): MoreEntry[] {
  const { theme, configuration, isUserAuthorized: signedIn, restrictionEnabled, userId, isPhone, inIframe } = sources;
  // The defaults let a theme leave out whole groups: a switch is then undefined and its entry
  // stays away, and a missing text falls back to the one in the row.
  const { screens = {}, iconText = {}, alias = {}, reelsConfig, mobileHeader, contributions } = theme;
  // That header has no room for them.
  const headerIsBare = mobileHeader === 3;

  // Conditions are typed `unknown` because only their truthiness counts: a row may hold a boolean,
  // undefined or the very text of a page. Rows appear on screen in the order they have here. For a
  // static page the switch and the content must both be there, so `help` switched on without a
  // `help` text is not offered.
  const entries: [unknown, icon: string, title: string, opens: MoreEntry['opens']][] = [
    [signedIn && screens.profile, 'user', iconText.profile ?? 'Profile', { name: RouteNames.PROFILE }],
    [signedIn && restrictionEnabled, 'devices', alias.userDevicesTitle ?? 'User Devices', { name: RouteNames.DEVICES_LIST }],
    [signedIn && screens.myList, 'myList', iconText.myList ?? 'My list', { name: RouteNames.MY_LIST, params: { id: `${userId}_wl` } }],
    [signedIn && reelsConfig?.save, 'savedReels', iconText.savedReels ?? 'Saved Reels', { name: RouteNames.SAVED_REELS }],
    [
      signedIn && screens.notifications && headerIsBare,
      'notifications',
      alias.notifications ?? 'Notifications',
      { name: RouteNames.NOTIFICATIONS },
    ],
    [signedIn && theme.citiesSelection && headerIsBare && sources.cityAvailable, 'location', 'Cities', 'cities'],
    [signedIn && screens.downloadScreen && isPhone, 'download', 'Downloads', { name: RouteNames.OFFLINE_VIDEOS }],
    [signedIn && theme.contentUploadButton && isPhone, 'upload', alias.uploadedContent ?? 'Uploads', { name: RouteNames.UPLOADED_CONTENT }],
    [signedIn && screens.transaction, 'transactions', iconText.transactions ?? 'Transactions', { name: RouteNames.TRANSACTIONS }],
    // On when the theme does not name it, as in the other menus.
    [screens.subscriptions !== false, 'package', iconText.subscriptions ?? 'Subscriptions', { name: RouteNames.PACKAGES }],
    ...STATIC_PAGES.map(([page, offeredBy, text, icon = page]): (typeof entries)[number] => [
      screens[offeredBy] && configuration[page],
      icon,
      iconText[text] ?? '',
      { name: RouteNames.PAGES, params: { key: camelCaseToHyphen(page) } },
    ]),
    [signedIn && contributions, 'gift', alias.contributionTitle ?? 'Contribution', { name: RouteNames.CONTRIBUTION }],
    [
      signedIn && contributions,
      'giftTransaction',
      alias.contributionTransactions ?? 'Contributions Transactions',
      { name: RouteNames.CONTRIBUTION_TRANSACTIONS },
    ],
    [
      signedIn && screens.languages && sources.languageAvailable,
      'language',
      alias.languages ?? 'Languages',
      { name: RouteNames.LANGUAGES },
    ],
    [signedIn && !inIframe, 'logout', iconText.logout ?? 'Logout', 'logout'],
    [!signedIn && !inIframe, 'login', iconText.login ?? 'Login', 'login'],
  ];
  // An empty array makes `flatMap` leave the row out, so filtering and reshaping take one pass and
  // no condition reaches the caller.
  return entries.flatMap(([offered, icon, title, opens]) => (offered ? [{ icon, title, opens }] : []));
}
