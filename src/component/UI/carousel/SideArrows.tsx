import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '../Touchable';

interface Props {
  back: boolean;
  forward: boolean;
  onMove: (direction: -1 | 1) => void;
  /** Side by side at the foot, on the right. */
  together?: boolean;
  /** The left one stands half outside, beside the first slide's words and not on them. */
  outside?: boolean;
}

const ROOM = 44;
const SIDES = [
  {
    direction: -1,
    label: 'Previous',
    place: { left: 4 },
    beside: { right: 28 + ROOM },
    turn: { transform: [{ rotate: '-135deg' }], marginLeft: 5 },
  },
  { direction: 1, label: 'Next', place: { right: 4 }, beside: { right: 20 }, turn: { transform: [{ rotate: '45deg' }], marginRight: 5 } },
] as const;

/** Pages a carousel with the mouse. The keyboard has its arrow keys, so these are no stops of its own. */
export function SideArrows({ back, forward, onMove, together, outside }: Props) {
  return SIDES.filter(({ direction }) => (direction < 0 ? back : forward)).map(({ direction, label, place, beside, turn }) => (
    <View
      key={label}
      style={[styles.side, together ? [styles.foot, beside] : place, outside && direction < 0 && styles.outside]}
      pointerEvents="box-none"
    >
      <Touchable accessibilityLabel={label} tabIndex={-1} onPress={() => onMove(direction)} style={styles.button}>
        <View style={[styles.mark, turn]} />
      </Touchable>
    </View>
  ));
}

const styles = StyleSheet.create({
  side: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', zIndex: 20 },
  outside: { left: -ROOM / 2 },
  foot: { justifyContent: 'flex-end', paddingBottom: 20 },
  button: {
    width: ROOM,
    height: ROOM,
    borderRadius: ROOM / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.7)',
    boxShadow: '0 2px 10px rgba(0,0,0,0.4)',
  } as ViewStyle,
  mark: { width: 12, height: 12, borderTopWidth: 2.5, borderRightWidth: 2.5, borderColor: '#ffffff' },
});
