import { View } from 'react-native';
import { Touchable } from '../component/UI/Touchable';
import { useIsDesktop } from '../core/form';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { CardUtility } from '../core/utilities/CardUtility';
import type { ThemeConfig } from '../services/records';
import { MultipleCardsCarousel } from './MultipleCardsCarousel';
import type { DrawnRowProps } from './Playlist';
import { PlaylistNameComponent } from './PlaylistNameComponent';
import { rowEdges } from './rowEdges';
import { ShowMoreButtonComponent } from './ShowMoreButtonComponent';

/** A row with more items than this offers its whole list. */
const FEW = 3;

/** Room under a row, and between its title and its cards. */
function spacing({ creatorMode, playlistConfiguration }: ThemeConfig) {
  if (creatorMode) return { row: 5, title: 0 };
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
            <PlaylistNameComponent {...props} playlist={playlist} onPress={showMoreHandler} />
          </View>
          <View style={{ height: '100%', marginRight: isDesktop ? edges.right : 12, paddingBottom: space.title }}>
            <ShowMoreButtonComponent
              showMore={!isWhole && bar.hasMore && count > CardUtility.getNumberOfCards(playlist)}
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
