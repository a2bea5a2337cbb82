import type { createPlatformUtility } from '../../base/PlatformUtility';
import type { ThemeConfig } from '../../services/records';

/** How the first playlist of a channel shows: as any other row would, or in a display that only it can have. */
export type FirstPlaylistType = 'VIDEO_CARDS' | 'TRAILER_CARDS' | 'TRAILER_CAROUSEL' | 'POSTERS' | 'DEFAULT';

type Platform = Pick<ReturnType<typeof createPlatformUtility>, 'isWeb' | 'isMobile' | 'isDesktopWeb'>;
type Choices = Pick<ThemeConfig, 'videoCards' | 'trailerCarousel' | 'trailerCarouselForApp' | 'velunorHeader'>;

/** On the home screen. */
export function firstPlaylistType(type: string | undefined, theme: Choices, platform: Platform): FirstPlaylistType {
  const isHero = type === 'hero';
  if (theme.velunorHeader && !platform.isWeb()) return 'POSTERS';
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
