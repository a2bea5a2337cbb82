import { useMemo } from 'react';
import { View } from 'react-native';
import { Loading } from '../../component/UI/shape/Loading';
import { DataContext } from '../../core/context/DataContext';
import { formStyles, measures, useIsDesktop, useMeasures } from '../../core/form';
import { useColorPalette, useThemeConfig, useTitleColour } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { headingText } from '../../core/text/headingProps';
import { Text } from '../../core/text/Text';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';
import { UNDER_CELL } from '../../rows/card/cardFrames';
import { POSTER, WIDE } from '../../rows/card/cardPicture';
import { Content } from '../../rows/card/Content';
import { usePressGuard } from '../../rows/card/usePressGuard';
import type { LazyRow } from '../../rows/LazyRows';
import { RowOutline } from '../../rows/shapes/RowOutline';
import { useContentWidth } from '../../rows/useSliderWidth';
import type { ContentRecord } from '../../services/records';
import { columnsOf, type PageName } from './columns';

export interface VideoList {
  title: string;
  videos: readonly ContentRecord[];
  /** The list through which a card opens its video. */
  listOf: (video: ContentRecord) => string;
}

/** A heading's line, and the room around it. */
const LINE = { phone: 24, desktop: 32 };
const ABOVE = 20;
const BELOW = 12;

/** What the words under a card take: its name, in a catalogue of creators also its facts, and on a desktop who made it. */
const wordsHeight = (page: PageName, isDesktop: boolean, creatorMode?: boolean) =>
  !creatorMode ? 24 : isDesktop && page !== 'creator' ? 74 : 49;

/** How many cards stand side by side, and how large they are. */
function useVideoGrid(page: PageName) {
  const isDesktop = useIsDesktop();
  const { width: window = 0 } = useDimensionsContext() ?? {};
  const { edge, right, across } = useMeasures();
  const columns = columnsOf(page, window);
  const width = (useContentWidth() - edge - right - across * (columns - 1)) / columns;
  return { columns, width, ratio: isDesktop ? WIDE : POSTER };
}

/** The quiet shapes of one line of cards. */
function LineShape({ page, titled }: { page: PageName; titled?: boolean }) {
  const { edge, right, across } = useMeasures();
  const { columns, width, ratio } = useVideoGrid(page);
  const { textColor } = useColorPalette();
  return (
    <View style={{ paddingRight: right }}>
      <RowOutline untitled={!titled} left={edge} width={width} gap={across} ratio={ratio} count={columns} textColor={textColor} />
    </View>
  );
}

/** The quiet shapes of a list of videos. */
export const VideosShapes = ({ page }: { page: PageName }) => (
  <Loading style={useStyles().shapes}>
    <LineShape page={page} titled />
    <LineShape page={page} />
    <LineShape page={page} />
  </Loading>
);

/**
 * Lists of videos under each other, each as a grid with its title, for a page that builds its rows when they come near.
 * They are made anew only for other lists.
 */
export function useVideoRows(page: PageName, lists: readonly VideoList[]): LazyRow[] {
  const { columns, width, ratio } = useVideoGrid(page);
  const { down } = useMeasures();
  const isDesktop = useIsDesktop();
  const words = wordsHeight(page, isDesktop, useThemeConfig().creatorMode);
  return useMemo(() => {
    const height = width / ratio + words + down;
    const heading = ABOVE + (isDesktop ? LINE.desktop : LINE.phone) + BELOW;
    const shape = <LineShape page={page} />;
    return lists.flatMap((list) => [
      { key: list.title, height: heading, draw: () => <Heading text={list.title} /> },
      ...Array.from({ length: Math.ceil(list.videos.length / columns) }, (_none, row) => ({
        key: `${list.title} ${columns} ${row}`,
        height,
        shape,
        draw: () => <Line list={list} from={row * columns} columns={columns} width={width} showCreator={page !== 'creator'} />,
      })),
    ]);
  }, [page, lists, columns, width, ratio, down, words, isDesktop]);
}

function Heading({ text }: { text: string }) {
  const styles = useStyles();
  return (
    <Text bold accessibilityRole="header" {...headingText(2)} style={[styles.heading, { color: useTitleColour() }]}>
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
  const styles = useStyles();
  const navigation = useAppNavigation();
  const guard = usePressGuard();
  const onPress = (video: ContentRecord) =>
    guard(() => {
      // These lists don't always say what their items are.
      const type = video.seasons?.length ? 'series' : (video.type ?? 'video');
      NavigationUtility.navigate(navigation, { ...video, type }, listOf(video), false, DataContext.get());
    });
  const playlist = { _id: title, name: title, showHorizontal: isDesktop, showName: true, numberOfCardsForApp: 2, content: [] };
  return (
    <View style={styles.line}>
      {videos.slice(from, from + columns).map((video, column) => (
        <View key={video._id} style={{ width }}>
          <Content content={video} index={from + column} playlist={playlist} row={{ navigation, onPress, showCreator }} inGrid />
        </View>
      ))}
    </View>
  );
}

const useStyles = formStyles((isDesktop) => {
  const { edge, across, down } = measures(isDesktop);
  return {
    heading: {
      paddingHorizontal: edge,
      paddingTop: ABOVE,
      paddingBottom: BELOW,
      ...(isDesktop ? { fontSize: 24, lineHeight: LINE.desktop } : { fontSize: 18, lineHeight: LINE.phone }),
    },
    shapes: { gap: down, paddingTop: 16 },
    line: { flexDirection: 'row', gap: across, paddingLeft: edge, paddingBottom: down - UNDER_CELL },
  };
});
