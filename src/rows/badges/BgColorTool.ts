/** Black for light grounds, white for dark ones: the colour of a shadow that shows on this ground. */
export function BgColorTool(colour: string): '#000000' | '#ffffff' {
  const digits = colour.replace('#', '').slice(0, 6);
  const parts = [0, 2, 4].map((start) => Number.parseInt(digits.slice(start, start + 2), 16) / 255);
  const lightness = Math.round((Math.max(...parts) + Math.min(...parts)) * 50) / 100;
  return lightness >= 0.5 ? '#000000' : '#ffffff';
}
