/*
 * Draws a placeholder grid of `LINES` rows inside `Loading`. The number of columns follows the
 * cards' orientation and whether the window is a desktop one, and the edges and gaps come from the
 * shared measures, so a change of form lays the grid out again.
 */
import { StyleSheet, View } from 'react-native';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { useIsDesktop, useMeasures } from '../../core/form';
import { POSTER, WIDE } from '../card/cardPicture';
import { gridColumns } from '../gridColumns';

/** So many fill a window. */
const LINES = 4;

/** The quiet shapes of a list of cards, where it will stand. */
export function GridShapes({ horizontal = false }: { horizontal?: boolean }) {
  const columns = gridColumns(horizontal, useIsDesktop());
  const { edge, right, across, down } = useMeasures();
  // Gives the indexes to map over: 3 becomes `[0, 1, 2]`. They can serve as keys because the
  // shapes are alike and never reorder.
  const numbers = (length: number) => Array.from({ length }, (_none, index) => index);
  return (
    <Loading style={{ flex: 1, gap: down, paddingLeft: edge, paddingRight: right }}>
      {numbers(LINES).map((line) => (
        <View key={line} style={[styles.line, { gap: across }]}>
          {numbers(columns).map((column) => (
            <Shape key={column} style={[styles.cell, { aspectRatio: horizontal ? WIDE : POSTER }]} />
          ))}
        </View>
      ))}
    </Loading>
  );
}

/**
 * Cells share a line's width equally, and the aspect ratio then gives their height.
 */
const styles = StyleSheet.create({ line: { flexDirection: 'row' }, cell: { flex: 1 } });
