/** The colour ("#rrggbb") with an opacity of 0 to 1 behind it. A missing or zero opacity counts as 1. */
export function addAlpha(colour: string, opacity?: number): string {
  const share = Math.min(Math.max(opacity || 1, 0), 1);
  return colour + Math.round(share * 255).toString(16).toUpperCase().padStart(2, '0');
}
