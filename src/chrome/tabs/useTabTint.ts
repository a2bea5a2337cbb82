import { quietOn, readableOn } from '../../base/colours';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';

/** The colour of a tab. The bar has a ground of its own, which the palette may not have been chosen for. */
export function useTabTint(focused: boolean): string {
  const { primaryColor, iconColor, buttonColor } = useColorPalette();
  const ground = useThemeConfig().bottomPanelColor || buttonColor;
  return focused ? readableOn(ground, primaryColor) : quietOn(ground, readableOn(ground, iconColor));
}

/**
 * Whether the chosen tab needs a mark: the bar's ground may have swallowed the colour that it stands out by, and leaves all
 * of them black or white. The badge of one look is mark enough.
 */
export function useNeedsMark(): boolean {
  const { primaryColor, buttonColor } = useColorPalette();
  const { bottomPanelColor, controlBar } = useThemeConfig();
  return controlBar !== 4 && readableOn(bottomPanelColor || buttonColor, primaryColor) !== primaryColor;
}
