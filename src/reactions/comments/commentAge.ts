/*
 * Turns a timestamp into a rough age, using the largest unit that fits and rounding down.
 */
import { clock } from '../../services/base/clock';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/**
 * Largest first, since find stops at the first that fits: 364 days fall short of a year and give
 * 12 months.
 */
const UNITS = [
  [365 * DAY, 'year'],
  [30 * DAY, 'month'],
  [DAY, 'day'],
  [HOUR, 'hour'],
  [MINUTE, 'minute'],
] as const;

/** "a minute ago", "5 days ago"; nothing for what is no date. */
export function commentAge(createdAt: string | undefined): string {
  const seconds = (clock.now() - new Date(createdAt ?? '').getTime()) / 1000;
  if (Number.isNaN(seconds)) return '';
  const [size, name] = UNITS.find(([unit]) => seconds >= unit) ?? [];
  if (!size) return 'a few seconds ago';
  const count = Math.floor(seconds / size);
  return count === 1 ? `${name === 'hour' ? 'an' : 'a'} ${name} ago` : `${count} ${name}s ago`;
}
