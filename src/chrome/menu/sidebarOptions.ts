import type { Target } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { ThemeConfig } from '../../services/records';

/** One entry of the side menu. */
export interface SidebarOption {
  /** Logical icon name. */
  icon: string;
  title: string;
  target: Target;
  /** The theme's screen switch that takes the entry away when it is off. */
  screenName?: string;
  /** The entry ends the session instead of opening its target. */
  endsSession?: boolean;
}

export interface SidebarSources {
  theme: Pick<ThemeConfig, 'screens' | 'iconText' | 'alias' | 'contributions' | 'reelsConfig' | 'iframeScreenConfig'>;
  isUserAuthorized: boolean;
  /** The back end limits the devices of a user. */
  restrictionEnabled: boolean;
  languageAvailable: boolean;
  /** The host page signs in and out. */
  inIframe?: boolean;
}

/** An entry that a switch names stays unless that switch is plainly off. */
export const removeDisabledOptions = (options: SidebarOption[], screens: ThemeConfig['screens'] = {}) =>
  options.filter(({ screenName }) => !screenName || screens[screenName] !== false);

export function getSidebarOptions(sources: SidebarSources): SidebarOption[] {
  const { theme, isUserAuthorized: signedIn, restrictionEnabled, languageAvailable } = sources;
  const { screens = {}, iconText = {}, alias = {}, contributions, reelsConfig } = theme;
  const contributes = signedIn && Boolean(contributions);

  const entries: [boolean, SidebarOption][] = [
    [signedIn, { icon: 'user', title: 'Profile', target: { name: RouteNames.PROFILE }, screenName: 'profile' }],
    [
      signedIn && restrictionEnabled,
      {
        icon: 'devices',
        title: alias.userDevicesTitle ?? 'User Devices',
        target: { name: RouteNames.DEVICES_LIST },
        screenName: 'devices-list',
      },
    ],
    [
      signedIn,
      {
        icon: 'transactions',
        title: iconText.transactions ?? 'Transactions',
        target: { name: RouteNames.TRANSACTIONS },
        screenName: 'transaction',
      },
    ],
    [signedIn, { icon: 'myList', title: iconText.myList ?? 'My List', target: { name: RouteNames.MY_LIST }, screenName: 'myList' }],
    [contributes, { icon: 'gift', title: alias.contributionTitle ?? 'contribution', target: { name: RouteNames.CONTRIBUTION } }],
    [
      contributes,
      {
        icon: 'giftTransaction',
        title: alias.contributionTransactions ?? 'Contributions Transactions',
        target: { name: RouteNames.CONTRIBUTION_TRANSACTIONS },
      },
    ],
    [
      signedIn && Boolean(reelsConfig?.save),
      { icon: 'savedReels', title: iconText.savedReels ?? 'Saved Reels', target: { name: RouteNames.SAVED_REELS } },
    ],
    [
      true,
      {
        icon: 'package',
        title: iconText.subscriptions ?? 'Subscriptions',
        target: { name: RouteNames.PACKAGES },
        screenName: 'subscriptions',
      },
    ],
    [true, { icon: 'reels', title: iconText.reels ?? 'Reels', target: { name: RouteNames.REELS }, screenName: 'reels' }],
    [signedIn && Boolean(screens.epg), { icon: 'epg', title: iconText.epg ?? 'EPG', target: { name: RouteNames.EPG }, screenName: 'epg' }],
    [
      true,
      {
        icon: 'thirdPartyIframe',
        title: iconText.ThirdPartyIframe ?? 'Iframe',
        target: { name: RouteNames.THIRD_PARTY, params: { slug: theme.iframeScreenConfig?.iframeUrlAlias || 'thirdParty' } },
        screenName: 'iframeWeb',
      },
    ],
    [
      languageAvailable,
      { icon: 'language', title: iconText.languages ?? 'Languages', target: { name: RouteNames.LANGUAGES }, screenName: 'languages' },
    ],
    signedIn
      ? [true, { icon: 'logout', title: iconText.logout ?? '', target: { name: RouteNames.LOGIN }, endsSession: true }]
      : [true, { icon: 'login', title: iconText.login ?? '', target: { name: RouteNames.LOGIN } }],
  ];
  return removeDisabledOptions(
    entries.flatMap(([shown, option]) => (shown ? [option] : [])),
    screens,
  );
}

/** The rail beside a desktop's pages: the side menu, with what a visitor looks for first before it. */
export function getRailOptions(sources: SidebarSources): SidebarOption[] {
  const { screens = {}, iconText = {} } = sources.theme;
  const first: SidebarOption[] = [
    { icon: 'home', title: iconText.home ?? 'Home', target: { name: RouteNames.HOME } },
    { icon: 'search', title: iconText.search ?? 'Search', target: { name: RouteNames.SEARCH }, screenName: 'search' },
  ];
  const menu = getSidebarOptions(sources);
  // Last stands the way in or out.
  return [...removeDisabledOptions(first, screens), ...(sources.inIframe ? menu.slice(0, -1) : menu)];
}
