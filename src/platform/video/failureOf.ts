import type { VideoFailure } from './contract';

/** The system's players tell a failure in words only. */
export function failureOf(message = ''): VideoFailure {
  if (/\b(401|403|410)\b|forbidden|unauthori[sz]ed/i.test(message)) return 'refused';
  if (/\b404\b|not found/i.test(message)) return 'gone';
  return /\b5\d\d\b|network|connect|host|timed? ?out|offline|internet/i.test(message) ? 'unreachable' : 'unplayable';
}

/** What a browser was answered with. */
export const failureOfStatus = (status = 0): VideoFailure =>
  status === 404 ? 'gone' : [401, 403, 410].includes(status) ? 'refused' : 'unreachable';
