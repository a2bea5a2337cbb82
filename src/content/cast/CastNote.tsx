/*
 * Draws a line about the running cast, taken from the shared cast session, on the page of some
 * item. The page's own item serves for comparison and is passed on to `useDevices`, whose result
 * is what a press calls.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { useCastSession } from './castSession';
import { useDevices } from './useDevices';

interface Props {
  /** What the page is about. */
  content: ContentRecord;
  /** The key of the page. */
  contentId: string;
}

/** Says what a television plays for this phone, and leads to where it is stopped. */
export function CastNote(props: Props) {
  const { playing, device } = useCastSession((session) => session);
  const { textColor } = useColorPalette();
  const open = useDevices(props);
  // Has to come after the hooks, which React needs in the same order on each draw, whether or not
  // something plays.
  if (!playing) return null;
  // Enough by itself on the page of the item that plays; elsewhere the title of the playing item
  // is added.
  const place = `Playing on ${device?.name ?? 'the television'}`;
  return (
    <Touchable onPress={open} style={styles.note}>
      <Icon iconType="MaterialIcons" iconName="cast-connected" size={20} color={textColor} />
      <Text numberOfLines={1} style={styles.text}>
        {playing._id === props.content._id ? place : `${place}: ${playing.title}`}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  note: { minHeight: 44, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 8 },
  text: { flexShrink: 1 },
});
