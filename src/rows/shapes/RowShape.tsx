import { View } from 'react-native';
import { RowOutline } from './RowOutline';
import { useRowOutline } from './useRowOutline';

/** As customers' rows most often have it. */
const POSTERS = { numberOfCardsForWeb: 7, numberOfCardsForApp: 3 };
const WIDE_CARDS = { numberOfCardsForWeb: 5, numberOfCardsForApp: 2, showHorizontal: true };

/** The quiet shape of a row that nobody knows yet. It keeps to `height` when it is given. */
export function RowShape({ horizontal, height }: { horizontal?: boolean; height?: number }) {
  const outline = useRowOutline();
  return (
    <View style={{ height, overflow: 'hidden' }}>
      <RowOutline {...outline(horizontal ? WIDE_CARDS : POSTERS)} />
    </View>
  );
}
