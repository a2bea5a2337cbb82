import { quietOn, readableOn } from '../../base/colours';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';

/** The colour of a tab. The bar has a ground of its own, which the palette may not have been chosen for. */
export function useTabTint(focused: boolean): string {
  const { primaryColor, iconColor, buttonColor } = useColorPalette();
  const ground = useThemeConfig().bottomPanelColor || buttonColor;
  return focused ? readableOn(ground, primaryColor) : quietOn(ground, readableOn(ground, iconColor));
}
