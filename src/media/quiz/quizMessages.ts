import { readText } from '../../platform/webView/readText';
import type { UserRecord } from '../../services/records';

interface Player {
  appId: string;
  user: UserRecord | null;
  token: string | null;
  platform: 'android' | 'ios';
}

/** Who plays, as the quiz page wants to hear it. Nothing for somebody without a name or a token. */
export function quizMessage({ appId, user, token, platform }: Player): string | undefined {
  const name = user?.name || user?.mobile || user?.email;
  if (!appId || !user?._id || !name || !token) return undefined;
  const data = { yoxId: appId, userId: user._id, user: String(name), authorization: token, platform };
  return JSON.stringify({ type: 'QUIZ', data });
}

/** What the page wants to share: its own words, or else the app. Nothing for any other message. */
export function sharedText(said: unknown, appUrl: string): string | undefined {
  const message = typeof said === 'string' ? readText(said) : said;
  const { type, payload } = (typeof message === 'object' && message ? message : {}) as { type?: unknown; payload?: unknown };
  if (type !== 'SHARE') return undefined;
  return typeof payload === 'string' && payload ? payload : appUrl;
}
