import { use, useCallback, useState } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { SnapCarousel } from '../component/UI/carousel/SnapCarousel';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { CardUtility } from '../core/utilities/CardUtility';
import type { ContentRecord, PlaylistRecord } from '../services/records';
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

const keyOf = ({ _id }: ContentRecord) => _id;

/** The strip of cards in a row. */
export function MultipleCardsCarousel({ playlist, row }: { playlist: PlaylistRecord; row: RowProps }) {
  const theme = useThemeConfig();
  const sliderWidth = useSliderWidth();
  const place = useRowPlace(playlist._id);
  const { showHorizontal } = playlist;
  const itemWidth = cardWidth(
    { sliderWidth, numberOfCards: CardUtility.getNumberOfCards(playlist), showHorizontal, isWeb: PlatformUtility.isWeb() },
    theme,
  );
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
      inset={PlatformUtility.isDesktopWeb() ? 0 : 5}
      firstItem={place.first}
      onSnapToItem={place.keep}
    />
  );
}
