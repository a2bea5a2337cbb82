import type { createPlatformUtility } from '../../base/PlatformUtility';
import type { ThemeConfig } from '../../services/records';

/** The displays that only the first playlist of a channel can have. */
export const FIRST_PLAYLIST_TYPES = {
  VIDEO_CARDS: 'VIDEO_CARDS',
  TRAILER_CARDS: 'TRAILER_CARDS',
  TRAILER_CAROUSEL: 'TRAILER_CAROUSEL',
  DEFAULT: 'DEFAULT',
} as const;

export type FirstPlaylistType = keyof typeof FIRST_PLAYLIST_TYPES;

type Platform = Pick<ReturnType<typeof createPlatformUtility>, 'isWeb' | 'isMobile' | 'isDesktopWeb'>;
type Choices = Pick<ThemeConfig, 'videoCards' | 'trailerCarousel' | 'trailerCarouselForApp'>;

/** On the home screen. */
export function firstPlaylistType(type: string | undefined, theme: Choices, platform: Platform): FirstPlaylistType {
  const isHero = type === 'hero';
  if (isHero && theme.videoCards?.playContentOnHome) return 'VIDEO_CARDS';
  if (isHero && theme.trailerCarouselForApp && platform.isMobile()) return 'TRAILER_CARDS';
  if (theme.trailerCarousel && platform.isDesktopWeb()) return 'TRAILER_CAROUSEL';
  return 'DEFAULT';
}

/** On the screen of a channel that has a tab of its own: a desktop has the trailers unless they are switched off. */
export function firstChannelPlaylistType(type: string | undefined, theme: Choices, platform: Platform): FirstPlaylistType {
  const isHero = type === 'hero';
  if (isHero && theme.videoCards?.playContentOnHome) return 'VIDEO_CARDS';
  if (platform.isWeb() && !platform.isMobile() && theme.trailerCarousel !== false) return 'TRAILER_CAROUSEL';
  return isHero && theme.trailerCarouselForApp ? 'TRAILER_CARDS' : 'DEFAULT';
}
