/*
 * Shows how much of an item has been watched, as a thin bar over a paler track of the same colour.
 * `ContentProgress` decides whether there is anything to show and takes the percentage from
 * `watchedPercent`; `Progress` picks a colour that stands out on the theme's ground and draws the
 * bar.
 */
import { StyleSheet, View } from 'react-native';
import { accentOn, readableOn, VISIBLE_CONTRAST } from '../../base/colours';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import type { ContentRecord } from '../../services/records';
import { watchedPercent } from './watchedPercent';

/** A bar, filled to `value` per cent. */
export function Progress({ value }: { value: number }) {
  const { backgroundColor, buttonColor } = useColorPalette();
  // The button colour is kept only if `readableOn` hands it back unchanged at this contrast; any
  // other answer leaves the choice to `accentOn`.
  const isSeen = readableOn(backgroundColor, buttonColor, VISIBLE_CONTRAST) === buttonColor;
  const colour = isSeen ? buttonColor : accentOn(backgroundColor, buttonColor);
  return (
    <View style={styles.track}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: colour, opacity: 0.46 }]} />
      <View style={[styles.filled, { width: `${value}%`, backgroundColor: colour }]} />
    </View>
  );
}

/** How far the viewer came; nothing for what was never begun. */
export function ContentProgress({ content }: { content: ContentRecord }) {
  // Written as a negated `>` so that NaN is turned away too, which `<= 0` would let through. An
  // item that was begun but has no known duration still gets its bar, at 0 per cent.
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

/**
 * `filled` alone gives the track its height of 4, since the paler layer is positioned absolutely
 * and adds none.
 */
const styles = StyleSheet.create({
  box: { marginBottom: 8, marginHorizontal: 1 },
  track: { width: '100%', borderRadius: 20, overflow: 'hidden' },
  filled: { height: 4, borderRadius: 20 },
});
