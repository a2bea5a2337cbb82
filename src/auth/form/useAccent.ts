import { readableOn } from '../../component/UI/readableOn';
import { useColorPalette } from '../../core/hooks/ThemeHooks';

/** The theme's colour for what stands out in a text. It is made for buttons, and may drown on the ground. */
export function useAccent(): string {
  const { backgroundColor, buttonColor } = useColorPalette();
  return readableOn(backgroundColor, buttonColor);
}
