import { PlatformUtility } from '../base/PlatformUtility';
import { TABLET_WIDTH } from '../core/form';
import { CardUtility } from '../core/utilities/CardUtility';
import type { PlaylistRecord, ThemeConfig } from '../services/records';
import { POSTER, WIDE } from './card/cardPicture';
import { desktopHero } from './hero/desktopHero';
import { cardWidth } from './rowGeometry';

/** Title, gaps and the room below a row. */
const AROUND = 68;
const LINE = 20;

/** About how high a row of cards will be, before anybody has seen it. */
export function rowHeight(playlist: PlaylistRecord, sliderWidth: number, theme: ThemeConfig): number {
  if (!playlist.content?.length) return 16;
  const { showHorizontal, showName, showDescription, showGenre, showTime } = playlist;
  if (playlist.type === 'hero') {
    const isWide = PlatformUtility.isDesktopWeb() || sliderWidth >= TABLET_WIDTH;
    return isWide ? desktopHero(sliderWidth).height : (sliderWidth * 0.9) / POSTER;
  }
  if (playlist.type === 'multiBannerAds' && playlist.layout === 'single') return sliderWidth / 6.4 + 48;
  const numberOfCards = CardUtility.getNumberOfCards(playlist);
  const width = cardWidth({ sliderWidth, numberOfCards, showHorizontal, isWeb: PlatformUtility.isWeb() }, theme);
  // Below a film stand its name and whoever made it.
  if (theme.creatorMode) return (width - 12) / (showHorizontal ? WIDE : POSTER) + AROUND + 3 * LINE;
  const words = [showName, showName, showDescription, showDescription, showGenre, showTime].filter(Boolean).length;
  return (width - 12) / (showHorizontal ? WIDE : POSTER) + AROUND + words * LINE;
}
