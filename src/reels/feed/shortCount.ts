const UNITS = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

const MOST = 999e9;

/** "812K", "1.2M": as much of a number as fits under an icon, whatever a record says. Never more than there are. */
export function shortCount(given: number): string {
  const count = Math.min(Math.max(given, 0), MOST);
  const [size, letter] = UNITS.find(([unit]) => count >= unit) ?? [1, ''];
  const value = count / size;
  return `${value < 10 && letter ? Math.floor(value * 10) / 10 : Math.floor(value)}${letter}`;
}
