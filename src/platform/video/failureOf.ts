import type { VideoFailure } from './contract';

/** The system's players tell a failure in words only. */
export function failureOf(message = ''): VideoFailure {
  if (/\b(401|403|410)\b|forbidden|unauthori[sz]ed/i.test(message)) return 'refused';
  return /\b(404|5\d\d)\b|network|connect|host|timed? ?out|offline|internet/i.test(message) ? 'unreachable' : 'unplayable';
}
