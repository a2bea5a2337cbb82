import { clock } from '../services/base/clock';
import type { NotificationRecord } from '../services/records';

type Dated = Pick<NotificationRecord, 'createdAt'>;

const UNITS = [
  [86400, 'day'],
  [3600, 'hour'],
  [60, 'min'],
] as const;

/** "5 mins ago"; "now" for less than a minute and for what lies ahead. */
export function calculateTimePassed({ createdAt }: Dated): string {
  const seconds = Math.floor((clock.now() - new Date(createdAt).getTime()) / 1000);
  if (Number.isNaN(seconds)) return '';
  const [size, name] = UNITS.find(([unit]) => seconds >= unit) ?? [];
  if (!size) return 'now';
  const count = Math.floor(seconds / size);
  return `${count} ${name}${count === 1 ? '' : 's'} ago`;
}

/** "Mar 5, 2024 | 4:07 PM", in the device's time zone. */
export function formatedDate({ createdAt }: Dated): string {
  const moment = new Date(createdAt);
  if (Number.isNaN(moment.getTime())) return '';
  const date = moment.toLocaleDateString('en-us', { year: 'numeric', month: 'short', day: 'numeric' });
  const time = moment.toLocaleTimeString('en-us', { hour: 'numeric', minute: '2-digit' });
  // Newer systems write a narrow space that some fonts lack.
  return `${date} | ${time}`.replaceAll('\u202f', ' ');
}
