import { useDataContext } from '../../../core/context/DataContext';
import { useColorPalette, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { buttonLook, buttonPaint } from './buttonLooks';

/** What the theme paints buttons with, and the colour of a label that can be read on it. */
export function useButtonPaint(quiet?: boolean) {
  const { buttonShape, btnConfig } = useThemeConfig();
  const palette = useColorPalette();
  const gradient = useDataContext((data) => data.gradient) ?? [palette.buttonColor, palette.buttonColor];
  const look = buttonLook(buttonShape);
  const radial = btnConfig.type === 'radial';
  return { look, radial, ...buttonPaint({ gradient, palette, look, radial, quiet }) };
}
