/*
 * Draws a bordered circle with a gradient from its centre outwards and lays its children on top.
 * In a browser the gradient is a background style of the circle itself; elsewhere a drawn picture
 * lies behind the children. Both take the same three colours.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { radialBackground } from '../../component/UI/gradient/radialBackground';
import { RadialGradient as Painted } from '../../component/UI/svg/RadialGradient';
import { useDataContext } from '../../core/context/DataContext';
import { useColorPalette } from '../../core/hooks/ThemeHooks';

/** The round badge that the focused tab's name stands on. */
export default function RadialGradient({ children }: { children: ReactNode }) {
  const { iconColor, backgroundColor } = useColorPalette();
  // With no gradient both names fall back to the background colour, and with a single colour both
  // take that one.
  const [outer = backgroundColor, inner = outer] = useDataContext(({ bgGradient }) => bgGradient) ?? [];
  // From the centre outwards, one colour for each of the three stops below: the outer one holds
  // from 80 % to the rim.
  const colours = [inner, outer, outer];
  const isWeb = PlatformUtility.isWeb();
  return (
    <View style={[styles.badge, { borderColor: iconColor }, isWeb && radialBackground(colours)]}>
      {!isWeb && (
        <View style={styles.paint}>
          <Painted colorList={colours} x="50%" y="50%" rx="45%" ry="45%" stops={['0%', '80%', '100%']} />
        </View>
      )}
      {children}
    </View>
  );
}

/**
 * The picture is larger than the badge: `top` and `left` put its corner at the middle, the margins
 * of -40 draw it back by half its size, and the badge's `overflow` cuts off the rest.
 */
const PAINTED = 80;
const styles = StyleSheet.create({
  badge: {
    width: PlatformUtility.isWeb() ? 50 : 48,
    height: 48,
    marginBottom: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 50,
    overflow: 'hidden',
  },
  paint: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: PAINTED,
    height: PAINTED,
    marginTop: -PAINTED / 2,
    marginLeft: -PAINTED / 2,
  },
});
