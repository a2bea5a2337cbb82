import { RouteNames, type RouteName } from '../../base/RouteNames';
import type { ThemeConfig } from '../../services/records';

/** One entry of the side menu. */
export interface SidebarOption {
  /** Logical icon name. */
  icon: string;
  title: string;
  route: RouteName;
  /** The theme's screen switch that takes the entry away when it is off. */
  screenName?: string;
  /** The entry ends the session instead of opening its route. */
  endsSession?: boolean;
}

export interface SidebarSources {
  theme: Pick<ThemeConfig, 'screens' | 'iconText' | 'alias' | 'contributions' | 'reelsConfig'>;
  isUserAuthorized: boolean;
  /** The back end limits the devices of a user. */
  restrictionEnabled: boolean;
  languageAvailable: boolean;
}

/** An entry that a switch names stays unless that switch is plainly off. */
export const removeDisabledOptions = (options: SidebarOption[], screens: ThemeConfig['screens'] = {}) =>
  options.filter(({ screenName }) => !screenName || screens[screenName] !== false);

export function getSidebarOptions(sources: SidebarSources): SidebarOption[] {
  const { theme, isUserAuthorized: signedIn, restrictionEnabled, languageAvailable } = sources;
  const { screens = {}, iconText = {}, alias = {}, contributions, reelsConfig } = theme;
  const contributes = signedIn && Boolean(contributions);

  const entries: [boolean, SidebarOption][] = [
    [signedIn, { icon: 'user', title: 'Profile', route: RouteNames.PROFILE, screenName: 'profile' }],
    [signedIn && restrictionEnabled, { icon: 'devices', title: alias.userDevicesTitle ?? 'User Devices', route: RouteNames.DEVICES_LIST, screenName: 'devices-list' }],
    [signedIn, { icon: 'transactions', title: iconText.transactions ?? 'Transactions', route: RouteNames.TRANSACTIONS, screenName: 'transaction' }],
    [signedIn, { icon: 'myList', title: iconText.myList ?? 'My List', route: RouteNames.MY_LIST, screenName: 'myList' }],
    [contributes, { icon: 'gift', title: alias.contributionTitle ?? 'contribution', route: RouteNames.CONTRIBUTION }],
    [contributes, { icon: 'giftTransaction', title: alias.contributionTransactions ?? 'Contributions Transactions', route: RouteNames.CONTRIBUTION_TRANSACTIONS }],
    [signedIn && Boolean(reelsConfig?.save), { icon: 'savedReels', title: iconText.savedReels ?? 'Saved Reels', route: RouteNames.SAVED_REELS }],
    [true, { icon: 'package', title: iconText.subscriptions ?? 'Subscriptions', route: RouteNames.PACKAGES, screenName: 'subscriptions' }],
    [true, { icon: 'reels', title: iconText.reels ?? 'Reels', route: RouteNames.REELS, screenName: 'reels' }],
    [signedIn && Boolean(screens.epg), { icon: 'epg', title: iconText.epg ?? 'EPG', route: RouteNames.EPG, screenName: 'epg' }],
    [true, { icon: 'thirdPartyIframe', title: iconText.ThirdPartyIframe ?? 'Iframe', route: RouteNames.THIRD_PARTY, screenName: 'iframeWeb' }],
    [languageAvailable, { icon: 'language', title: iconText.languages ?? 'Languages', route: RouteNames.LANGUAGES, screenName: 'languages' }],
    signedIn
      ? [true, { icon: 'logout', title: iconText.logout ?? '', route: RouteNames.LOGIN, endsSession: true }]
      : [true, { icon: 'login', title: iconText.login ?? '', route: RouteNames.LOGIN }],
  ];
  return removeDisabledOptions(entries.flatMap(([shown, option]) => (shown ? [option] : [])), screens);
}

/** The rail beside a desktop's pages: the side menu, with what a visitor looks for first before it. */
export function getRailOptions(sources: SidebarSources): SidebarOption[] {
  const { screens = {}, iconText = {} } = sources.theme;
  const first: SidebarOption[] = [
    { icon: 'home', title: iconText.home ?? 'Home', route: RouteNames.HOME },
    { icon: 'search', title: iconText.search ?? 'Search', route: RouteNames.SEARCH, screenName: 'search' },
  ];
  return [...removeDisabledOptions(first, screens), ...getSidebarOptions(sources)];
}
