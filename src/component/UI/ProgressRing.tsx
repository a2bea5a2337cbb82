import { StyleSheet, View } from 'react-native';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Drawing } from '../../platform/drawing';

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
  const circle = (looks: string) =>
    `<circle cx="${size / 2}" cy="${size / 2}" r="${radius}" fill="none" stroke="${stroke}" stroke-width="${thickness}" ${looks}/>`;
  const xml = `<svg viewBox="0 0 ${size} ${size}">
    ${circle('stroke-opacity="0.35"')}
    ${circle(`stroke-linecap="round" stroke-dasharray="${length} ${length}" stroke-dashoffset="${length * (1 - value / 100)}"`)}
  </svg>`;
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
        <Drawing xml={xml} width={size} height={size} />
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
