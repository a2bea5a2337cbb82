const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "62:05": minutes never become hours here. */
export const secondsToMS = (seconds: number) => `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(Math.floor(seconds % 60))}`;
