import { useIsFocused } from '@react-navigation/native';
import { View } from 'react-native';
import { SnapCarousel } from '../../component/UI/carousel/SnapCarousel';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { CardsStateProvider, useCardsState } from './CardsState';
import { useVideoCardsConfig } from './useVideoCardsConfig';
import { VideoCard } from './VideoCard';

const keyOf = ({ _id }: ContentRecord) => _id;
const renderItem = (video: ContentRecord, index: number) => <VideoCard video={video} index={index} />;

function SnappingList({ playlist }: { playlist: PlaylistRecord }) {
  const { width, itemWidth } = useVideoCardsConfig();
  const { setIndex } = useCardsState();
  return (
    <SnapCarousel
      data={playlist.content ?? []}
      keyOf={keyOf}
      renderItem={renderItem}
      sliderWidth={width}
      itemWidth={itemWidth}
      align="center"
      onSnapToItem={setIndex}
    />
  );
}

interface Props {
  playlist: PlaylistRecord;
  /** Plays trailers only; else the films themselves, as far as the viewer may see them. */
  trailers?: boolean;
}

/**
 * A row of large cards, of which the one in the middle plays. Whoever leaves the screen stops it: the row
 * then keeps nothing but its place.
 */
export function PlayingCards({ playlist, trailers }: Props) {
  const isFocused = useIsFocused();
  const { place } = useVideoCardsConfig();
  return (
    <View style={place}>
      {isFocused && (
        <CardsStateProvider playlist={playlist} trailers={trailers}>
          <SnappingList playlist={playlist} />
        </CardsStateProvider>
      )}
    </View>
  );
}
