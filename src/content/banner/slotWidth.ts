const SHARES = [2.8, 3.8, 4.8, 5.8, 6.8];
const WIDEST = 120;

/** With less, titles touch each other. */
const NARROWEST = 72;

/**
 * Room for one button of a row. Those that fit share the whole line; of more, the next one is always half in sight, so that
 * the row asks to be scrolled.
 */
export const slotWidth = (width: number, count: number) =>
  width / count >= NARROWEST ? width / count : (SHARES.map((share) => width / share).find((slot) => slot <= WIDEST) ?? width / 3.7);
