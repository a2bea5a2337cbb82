import { StyleSheet, View } from 'react-native';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { TABLET_WIDTH, useIsDesktop } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { desktopHero } from '../../rows/hero/desktopHero';
import { rowEdges } from '../../rows/rowEdges';
import { RowShape } from '../../rows/shapes/RowShape';
import { useContentWidth } from '../../rows/useSliderWidth';

/** Quiet shapes where a hero and the rows under it will stand. */
export function RowShapes() {
  const isDesktop = useIsDesktop();
  const { indent, inset, right } = rowEdges(useThemeConfig(), isDesktop);
  const { width = 0, height = 0 } = useDimensionsContext() ?? {};
  const left = indent + inset;
  const pageWidth = useContentWidth() - left - right;
  // A desktop, or a window of at least `TABLET_WIDTH`, gets the height that `desktopHero` works
  // out from the page between its edges. A narrower one gets 55% of the window: 440 for a height
  // of 800. Without dimensions both measures count as 0.
  const hero = { height: isDesktop || width >= TABLET_WIDTH ? desktopHero(pageWidth, height).height : height * 0.55 };
  return (
    <Loading style={[styles.all, { maxHeight: height }]}>
      <View style={{ paddingLeft: left, paddingRight: right }}>
        <Shape style={hero} />
      </View>
      <RowShape />
      <RowShape />
    </Loading>
  );
}

const styles = StyleSheet.create({ all: { gap: 28 } });
