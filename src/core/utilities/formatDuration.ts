const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Seconds as "59:59" or "01:00:05"; hours never wrap. Nothing, 0 and what is no length give an empty text. */
export function formatDuration(seconds?: number | string | null): string {
  const value = typeof seconds === 'string' ? Number.parseFloat(seconds) : seconds;
  if (!value || !(value > 0 && value < Infinity)) return '';
  const whole = Math.trunc(value);
  const parts = [Math.floor(whole / 60) % 60, whole % 60];
  return (whole < 3600 ? parts : [Math.floor(whole / 3600), ...parts]).map(twoDigits).join(':');
}
