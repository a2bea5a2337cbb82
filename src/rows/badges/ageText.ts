import { clock } from '../../services/base/clock';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const UNITS: [sign: string, length: number][] = [
  ['y', 365.25 * DAY],
  ['mo', 30.44 * DAY],
  ['w', 7 * DAY],
  ['d', DAY],
  ['h', HOUR],
  ['m', MINUTE],
];

/** How long ago that was, in its largest unit: "3mo", "45s". What is still to come is "0s" old. */
export function ageText(time: string | number | undefined): string {
  const age = clock.now() - new Date(time ?? Number.NaN).getTime();
  if (Number.isNaN(age)) return '';
  const [sign, length] = UNITS.find(([, unit]) => age >= unit) ?? ['s', SECOND];
  return `${Math.max(0, Math.floor(age / length))}${sign}`;
}
