/**
 * Writes a date in short English form by the device's local calendar and time zone, whatever its
 * language.
 */
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
const ENDINGS: Record<number, string> = { 1: 'st', 2: 'nd', 3: 'rd' };

/**
 * A tens digit of 1 rules out the special endings: 11 to 13 take "th", while 21 gives "21st".
 */
const ordinal = (day: number) => `${day}${(Math.floor(day / 10) !== 1 && ENDINGS[day % 10]) || 'th'}`;

/** "Dec 17th 26". */
export const reviewDate = (date: Date) => `${MONTHS[date.getMonth()]} ${ordinal(date.getDate())} ${String(date.getFullYear()).slice(-2)}`;
