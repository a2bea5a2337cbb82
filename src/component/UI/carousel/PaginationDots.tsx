/*
 * Draws a centred row of pressable dots from a count and a current index. It keeps no state: a
 * press hands the dot's index to the owner, and the highlight moves when the owner passes that
 * index back.
 */
import { StyleSheet, View } from 'react-native';
import { useColorPalette } from '../../../core/hooks/ThemeHooks';
import { Touchable } from '../Touchable';
import { PauseButton } from './PauseButton';

interface Props {
  count: number;
  /**
   * Counts from 0, while the spoken label counts from 1. With an index outside the range no dot is
   * highlighted.
   */
  index: number;
  onSelect: (index: number) => void;
  /** For slides that move by themselves. */
  pause?: { isPaused: boolean; onPress: () => void };
}

/** One dot a slide; a press goes there. */
export function PaginationDots({ count, index, onSelect, pause }: Props) {
  const { textColor } = useColorPalette();
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_none, dot) => (
        <Touchable
          key={dot}
          accessibilityLabel={`Slide ${dot + 1} of ${count}`}
          accessibilityState={{ selected: dot === index }}
          onPress={() => onSelect(dot)}
          style={styles.room}
        >
          <View style={[styles.dot, { backgroundColor: textColor }, dot !== index && styles.inactive]} />
        </Touchable>
      ))}
      {pause && <PauseButton {...pause} color={textColor} />}
    </View>
  );
}

/**
 * The pressable room is larger than the dot and gives way in width: 20 dots in a 390 wide row get
 * (390 - 32) / 20, about 18 each.
 */
const styles = StyleSheet.create({
  // Many dots move closer together and stay in one row.
  row: { flexDirection: 'row', justifyContent: 'center', maxWidth: '100%', paddingHorizontal: 16 },
  room: { flexShrink: 1, width: 26, height: 32, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5 },
  inactive: { opacity: 0.5, transform: [{ scale: 0.6 }] },
});
