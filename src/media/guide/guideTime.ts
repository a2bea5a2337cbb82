import type { EpgChannelRecord, EpgProgramme } from '../../services/records';

export type ProgrammeStatus = 'NOW' | 'UPCOMING' | 'ENDED';

const USUAL_ZONE = 'Europe/London';
const DAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];
const formats = new Map<string, Intl.DateTimeFormat>();

/** Making one takes long, and a guide has hundreds of channels in a few zones. */
function formatOf(zone: string): Intl.DateTimeFormat {
  let format = formats.get(zone);
  if (!format) {
    const fields = { year: 'numeric', month: 'numeric', day: 'numeric', hour: 'numeric', minute: 'numeric', second: 'numeric' } as const;
    try {
      format = new Intl.DateTimeFormat('en', { ...fields, hourCycle: 'h23', timeZone: zone });
    } catch {
      format = formatOf(USUAL_ZONE);
    }
    formats.set(zone, format);
  }
  return format;
}

/**
 * The times of a guide are clock times of its channel, marked as if they were UTC. This is the clock on the channel's wall
 * in the same way, so that the two can be compared.
 */
export function clockAt(moment: number, zone: string = USUAL_ZONE): number {
  const parts = Object.fromEntries(
    formatOf(zone)
      .formatToParts(moment)
      .map(({ type, value }) => [type, Number(value)]),
  );
  return Date.UTC(parts.year!, parts.month! - 1, parts.day, parts.hour! % 24, parts.minute, parts.second);
}

/** Whose clock that is, as "New York time"; nothing while it shows the same as the viewer's own. */
export function clockNameAt(moment: number, zone: string = USUAL_ZONE): string | undefined {
  const own = moment - new Date(moment).getTimezoneOffset() * 60000;
  if (Math.abs(clockAt(moment, zone) - own) < 60000) return undefined;
  const known = formatOf(zone) === formatOf(USUAL_ZONE) ? USUAL_ZONE : zone;
  return `${known.split('/').at(-1)!.replaceAll('_', ' ')} time`;
}

const read = (time: string | undefined) => Date.parse(/(Z|[+-]\d\d:?\d\d)$/i.test(time ?? '') ? time! : `${time}Z`);

export function statusOf({ startAt, endAt }: Pick<EpgProgramme, 'startAt' | 'endAt'>, clock: number): ProgrammeStatus | undefined {
  const [start, end] = [read(startAt), read(endAt)];
  if (start <= clock && clock < end) return 'NOW';
  if (clock < start) return 'UPCOMING';
  return clock >= end ? 'ENDED' : undefined;
}

/** Where a channel's row begins: with what is on, else with what comes next. */
export function firstShown({ videos }: Pick<EpgChannelRecord, 'videos'>, clock: number): number {
  const next = videos.findIndex(({ endAt }) => read(endAt) > clock);
  return Math.max(next, 0);
}

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** "07:30 PM". */
export function getFormatedDate(time: string): string {
  const date = new Date(read(time));
  const hour = date.getUTCHours();
  return Number.isNaN(hour) ? '' : `${twoDigits(hour % 12 || 12)}:${twoDigits(date.getUTCMinutes())} ${hour < 12 ? 'AM' : 'PM'}`;
}

export const getFormatedDay = (time: string): string => DAYS[new Date(read(time)).getUTCDay()] ?? '';
