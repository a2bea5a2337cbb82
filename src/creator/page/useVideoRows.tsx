import { useMemo } from 'react';
import { View } from 'react-native';
import { formStyles, useIsDesktop } from '../../core/form';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { Text } from '../../core/text/Text';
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

/** What the page keeps free at its sides, the distance between cards, and what a phone's card leaves free by itself. */
export const videoGrid = (isDesktop: boolean) =>
  isDesktop ? { edge: 32, gap: 20, free: { left: 0, right: 0 } } : { edge: 16, gap: 12, free: { left: 3, right: 8 } };
/** About what the words under a card take. */
const WORDS = 56;

/**
 * Lists of videos under each other, each as a grid with its title, for a page that builds its rows when they come near.
 * They are made anew only for other lists.
 */
export function useVideoRows(page: PageName, lists: readonly VideoList[]): LazyRow[] {
  const isDesktop = useIsDesktop();
  const { width: window = 0 } = useDimensionsContext() ?? {};
  const columns = columnsOf(page, window, isDesktop);
  const { edge, gap } = videoGrid(isDesktop);
  const width = (useContentWidth() - 2 * edge - gap * (columns - 1)) / columns;
  return useMemo(() => {
    const height = width / (isDesktop ? WIDE : POSTER) + WORDS + gap;
    return lists.flatMap((list) => [
      { key: list.title, height: 52, draw: () => <Heading text={list.title} /> },
      ...Array.from({ length: Math.ceil(list.videos.length / columns) }, (_none, row) => ({
        key: `${list.title} ${columns} ${row}`,
        height,
        draw: () => <Line list={list} from={row * columns} columns={columns} width={width} showCreator={page !== 'creator'} />,
      })),
    ]);
  }, [page, lists, columns, width, gap, isDesktop]);
}

function Heading({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text bold accessibilityRole="header" style={styles.heading}>
      {text}
    </Text>
  );
}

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
  const isDesktop = useIsDesktop();
  const { free } = videoGrid(isDesktop);
  const styles = useStyles();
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
        <View key={video._id} style={{ width: width + free.left + free.right }}>
          <Content content={video} index={from + column} playlist={playlist} row={{ navigation, onPress, showCreator }} inGrid={isDesktop} />
        </View>
      ))}
    </View>
  );
}

const useStyles = formStyles((isDesktop) => {
  const { edge, gap, free } = videoGrid(isDesktop);
  return {
    heading: { paddingHorizontal: edge, paddingTop: 20, paddingBottom: 12, fontSize: isDesktop ? 24 : 18 },
    line: { flexDirection: 'row', gap: gap - free.left - free.right, paddingLeft: edge - free.left, paddingBottom: gap },
  };
});
