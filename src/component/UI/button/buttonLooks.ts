import { addAlpha, readableOn, SMALL_TEXT_CONTRAST, VISIBLE_CONTRAST } from '../../../base/colours';
import { pickVariant } from '../../../base/pickVariant';
import type { ColorPalette } from '../../../core/context/dataStore';
import { edgeOf } from '../../../core/theme/edgeOf';

interface ButtonLook {
  radius: number;
  /** Keeps its height of 55 whatever height the button asks for. */
  fixedHeight?: boolean;
  /** A flat fill over the gradient, which then shows as a rim. */
  filled?: boolean;
  radialRadius: number;
}

const Button1: ButtonLook = { radius: 11, fixedHeight: true, filled: true, radialRadius: 10 };
const Button3: ButtonLook = { radius: 50, radialRadius: 50 };
const Button4: ButtonLook = { radius: 10, radialRadius: 10 };

/** The look for the theme's `buttonShape`: a rim, a pill, and a rounded box for every other number. */
export const buttonLook = (shape: number | undefined): ButtonLook => pickVariant([Button1, Button3], shape, Button4);

/**
 * Whether a gradient runs through so many colours that no label could be read on it, whatever its own colour: the built-in
 * theme's has black and white side by side. Only its middle counts, where labels stand.
 */
function hidesLabels(gradient: readonly string[], labelColour: string): boolean {
  const ground = gradient.slice(1, -1);
  return [labelColour, '#ffffff', '#000000'].every((colour) =>
    ground.some((under) => readableOn(under, colour, VISIBLE_CONTRAST) !== colour),
  );
}

/** Share of a quiet button's paint: the page's own text colour stands on it. */
const THIN = 0.32;

interface Given {
  gradient: readonly string[];
  palette: ColorPalette;
  look: ButtonLook;
  radial: boolean;
  quiet?: boolean;
}

/** What a button is painted with, and the colour of its label. A gradient on which none could be read gives way to the button colour. */
export function buttonPaint({ gradient, palette, look, radial, quiet }: Given) {
  const { buttonColor, buttonTextColor, iconColor, textColor } = palette;
  const labelColour = quiet ? textColor : buttonTextColor || iconColor || textColor;
  const hasFill = look.filled && !quiet;
  const isPatchy = !radial && !hasFill && hidesLabels(gradient, labelColour);
  const whole = isPatchy ? gradient.map(() => buttonColor) : gradient;
  const colours = whole.map((colour) => (quiet ? addAlpha(colour, THIN) : colour));
  // What lies under the middle of the label.
  const ground = hasFill ? buttonColor : colours[radial ? 0 : 2];
  const color = readableOn(ground, labelColour, isPatchy ? SMALL_TEXT_CONTRAST : VISIBLE_CONTRAST);
  return { colours, hasFill, color, edge: edgeOf(palette, ...whole) };
}
