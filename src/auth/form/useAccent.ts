import { hexToHsl, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { useColorPalette } from '../../core/hooks/ThemeHooks';

/** The theme's colour for what stands out in a text. It is made for buttons: where it would drown, a tint of it. */
export function useAccent(): string {
  const { backgroundColor, buttonColor } = useColorPalette();
  const readable = readableOn(backgroundColor, buttonColor, SMALL_TEXT_CONTRAST);
  if (readable === buttonColor) return buttonColor;
  return hexToHsl(buttonColor, readable === '#ffffff' ? 65 : 32);
}
