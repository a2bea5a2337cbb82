const channels = (colour: unknown) =>
  /^#([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})$/i
    .exec(String(colour))
    ?.slice(1)
    .map((pair) => Number.parseInt(pair, 16) / 255);

function luminance([red, green, blue]: number[]) {
  const linear = (share: number) => (share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4);
  return 0.2126 * linear(red!) + 0.7152 * linear(green!) + 0.0722 * linear(blue!);
}

const contrast = (one: number, other: number) => (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);

/** Below this, glyphs and large text are guessed rather than read. Small text needs more. */
const LEAST_CONTRAST = 3;
export const SMALL_TEXT_CONTRAST = 4.5;
/** Below this, nothing is seen at all. For places where a customer's own choice of colours otherwise holds. */
export const VISIBLE_CONTRAST = 2;

/**
 * The theme's colour for text on this ground, or black or white where it would drown in it: a palette is
 * chosen for the app's background, and some looks stand on another of its colours.
 */
export function readableOn(ground: unknown, colour: string, leastContrast = LEAST_CONTRAST): string {
  const [groundChannels, colourChannels] = [channels(ground), channels(colour)];
  if (!groundChannels || !colourChannels) return colour;
  const light = luminance(groundChannels);
  if (contrast(light, luminance(colourChannels)) >= leastContrast) return colour;
  return contrast(light, 1) > contrast(light, 0) ? '#ffffff' : '#000000';
}
