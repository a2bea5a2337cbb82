const twoDigits = (value: number) => String(value).padStart(2, '0');

function clock(seconds: number) {
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60];
  return [...(hours ? [hours] : []), minutes, Math.floor(seconds % 60)].map(twoDigits).join(':');
}

export const TimeUtility = {
  /** "12:34:56", or "34:56" below an hour. A length of nothing is no length: it gives an empty text. */
  getHumanReadableTime: (seconds?: number | string | null) =>
    Number(seconds) ? clock(Number.parseInt(String(seconds), 10)) : '',

  /** The same for a position, which may well be "00:00". */
  getHHMMSSString: (seconds: number) => clock(seconds),

  /** Today as a folder: "2025/03/07". */
  getCurrentObliquedDate: () => new Date().toISOString().slice(0, 10).replaceAll('-', '/'),
};
