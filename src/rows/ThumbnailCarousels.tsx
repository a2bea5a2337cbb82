import { use, useCallback, useState } from 'react';
import { View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { SnapCarousel } from '../component/UI/carousel/SnapCarousel';
import { Touchable } from '../component/UI/Touchable';
import { measures, useIsDesktop } from '../core/form';
import { useConfiguration, useThemeConfig } from '../core/hooks/ThemeHooks';
import type { ContentRecord, DefaultPlaylistKey, PlaylistRecord, ThemeConfig } from '../services/records';
import { Content } from './card/Content';
import { RowPlaces } from './LazyRows';
import { PlaylistNameComponent } from './PlaylistNameComponent';
import { rowEdges } from './rowEdges';
import { cardWidth } from './rowGeometry';
import type { DrawnRowProps, RowProps } from './RowProps';
import { ShowMoreButtonComponent } from './ShowMoreButtonComponent';
import { useNumberOfCards } from './useNumberOfCards';
import { useSliderWidth } from './useSliderWidth';

/** A row that is built anew starts at the card where it stood, and at its first one when that has gone. */
function useRowPlace({ _id: id, content }: PlaylistRecord) {
  const places = use(RowPlaces);
  const [first] = useState(() => Math.max(0, content?.findIndex(({ _id }) => _id === places.get(id)) ?? 0));
  return {
    first,
    keep(index: number) {
      if (index && content?.[index]) places.set(id, content[index]._id);
      else places.delete(id);
    },
  };
}

const USUAL_DELAY = 3000;

/** Lists that the app makes by itself; the configuration has their settings. */
const OWN_LISTS = new Map<string, DefaultPlaylistKey>(
  Object.entries({
    watch_later: 'watchLater',
    trending_id: 'trending',
    continue_watching: 'continueWatching',
  }),
);

/** Milliseconds between the steps of a row that moves by itself; 0 for one that doesn't, as on every phone. */
function useAutoplay({ _id, autoMove, delay }: PlaylistRecord, isWider: boolean): number {
  const own = useConfiguration()?.defaultPlaylists?.[OWN_LISTS.get(_id)!];
  if (!PlatformUtility.isWeb() || !autoMove || !isWider) return 0;
  return Number(own?.delay || delay) * 1000 || USUAL_DELAY;
}

const keyOf = ({ _id }: ContentRecord) => _id;

/** The strip of cards in a row. */
function MultipleCardsCarousel({ playlist, row }: { playlist: PlaylistRecord; row: RowProps }) {
  const isDesktop = useIsDesktop();
  const theme = useThemeConfig();
  const sliderWidth = useSliderWidth();
  const place = useRowPlace(playlist);
  const { showHorizontal } = playlist;
  const numberOfCards = useNumberOfCards(playlist);
  const itemWidth = cardWidth({ sliderWidth, numberOfCards, showHorizontal, isWeb: PlatformUtility.isWeb() }, theme);
  // Its cards are as large as those of every other row.
  const ownWidth = sliderWidth - (row.beside ?? 0);
  const autoplay = useAutoplay(playlist, itemWidth * (playlist.content?.length ?? 0) > ownWidth);
  const renderItem = useCallback(
    (item: ContentRecord, index: number) => <Content content={item} index={index} playlist={playlist} row={row} />,
    [playlist, row],
  );

  return (
    <SnapCarousel
      data={playlist.content ?? []}
      keyOf={keyOf}
      renderItem={renderItem}
      sliderWidth={ownWidth}
      itemWidth={itemWidth}
      inset={rowEdges(theme, isDesktop).inset - measures(isDesktop).across / 2}
      firstItem={place.first}
      autoplay={autoplay}
      comesRound
      onSnapToItem={place.keep}
    />
  );
}

/** A row with more items than this offers its whole list. */
const FEW = 3;

/** Room under a row, and between its title and its cards. */
function spacing({ playlistConfiguration }: ThemeConfig) {
  return playlistConfiguration?.title === 'bottom' ? { row: 8, title: 4 } : { row: 16, title: 16 };
}

interface Bar {
  pressable: boolean;
  opacity?: number;
  hasMore: boolean;
}

/** A title over a strip of cards. */
function CardRow({ bar, ...props }: DrawnRowProps & { bar: Bar }) {
  const isDesktop = useIsDesktop();
  const { playlist, visibleName, isOverlayPlaylist, isWhole } = props;
  const showMoreHandler = isWhole ? undefined : props.showMoreHandler;
  const theme = useThemeConfig();
  const space = spacing(theme);
  const edges = rowEdges(theme, isDesktop);
  const count = playlist.content?.length ?? 0;
  const inWindow = useNumberOfCards(playlist);
  const hasMore = !isWhole && bar.hasMore && count > inWindow;
  const isTight = !theme.creatorMode && theme.cardType === 1 && playlist.type && playlist.type !== 'genres';

  return (
    <View style={{ marginBottom: space.row, marginLeft: edges.indent }}>
      {visibleName && (
        <Touchable
          // The title and the button inside are what the keyboard and a screen reader press.
          accessible={false}
          tabIndex={-1}
          accessibilityRole="none"
          disabled={!bar.pressable || isWhole}
          pressedOpacity={bar.opacity}
          onPress={count > FEW ? showMoreHandler : undefined}
          style={{
            flexDirection: 'row',
            justifyContent: 'space-between',
            alignItems: 'center',
            marginLeft: edges.inset,
            marginBottom: isTight ? -4 : 0,
            zIndex: 1,
          }}
        >
          <View style={{ flex: 1, paddingBottom: space.title }}>
            <PlaylistNameComponent {...props} playlist={playlist} onPress={showMoreHandler} isOnlyWay={!hasMore} />
          </View>
          <View style={{ height: '100%', marginRight: edges.right, paddingBottom: space.title }}>
            <ShowMoreButtonComponent
              showMore={hasMore}
              onPress={showMoreHandler}
              playlistTitle={playlist.title || playlist.name}
              isOverlayPlaylist={isOverlayPlaylist}
            />
          </View>
        </Touchable>
      )}
      <MultipleCardsCarousel playlist={playlist} row={props} />
    </View>
  );
}

/** A row of 16:9 cards. */
export function HorizontalThumbnailCarousel(props: DrawnRowProps) {
  const showMore = Boolean(props.showMore);
  return <CardRow {...props} bar={{ pressable: showMore, hasMore: showMore }} />;
}

/** A row of posters. It offers its whole list whenever there is more of it. */
export function VerticalThumbnailCarousel(props: DrawnRowProps) {
  const count = props.playlist.content?.length ?? 0;
  const isCreators = [props.playlist.type, props.playlist._id].includes('trending-creators');
  return <CardRow {...props} bar={{ pressable: true, opacity: count < FEW ? 0.9 : 0.2, hasMore: count > FEW && !isCreators }} />;
}
