import { StyleSheet, View } from 'react-native';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { useIsDesktop, useMeasures, usePlatform } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { iconFonts } from '../../platform/iconFonts';
import { chooseBanner } from './chooseBanner';
import { LAYOUTS } from './layouts';
import { ABOVE, BESIDE, SHAPES, usePhoneStage, useStage } from './stage';

// The page's buttons need them as soon as they are drawn.
for (const family of ['MaterialIcons', 'Ionicons', 'Entypo'] as const) iconFonts.ready(family).catch(() => undefined);

/** The quiet shapes of an item's picture, title and button, each where this theme's page will have it. */
export function BannerShapes() {
  const layout = LAYOUTS[chooseBanner(useThemeConfig(), usePlatform())];
  const isDesktop = useIsDesktop();
  const phone = usePhoneStage(layout);
  const { edge, right } = useMeasures();
  const { height, top, isNarrow, posterWidth } = useStage();
  const hasPoster = layout.picture === 'vertical';
  // A phone stacks in every case. On a desktop a poster stays beside the words even in a narrow
  // window, while a wide picture then moves above them.
  const isBeside = isDesktop && (hasPoster || !isNarrow);
  const words = (
    <View
      style={[
        styles.words,
        { paddingLeft: isBeside && hasPoster ? BESIDE : edge, paddingRight: right, paddingTop: !isBeside ? 16 : hasPoster ? ABOVE : top },
      ]}
    >
      <Shape style={styles.title} />
      <Shape style={isDesktop ? styles.button : styles.wideButton} />
      <Shape style={styles.line} />
      <Shape style={[styles.line, styles.last]} />
    </View>
  );

  if (!isBeside) {
    // The negative margin pulls the words up over the picture's lower end, as MobileBanner does
    // with the same overlap.
    return (
      <Loading style={styles.page}>
        <Shape style={[styles.picture, isDesktop ? styles.wide : { height: phone.height, marginBottom: -phone.overlap }]} />
        {words}
      </Loading>
    );
  }
  return (
    <Loading style={[styles.page, styles.row]}>
      {hasPoster && <Shape style={[styles.poster, { width: posterWidth, marginLeft: edge }]} />}
      {words}
      {!hasPoster && <Shape style={[styles.picture, styles.wide, { height }]} />}
    </Loading>
  );
}

/**
 * The wide shape has a ratio but no size of its own: stacked, its height follows from the full
 * width, and in the row its width follows from the given height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  picture: { borderRadius: 0 },
  wide: { aspectRatio: SHAPES.horizontal },
  poster: { aspectRatio: SHAPES.vertical, marginTop: ABOVE },
  words: { flex: 1, gap: 16 },
  title: { width: '60%', maxWidth: 420, height: 32, borderRadius: 6 },
  button: { width: 250, height: 55 },
  wideButton: { width: '100%', height: 55 },
  line: { width: '90%', maxWidth: 520, height: 14, borderRadius: 6 },
  last: { width: '50%', maxWidth: 320 },
});
