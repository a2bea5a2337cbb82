/*
 * Picks the name of the component that draws a playlist, by the first rule that applies. A hero
 * wins over a vertical list, and both win over the playlist's own type.
 */
import type { createPlatformUtility } from '../base/PlatformUtility';
import type { PlaylistRecord, ThemeConfig } from '../services/records';
import type { RowProps } from './RowProps';

export type RowName =
  | 'HeroPlaylist'
  | 'Grid'
  | 'MultiBannerAdsComponent'
  | 'AdvtPlaylist'
  | 'HorizontalThumbnailCarousel'
  | 'VerticalThumbnailCarousel';

type Playlist = Pick<PlaylistRecord, 'type' | 'layout' | 'numberOfCardsForApp' | 'showHorizontal'>;
type Platform = Pick<ReturnType<typeof createPlatformUtility>, 'isMobile'>;

/** How a playlist is drawn; nothing for one that the theme leaves out. */
export function chooseRow(
  playlist: Playlist,
  { isHero, vertical }: Pick<RowProps, 'isHero' | 'vertical'>,
  { multiBannerAds, screens }: Pick<ThemeConfig, 'multiBannerAds' | 'screens'>,
  platform: Platform,
): RowName | undefined {
  if (isHero) return 'HeroPlaylist';
  if (vertical) return 'Grid';
  if (playlist.type === 'multiBannerAds') {
    // A single banner is drawn whether or not the theme has banner ads switched on; that switch is
    // asked only further down.
    if (playlist.layout === 'single') return 'MultiBannerAdsComponent';
    if (platform.isMobile() && playlist.numberOfCardsForApp === 1) return screens?.thirdPartyLinks ? 'AdvtPlaylist' : undefined;
    // Banner ads that get past this line are drawn as an ordinary carousel, like any other
    // playlist.
    if (!multiBannerAds) return undefined;
  }
  return playlist.showHorizontal ? 'HorizontalThumbnailCarousel' : 'VerticalThumbnailCarousel';
}
