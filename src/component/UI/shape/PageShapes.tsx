/*
 * Draws a placeholder page whose arrangement depends on the window's width. The block of words is
 * built once, then placed before the picture in a row when the window is wide, or after it in a
 * column when it is narrow. Loading wraps either arrangement and announces it.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useMeasures } from '../../../core/form';
import { Loading } from './Loading';
import { Shape } from './Shape';

/** From here on the picture stands beside the words. */
const ROOM_FOR_BOTH = 900;

/** The quiet shapes of a title's own page: its picture, its name, a button and a few lines. */
export function PageShapes() {
  const { edge, right } = useMeasures();
  const isBeside = useWindowDimensions().width >= ROOM_FOR_BOTH;
  // In a row, `beside` lets the words fill the half that the picture leaves.
  const words = (
    <View style={[styles.words, { paddingLeft: edge, paddingRight: right }, isBeside && styles.beside]}>
      <Shape style={styles.title} />
      <Shape style={isBeside ? styles.button : styles.wideButton} />
      <Shape style={styles.line} />
      <Shape style={[styles.line, styles.last]} />
    </View>
  );
  return (
    <Loading style={isBeside ? styles.row : styles.column}>
      {isBeside && words}
      <Shape style={[styles.picture, isBeside && styles.half]} />
      {!isBeside && words}
    </Loading>
  );
}

/**
 * Where styles are combined, the later one wins: `half` narrows `picture` to 50%, and `last`
 * shortens `line` from 90% to 50%.
 */
const styles = StyleSheet.create({
  column: { flex: 1, width: '100%', gap: 20 },
  row: { flex: 1, width: '100%', flexDirection: 'row', alignItems: 'flex-start' },
  picture: { width: '100%', aspectRatio: 16 / 9, borderRadius: 0 },
  half: { width: '50%' },
  words: { gap: 16 },
  beside: { flex: 1, paddingTop: 64 },
  title: { width: '60%', height: 28, borderRadius: 6 },
  button: { width: 240, height: 55 },
  wideButton: { width: '100%', height: 55 },
  line: { width: '90%', height: 14, borderRadius: 6 },
  last: { width: '50%' },
});
