/** "#ababab" with 0.5 as "rgba(171,171,171,0.5)". Throws on anything but a hex colour of 3 or 6 digits. */
export function hexToRgba(hex: string, alpha: number): string {
  if (!/^#([0-9a-f]{3}){1,2}$/i.test(hex)) throw new Error('Bad Hex');
  const digits = hex.length === 4 ? hex.slice(1).replace(/./g, '$&$&') : hex.slice(1);
  const [red, green, blue] = [0, 2, 4].map((start) => parseInt(digits.slice(start, start + 2), 16));
  return `rgba(${red},${green},${blue},${alpha})`;
}
