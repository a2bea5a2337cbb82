const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Seconds as "59:59" or "01:00:05"; hours never wrap. Nothing, 0 and what is no length give an empty text. */
export function formatDuration(seconds?: number | string | null): string {
  const whole = Math.trunc(typeof seconds === 'string' ? Number.parseInt(seconds, 10) : (seconds ?? 0));
  if (!seconds || !(whole >= 0 && whole < Infinity)) return '';
  const parts = [Math.floor(whole / 60) % 60, whole % 60];
  return (whole < 3600 ? parts : [Math.floor(whole / 3600), ...parts]).map(twoDigits).join(':');
}
