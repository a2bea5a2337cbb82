import { StyleSheet, View } from 'react-native';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import type { ContentRecord } from '../../services/records';
import { watchedPercent } from './watchedPercent';

/** A bar, filled to `value` per cent. */
export function Progress({ value }: { value: number }) {
  const { buttonColor } = useColorPalette();
  return (
    <View style={[styles.track, { backgroundColor: `${buttonColor}75` }]}>
      <View style={[styles.filled, { width: `${value}%`, backgroundColor: buttonColor }]} />
    </View>
  );
}

/** How far the viewer came; nothing for what was never begun. */
export function ContentProgress({ content }: { content: ContentRecord }) {
  if (!((content.currentTime ?? 0) > 0)) return null;
  const percent = watchedPercent(content);
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={`${content.title || content.name} - last watched progress`}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={styles.box}
    >
      <Progress value={percent} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 8, marginHorizontal: 1 },
  track: { width: '100%', borderRadius: 20, overflow: 'hidden' },
  filled: { height: 4, borderRadius: 20 },
});
