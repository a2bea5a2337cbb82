const numbers = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10) || 0);

/** Whether a version number such as "2.10.1" is higher than another. A missing part counts as 0. */
export function isNewer(version: string, than: string): boolean {
  const [one, other] = [numbers(version), numbers(than)];
  const length = Math.max(one.length, other.length);
  const steps = Array.from({ length }, (_, place) => (one[place] ?? 0) - (other[place] ?? 0));
  return (steps.find((step) => step !== 0) ?? 0) > 0;
}
