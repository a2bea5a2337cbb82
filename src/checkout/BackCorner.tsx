/*
 * Draws a round back button that floats over the top left corner and leaves the way back to its
 * caller.
 */
import { StyleSheet } from 'react-native';
import { readableOn } from '../base/colours';
import { Icon } from '../component/UI/icon/Icon';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette } from '../core/hooks/ThemeHooks';

/** The way back over the corner of a purchase screen. */
export function BackCorner({ onPress }: { onPress: () => void }) {
  const { textColor, iconColor } = useColorPalette();
  // `90` is appended as the alpha of a hex colour: `#ffffff` becomes `#ffffff90`, 144 of 255. That
  // needs `textColor` in six-digit hex.
  return (
    <Touchable small accessibilityLabel="Back" onPress={onPress} style={[styles.button, { backgroundColor: `${textColor}90` }]}>
      <Icon iconType="Ionicons" iconName="arrow-back" size={28} color={readableOn(textColor, iconColor)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 12,
    left: 12,
    zIndex: 10,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
