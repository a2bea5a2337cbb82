/** The look that the theme picks by number. A number without an entry, or none, takes the fallback. */
export const pickVariant = <Look>(list: readonly Look[], number: number | undefined, fallback: Look): Look =>
  list[number ?? -1] ?? fallback;
