import { accentOn } from '../../base/colours';
import { useColorPalette } from '../../core/hooks/ThemeHooks';

/** The theme's colour for what stands out in a text: that of its buttons, as far as it can be read. */
export function useAccent(): string {
  const { backgroundColor, buttonColor } = useColorPalette();
  return accentOn(backgroundColor, buttonColor);
}
