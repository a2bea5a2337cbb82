import { formatDuration } from './formatDuration';

export const TimeUtility = {
  /** "12:34:56", or "34:56" below an hour. A length of nothing is no length: it gives an empty text. */
  getHumanReadableTime: formatDuration,

  /** The same for a position, which may well be "00:00". */
  getHHMMSSString: (seconds: number) => formatDuration(seconds) || '00:00',

  /** Today as a folder: "2025/03/07". */
  getCurrentObliquedDate: () => new Date().toISOString().slice(0, 10).replaceAll('-', '/'),
};
