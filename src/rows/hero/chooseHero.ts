/*
 * Picks the name of a hero row's carousel by platform, place, theme and playlist; the first rule
 * that fits wins.
 */
import type { createPlatformUtility } from '../../base/PlatformUtility';
import type { PlaylistRecord, ThemeConfig } from '../../services/records';

export type HeroName =
  | 'ImageCarousel'
  | 'VerticalHero2PlaylistComponent'
  | 'CreatorHeroPlaylistComponent'
  | 'HorizontalHeroPlaylistComponent'
  | 'VerticalHeroPlaylistComponent';

type Platform = Pick<ReturnType<typeof createPlatformUtility>, 'isWeb' | 'isMobileWeb' | 'isNative'>;

/** Which of the large carousels a hero row gets. */
export function chooseHero(
  { showHorizontal }: Pick<PlaylistRecord, 'showHorizontal'>,
  isFirstPlaylist: boolean | undefined,
  { velunorHeader, creatorMode }: Pick<ThemeConfig, 'velunorHeader' | 'creatorMode'>,
  platform: Platform,
): HeroName {
  // Comes first, so the theme's flags and `showHorizontal` count only on mobile web and native.
  if (platform.isWeb() && !platform.isMobileWeb()) return 'ImageCarousel';
  // Has to precede `creatorMode`: with both flags set, a native first row ends here and the second
  // row gets the creator's hero.
  if (platform.isNative() && isFirstPlaylist && velunorHeader) return 'VerticalHero2PlaylistComponent';
  if (creatorMode) return 'CreatorHeroPlaylistComponent';
  return showHorizontal ? 'HorizontalHeroPlaylistComponent' : 'VerticalHeroPlaylistComponent';
}
