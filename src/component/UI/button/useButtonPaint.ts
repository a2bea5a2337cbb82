import { addAlpha, readableOn, SMALL_TEXT_CONTRAST, VISIBLE_CONTRAST } from '../../../base/colours';
import { useDataContext } from '../../../core/context/DataContext';
import { useColorPalette, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { buttonLook, hidesLabels } from './buttonLooks';

/** Share of a quiet button's paint: the page's own text colour stands on it. */
const THIN = 0.32;

/** What the theme paints buttons with, and the colour of a label that can be read on it. */
export function useButtonPaint(quiet?: boolean) {
  const { buttonShape, btnConfig } = useThemeConfig();
  const { buttonColor, buttonTextColor, iconColor, textColor } = useColorPalette();
  const paint = useDataContext(({ gradient }) => gradient) ?? [buttonColor, buttonColor];
  const look = buttonLook(buttonShape);
  const radial = btnConfig.type === 'radial';
  const labelColour = quiet ? textColor : buttonTextColor || iconColor || textColor;
  const isPatchy = !radial && hidesLabels(paint, labelColour);
  const needsFill = isPatchy && !quiet;
  const isFilled = look.filled || needsFill;
  const colours = quiet ? paint.map((colour) => addAlpha(isPatchy ? buttonColor : colour, THIN)) : paint;
  // What lies under the middle of the label.
  const ground = isFilled ? buttonColor : colours[radial ? 0 : 2];
  const color = readableOn(ground, labelColour, needsFill ? SMALL_TEXT_CONTRAST : VISIBLE_CONTRAST);
  return { look, radial, colours, needsFill, isFilled, color };
}
