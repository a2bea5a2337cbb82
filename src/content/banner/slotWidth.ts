const SHARES = [2.8, 3.8, 4.8, 5.8, 6.8];
const WIDEST = 120;

/** Room for one button of a row: the next one is always half in sight, so that the row asks to be scrolled. */
export const slotWidth = (width: number) => SHARES.map((share) => width / share).find((slot) => slot <= WIDEST) ?? width / 3.7;
