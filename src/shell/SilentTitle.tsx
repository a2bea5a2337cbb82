import { StyleSheet } from 'react-native';
import { useDataContext } from '../core/context/DataContext';
import { Text } from '../core/text/Text';
import { RouteNames } from '../routes/RouteNames';
import { screenLabel } from './formatDocumentTitle';

/** Screens that show no title: their content has the place, or a tab says where one is. */
const UNTITLED = new Set<string>([
  RouteNames.HOME,
  RouteNames.CHANNEL,
  RouteNames.SEARCH,
  RouteNames.MORE,
  RouteNames.REELS,
  RouteNames.SHORTS_REELS,
  RouteNames.PLAYER,
  RouteNames.NEWS_LETTER,
  RouteNames.NEWS_LETTER_FULLSCREEN,
  RouteNames.LIVESTREAM_FULLSCREEN,
  RouteNames.CHAPTER,
  RouteNames.THIRD_PARTY,
  RouteNames.SINGLE_IFRAME,
  RouteNames.Quiz,
  RouteNames.LEADERBOARD,
]);

interface Props {
  route: { name: string; params?: object };
  /** What the screen says of itself. */
  title?: string;
}

/** The title of a screen that shows none, for those who hear it. */
export function SilentTitle({ route, title }: Props) {
  const words = useDataContext((context) => (UNTITLED.has(route.name) ? screenLabel({ title }, route, context) : undefined));
  if (!words) return null;
  return (
    <Text isScreenTitle style={styles.unseen}>
      {words}
    </Text>
  );
}

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' } });
