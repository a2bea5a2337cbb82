import { use, useCallback, useState } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { SnapCarousel } from '../component/UI/carousel/SnapCarousel';
import { useIsDesktop } from '../core/form';
import { useConfiguration, useThemeConfig } from '../core/hooks/ThemeHooks';
import { CardUtility } from '../core/utilities/CardUtility';
import type { ContentRecord, DefaultPlaylistKey, PlaylistRecord } from '../services/records';
import { Content } from './card/Content';
import { RowPlaces } from './LazyRows';
import { cardWidth } from './rowGeometry';
import type { RowProps } from './RowProps';
import { useSliderWidth } from './useSliderWidth';

/** A row that is built anew starts at the card where it stood. */
function useRowPlace(id: string) {
  const places = use(RowPlaces);
  const [first] = useState(() => places.get(id) ?? 0);
  return { first, keep: (index: number) => void places.set(id, index) };
}

const USUAL_DELAY = 3000;

/** Lists that the app makes by itself; the configuration has their settings. */
const OWN_LISTS: Record<string, DefaultPlaylistKey> = {
  watch_later: 'watchLater',
  trending_id: 'trending',
  continue_watching: 'continueWatching',
};

/** Milliseconds between the steps of a row that moves by itself; 0 for one that doesn't, as on every phone. */
function useAutoplay({ _id, autoMove, delay }: PlaylistRecord, isWider: boolean): number {
  const own = useConfiguration()?.defaultPlaylists?.[OWN_LISTS[_id]!];
  if (!PlatformUtility.isWeb() || !autoMove || !isWider) return 0;
  return Number(own?.delay || delay) * 1000 || USUAL_DELAY;
}

const keyOf = ({ _id }: ContentRecord) => _id;

/** The strip of cards in a row. */
export function MultipleCardsCarousel({ playlist, row }: { playlist: PlaylistRecord; row: RowProps }) {
  const isDesktop = useIsDesktop();
  const theme = useThemeConfig();
  const sliderWidth = useSliderWidth();
  const place = useRowPlace(playlist._id);
  const { showHorizontal } = playlist;
  const itemWidth = cardWidth(
    { sliderWidth, numberOfCards: CardUtility.getNumberOfCards(playlist), showHorizontal, isWeb: PlatformUtility.isWeb() },
    theme,
  );
  const autoplay = useAutoplay(playlist, itemWidth * (playlist.content?.length ?? 0) > sliderWidth);
  const renderItem = useCallback(
    (item: ContentRecord, index: number) => <Content content={item} index={index} playlist={playlist} row={row} />,
    [playlist, row],
  );

  return (
    <SnapCarousel
      data={playlist.content ?? []}
      keyOf={keyOf}
      renderItem={renderItem}
      sliderWidth={sliderWidth}
      itemWidth={itemWidth}
      inset={isDesktop ? 0 : 5}
      firstItem={place.first}
      autoplay={autoplay}
      onSnapToItem={place.keep}
    />
  );
}
