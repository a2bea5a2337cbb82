import { StyleSheet, View } from 'react-native';
import { Circle, Svg } from 'react-native-svg';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

interface Props {
  /** Whole per cent. */
  value: number;
  size?: number;
  thickness?: number;
  /** Of the figure and the ring, for grounds that are not the page's own. */
  color?: string;
  /** Writes the figure into the ring. */
  showValue?: boolean;
}

/** How far something has come, as a ring that closes. */
export function ProgressRing({ value, size = 110, thickness = 10, color, showValue = true }: Props) {
  const { buttonColor } = useColorPalette();
  const stroke = color ?? buttonColor;
  const radius = (size - thickness) / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', stroke, strokeWidth: thickness };
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="Progress"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={value}
      style={[styles.ring, { width: size, height: size }]}
    >
      <View style={styles.turned}>
        <Svg width={size} height={size}>
          <Circle {...circle} strokeOpacity={0.35} />
          <Circle {...circle} strokeLinecap="round" strokeDasharray={[length, length]} strokeDashoffset={length * (1 - value / 100)} />
        </Svg>
      </View>
      {showValue && <Text bold style={[styles.value, { fontSize: size * 0.22 }, color ? { color } : undefined]}>{`${value}%`}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  // It begins at the top.
  turned: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  value: { fontVariant: ['tabular-nums'] },
});
