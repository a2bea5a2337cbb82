/*
 * Draws a person's picture over a tinted ground, or an icon if there is no address or the picture
 * failed to load.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Picture } from '../../platform/picture';

/** A person's picture; a plain figure for somebody without one. */
export function Portrait({ image, style, size = 48 }: { image?: string; style?: StyleProp<ViewStyle>; size?: number }) {
  const { textColor, iconColor } = useColorPalette();
  // Remembers which address failed, not just that one did. When `image` changes, the comparison no
  // longer matches and the new picture gets its try.
  const [failed, setFailed] = useState<string>();
  return (
    <View style={[styles.place, { backgroundColor: `${textColor}1f` }, style]}>
      {image && image !== failed ? (
        <Picture uri={image} fit="cover" onError={() => setFailed(image)} style={StyleSheet.absoluteFill} />
      ) : (
        <Icon iconType="Ionicons" iconName="person" size={size} color={`${iconColor}99`} />
      )}
    </View>
  );
}

/**
 * The picture fills the place absolutely, so the hidden overflow is what cuts it to the rounded
 * corners the caller passes in `style`.
 */
const styles = StyleSheet.create({ place: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
