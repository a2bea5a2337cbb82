/*
 * Fills the space of the coming results with blank cards. It takes searchColumns and HEIGHT from
 * SearchCards, so a change there moves these shapes and the real cards together.
 */
import { StyleSheet, View } from 'react-native';
import { Loading } from '../component/UI/shape/Loading';
import { Shape } from '../component/UI/shape/Shape';
import { useIsDesktop, useMeasures } from '../core/form';
import { HEIGHT, searchColumns } from './SearchCards';

/** The quiet shapes of what a search will find, where it will stand. */
export function ResultShapes() {
  const isDesktop = useIsDesktop();
  const { edge, right, across, down } = useMeasures();
  // So many fill a window.
  const lines = isDesktop ? 3 : 8;
  // A desktop gets 3 lines of 3 shapes, nine in all; a phone gets 8 lines of one, each HEIGHT
  // high.
  return (
    <Loading style={{ flex: 1, gap: down, paddingLeft: edge, paddingRight: right }}>
      {Array.from({ length: lines }, (_none, line) => (
        <View key={line} style={[styles.line, { gap: across }]}>
          {Array.from({ length: searchColumns(isDesktop) }, (_empty, column) => (
            <Shape key={column} style={[styles.card, isDesktop ? styles.wide : styles.low]} />
          ))}
        </View>
      ))}
    </Loading>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  card: { flex: 1, borderRadius: 8 },
  wide: { aspectRatio: 16 / 9 },
  low: { height: HEIGHT },
});
