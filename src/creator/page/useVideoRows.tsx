import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Text } from '../../component/UI';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { POSTER, WIDE } from '../../rows/card/cardPicture';
import { Content } from '../../rows/card/Content';
import { usePressGuard } from '../../rows/card/usePressGuard';
import type { LazyRow } from '../../rows/LazyRows';
import { useContentWidth } from '../../rows/useSliderWidth';
import type { ContentRecord } from '../../services/records';
import { columnsOf, type PageName } from './columns';

export interface VideoList {
  title: string;
  videos: readonly ContentRecord[];
  /** The list through which a card opens its video. */
  listOf: (video: ContentRecord) => string;
}

const isDesktop = PlatformUtility.isDesktopWeb();
export const EDGE = isDesktop ? 32 : 16;
const GAP = isDesktop ? 20 : 12;
/** What a phone's card leaves free at its sides by itself. */
const FREE = isDesktop ? { left: 0, right: 0 } : { left: 3, right: 8 };
/** About what the words under a card take. */
const WORDS = 56;

/**
 * Lists of videos under each other, each as a grid with its title, for a page that builds its rows when they come near.
 * They are made anew only for other lists.
 */
export function useVideoRows(page: PageName, lists: readonly VideoList[]): LazyRow[] {
  const { width: window = 0 } = useDimensionsContext() ?? {};
  const columns = columnsOf(page, window);
  const width = (useContentWidth() - 2 * EDGE - GAP * (columns - 1)) / columns;
  return useMemo(() => {
    const height = width / (isDesktop ? WIDE : POSTER) + WORDS + GAP;
    return lists.flatMap((list) => [
      { key: list.title, height: 52, draw: () => <Heading text={list.title} /> },
      ...Array.from({ length: Math.ceil(list.videos.length / columns) }, (_none, row) => ({
        key: `${list.title} ${columns} ${row}`,
        height,
        draw: () => <Line list={list} from={row * columns} columns={columns} width={width} showCreator={page !== 'creator'} />,
      })),
    ]);
  }, [page, lists, columns, width]);
}

const Heading = ({ text }: { text: string }) => (
  <Text bold accessibilityRole="header" style={styles.heading}>
    {text}
  </Text>
);

interface LineProps {
  list: VideoList;
  /** The first card's place in the list. */
  from: number;
  columns: number;
  /** Of a card. */
  width: number;
  showCreator: boolean;
}

function Line({ list: { title, videos, listOf }, from, columns, width, showCreator }: LineProps) {
  const navigation = useAppNavigation();
  const guard = usePressGuard();
  const onPress = (video: ContentRecord) =>
    guard(() => {
      const id = ContentUtility.getContentId(video._id, video.seasons?.length ? 'series' : 'video', listOf(video));
      navigation.push(RouteNames.CONTENT, { title: ContentUtility.getContentUrlTitle(video), id });
    });
  const playlist = { _id: title, name: title, showHorizontal: isDesktop, showName: true, numberOfCardsForApp: 2, content: [] };
  return (
    <View style={styles.line}>
      {videos.slice(from, from + columns).map((video, column) => (
        <View key={video._id} style={{ width: width + FREE.left + FREE.right }}>
          <Content content={video} index={from + column} playlist={playlist} row={{ navigation, onPress, showCreator }} inGrid={isDesktop} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: EDGE, paddingTop: 20, paddingBottom: 12, fontSize: isDesktop ? 24 : 18 },
  line: { flexDirection: 'row', gap: GAP - FREE.left - FREE.right, paddingLeft: EDGE - FREE.left, paddingBottom: GAP },
});
