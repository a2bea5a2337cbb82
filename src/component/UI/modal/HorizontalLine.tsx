/*
 * Draws a thin line across its parent, in the theme's own text colour.
 */
import { View } from 'react-native';
import { useColorPalette } from '../../../core/hooks/ThemeHooks';

export function HorizontalLine() {
  const { textColor } = useColorPalette();
  return <View style={{ width: '100%', height: 2, backgroundColor: textColor }} />;
}
