import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useColorPalette } from '../../../core/hooks/ThemeHooks';

/** A quiet block where something will stand that is still on its way. */
export function Shape({ style }: { style?: StyleProp<ViewStyle> }) {
  const { textColor } = useColorPalette();
  return <View style={[{ borderRadius: 14, backgroundColor: `${textColor}14` }, style]} />;
}
