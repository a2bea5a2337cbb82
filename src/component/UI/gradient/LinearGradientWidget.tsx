/*
 * Paints a gradient behind the children. The theme's `bgConfig` picks linear or radial, and the
 * data context supplies the colours. A radial one is painted by the browser as a CSS background,
 * and elsewhere by `RadialGradient` in a layer under the content.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pickVariant } from '../../../base/pickVariant';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { useDataContext } from '../../../core/context/DataContext';
import { useColorPalette, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { RadialGradient } from '../svg/RadialGradient';
import { LinearGradientDirection } from './LinearGradientDirection';
import { radialBackground } from './radialBackground';

/** The ground on which most screens lay their content, in the theme's background colours. */
export function LinearGradientWidget({ children }: { children?: ReactNode }) {
  const { type, direction } = useThemeConfig().bgConfig;
  const { backgroundColor } = useColorPalette();
  // Without a gradient in the data context the plain background colour is given twice, so both
  // ends match and the ground comes out even.
  const colours = useDataContext(({ bgGradient }) => bgGradient) ?? [backgroundColor, backgroundColor];

  if (type !== 'radial') {
    const { start, end } = pickVariant(LinearGradientDirection, direction, LinearGradientDirection[0]);
    return (
      <LinearGradient colors={colours as [string, string]} start={start} end={end} style={styles.fill}>
        {children}
      </LinearGradient>
    );
  }
  if (PlatformUtility.isWeb()) {
    return (
      <View style={[styles.full, radialBackground(colours)]}>
        <View style={StyleSheet.absoluteFill}>{children}</View>
      </View>
    );
  }
  // There is no wrapper here. The gradient layer is out of the layout and comes first, so the
  // children are drawn over it and laid out by the parent.
  return (
    <>
      <View style={StyleSheet.absoluteFill}>
        <RadialGradient colorList={colours} x="50%" y="50%" rx="100%" ry="50%" />
      </View>
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  full: { width: '100%', height: '100%' },
});
