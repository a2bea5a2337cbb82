import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useIsDesktop } from '../../core/form';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { POSTER } from '../../rows/card/cardPicture';
import { cardWidth } from '../../rows/rowGeometry';
import { useSliderWidth } from '../../rows/useSliderWidth';

/** Quiet shapes where a hero and the rows under it will stand. */
export function RowShapes() {
  const isDesktop = useIsDesktop();
  const { textColor } = useColorPalette();
  const theme = useThemeConfig();
  const { height = 0 } = useDimensionsContext() ?? {};
  const sliderWidth = useSliderWidth();
  const numberOfCards = isDesktop ? 7 : 3;
  const width = cardWidth({ sliderWidth, numberOfCards, isWeb: PlatformUtility.isWeb() }, theme) - 11;
  const backgroundColor = `${textColor}14`;
  const hero = { height: isDesktop ? Math.min(height * 0.45, 420) : height * 0.55 };
  return (
    <View accessibilityRole="progressbar" accessibilityLabel="Loading" style={[styles.all, { maxHeight: height }]}>
      <View style={[styles.shape, hero, { backgroundColor }]} />
      {['first', 'second'].map((row) => (
        <View key={row} style={styles.row}>
          <View style={[styles.shape, styles.title, { backgroundColor }]} />
          <View style={styles.cards}>
            {Array.from({ length: numberOfCards + 1 }, (_none, index) => (
              <View key={index} style={[styles.shape, { width, height: width / POSTER, backgroundColor }]} />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  all: { paddingHorizontal: 8, gap: 28, overflow: 'hidden' },
  shape: { borderRadius: 14 },
  row: { gap: 14 },
  title: { width: 160, height: 18, borderRadius: 6 },
  cards: { flexDirection: 'row', gap: 11 },
});
