const OLDEST = 79;

/**
 * The calendar day of a stored birth date, as "1990-03-01". It is kept as midnight in UTC and read there: a
 * birthday is the same day wherever its owner travels.
 */
export function dayOf(stored: string | undefined): string {
  const date = new Date(stored ?? '');
  return Number.isNaN(date.getTime()) ? '' : date.toISOString().slice(0, 10);
}

export const storedDay = (day: string) => (day ? `${day}T00:00:00.000Z` : '');

/** "1/3/1990", as India writes it. */
export const writtenDay = (day: string) => day && day.split('-').reverse().map(Number).join('/');

const twoDigits = (number: number) => String(number).padStart(2, '0');
export const toDay = (year: number, month: number, date: number) => `${year}-${twoDigits(month)}-${twoDigits(date)}`;

/** The first and the last day that can be chosen: nobody is born tomorrow. */
export function possibleDays(now = new Date()) {
  const at = (year: number) => toDay(year, now.getMonth() + 1, now.getDate());
  return { first: at(now.getFullYear() - OLDEST), last: at(now.getFullYear()) };
}
