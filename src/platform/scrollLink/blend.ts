/** The value that belongs to the place `at`, between the values of the two nearest places. */
export function blend(places: readonly number[], values: readonly number[], at: number): number {
  const next = places.findIndex((place) => place > at);
  if (next === 0) return values[0]!;
  if (next < 0) return values.at(-1)!;
  const [from, to] = [places[next - 1]!, places[next]!];
  return values[next - 1]! + ((at - from) / (to - from)) * (values[next]! - values[next - 1]!);
}
