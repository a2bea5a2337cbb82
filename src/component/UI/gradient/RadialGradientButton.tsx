/*
 * Draws a full-width button face, 55 high, with a radial gradient under its children. In a browser
 * one view carries both gradient and corners; elsewhere `RadialGradient` draws them and a row on
 * top centres the children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { RadialGradient } from '../svg/RadialGradient';
import { radialBackground } from './radialBackground';

interface Props {
  colorList: string[];
  radius: number;
  children: ReactNode;
}

/** The face of a button that is painted from its middle outwards. */
export function RadialGradientButton({ colorList, radius, children }: Props) {
  if (PlatformUtility.isWeb()) {
    return <View style={[styles.box, radialBackground(colorList), { borderRadius: radius }]}>{children}</View>;
  }
  return (
    <View style={styles.box}>
      <RadialGradient
        colorList={colorList}
        x="50%"
        y="50%"
        rx="50%"
        ry="200%"
        stops={['0%', '50%', '80%', '100%']}
        height="55"
        // A rectangle has no rounder corner than half its height.
        radius={Math.min(radius, 25)}
      />
      <View style={styles.row}>{children}</View>
    </View>
  );
}

/**
 * The height of 55 is repeated as the `height` given to `RadialGradient`. Change both together, or
 * the painted face no longer matches the box.
 */
const styles = StyleSheet.create({
  box: { width: '100%', height: 55 },
  row: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
