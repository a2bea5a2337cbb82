/*
 * Draws a page's tracks as a scrolling list, with the given header above and a row of
 * recommendations below where there are any. A press on a track goes up through onTrackPress with
 * its index, so the caller decides what plays.
 */
import type { ReactElement } from 'react';
import { FlatList, View, type StyleProp, type ViewStyle } from 'react-native';
import { Spinner } from '../component/UI/spinner/Spinner';
import { useAppNavigation } from '../routes/navigation';
import { Playlist } from '../rows/Playlist';
import type { AudioViewProps } from './AudioViewProps';
import { TrackListItem } from './TrackListItem';

interface Props extends Pick<AudioViewProps, 'page' | 'onTrackPress'> {
  /** So much of the screen's width is taken by what stands beside the list. */
  beside?: number;
  /** Scrolls with the tracks. */
  header: ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** The tracks of a page, and under an album the others. */
export function TrackList({ page, onTrackPress, beside, header, style }: Props) {
  const navigation = useAppNavigation();
  // While isComing, the list gets no tracks at all, not even the one that the card knew, so that
  // the spinner for an empty list shows.
  const { content, recommendations, isComing } = page;
  // The index is part of each key because a track may stand in a list twice, and its id alone
  // would then repeat.
  return (
    <FlatList
      data={isComing ? [] : content}
      keyExtractor={({ _id }, index) => `${index} ${_id}`}
      renderItem={({ item, index }) => <TrackListItem item={item} index={index} onPress={onTrackPress} />}
      initialNumToRender={12}
      ListHeaderComponent={header}
      ListEmptyComponent={
        <View style={{ height: 240 }}>
          <Spinner visible size={32} />
        </View>
      }
      ListFooterComponent={
        recommendations?.content.length ? (
          <View style={{ paddingTop: 24 }}>
            <Playlist playlist={recommendations} navigation={navigation} beside={beside} isWhole />
          </View>
        ) : null
      }
      contentContainerStyle={{ paddingBottom: 24 }}
      style={style}
    />
  );
}
