import { absoluteAddress } from '../../base/settings';
import { capitalize } from '../../core/utilities/letterCase';
import { RouteNames } from '../../routes/RouteNames';
import type { ScreenName } from '../../routes/RouteParams';
import type { ChannelRecord, ThemeConfig } from '../../services/records';

/** One tab: the route that it opens, and what the bar draws for it. */
export interface Tab {
  name: ScreenName;
  /** Logical icon name, drawn when there is no `logo`. */
  icon: string;
  options: {
    displayName: string;
    logo?: string;
    channelId?: string;
    channelIndex?: number;
    isSingleIframe?: boolean;
    isMultiIframe?: boolean;
  };
}

export interface TabSources {
  theme: Pick<ThemeConfig, 'screens' | 'iconText' | 'badges'>;
  bottomChannels: ChannelRecord[];
  isUserAuthorized: boolean;
  isNative: boolean;
}

const FIXED = {
  home: RouteNames.HOME,
  reels: RouteNames.REELS,
  search: RouteNames.SEARCH,
  more: RouteNames.MORE,
} as const;

const standIn = (name: string) => absoluteAddress(`/icons/${name}.svg`);

const channelTab = (channel: ChannelRecord, index: number): Tab => ({
  name: RouteNames.CHANNEL,
  icon: `channel_${index + 1}`,
  options: {
    channelId: channel._id,
    channelIndex: index,
    displayName: channel.name ?? '',
    logo: channel.logo || standIn('film'),
  },
});

/** The tabs that the theme, the session and the bottom channels come to, from left to right. */
export function configureScreens({ theme, bottomChannels, isUserAuthorized, isNative }: TabSources): Tab[] {
  const { screens = {}, iconText = {}, badges = {} } = theme;
  const fixed = (Object.keys(FIXED) as (keyof typeof FIXED)[])
    .filter((key) => screens[key])
    .map((key): Tab => ({ name: FIXED[key], icon: key, options: { displayName: iconText[key] || capitalize(key) } }));

  const first = fixed[0]?.name === RouteNames.HOME ? 1 : 0;
  const tabs = [...fixed.slice(0, first), ...bottomChannels.map(channelTab), ...fixed.slice(first)];

  // The last two places stay with what a viewer always finds there: search and more.
  const add = (isOn: boolean, tab: Tab) => {
    if (isOn) tabs.splice(Math.max(tabs.length - 2, 0), 0, tab);
  };
  add(screens.epg === true && isUserAuthorized, {
    name: RouteNames.EPG,
    icon: 'epg',
    options: { displayName: iconText.EPG || 'EPG' },
  });
  add(screens.quiz === true && isUserAuthorized && isNative, {
    name: RouteNames.Quiz,
    icon: 'quiz',
    options: { displayName: 'Quiz', logo: badges.quiz || standIn('quiz') },
  });
  add(screens.iframe === true, {
    name: RouteNames.THIRD_PARTY,
    icon: '1',
    options: { isSingleIframe: true, displayName: iconText.ThirdPartyIframe || 'IFrame', logo: badges.iframe || standIn('gamepad') },
  });
  add(screens.multiIframes === true, {
    name: RouteNames.MULTI_IFRAME,
    icon: '1',
    options: { isMultiIframe: true, displayName: iconText.MultiIframes || 'More pages', logo: badges.multiIframes || standIn('pages') },
  });
  return tabs;
}
