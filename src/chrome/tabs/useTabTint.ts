import { hexToRgba, readableOn } from '../../base/colours';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';

/** Half of the icon colour; a colour that isn't written in hex stays whole, so that the bar can be drawn. */
const dim = (colour: string) => {
  try {
    return hexToRgba(colour, 0.5);
  } catch {
    return colour;
  }
};

/** The colour of a tab at full strength. The bar has a ground of its own, which the palette may not have been chosen for. */
export function useTabColour(focused: boolean): string {
  const { primaryColor, iconColor, buttonColor } = useColorPalette();
  const ground = useThemeConfig().bottomPanelColor || buttonColor;
  return readableOn(ground, focused ? primaryColor : iconColor);
}

export function useTabTint(focused: boolean): string {
  const colour = useTabColour(focused);
  return focused ? colour : dim(colour);
}
