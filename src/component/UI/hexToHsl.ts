/** The colour ("#rrggbb", with or without "#") with its own hue and saturation and another lightness, in per cent. */
export function hexToHsl(colour: string, lightness: number): string {
  const digits = /^#?([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})$/i.exec(colour);
  // A short form or a colour's name still draws, in its own lightness.
  if (!digits) return colour;
  const [red, green, blue] = digits.slice(1).map((pair) => Number.parseInt(pair, 16) / 255) as [number, number, number];
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const range = max - min;
  if (!range) return `hsl(0, 0%, ${lightness}%)`;

  const saturation = range / (max + min > 1 ? 2 - max - min : max + min);
  let sixths = (red - green) / range + 4;
  if (red === max) sixths = (green - blue) / range + (green < blue ? 6 : 0);
  else if (green === max) sixths = (blue - red) / range + 2;
  return `hsl(${Math.round(sixths * 60)}, ${Math.round(saturation * 100)}%, ${lightness}%)`;
}
