import { getUrlTitle } from '../../core/utilities/getUrlTitle';
import type { ContentRecord, ReelActions } from '../../services/records';

type Action = keyof ReelActions;

/** From the top down. */
const ACTIONS: readonly Action[] = ['views', 'likes', 'save', 'comments', 'share', 'donation'];

/** What can be done about a reel: all that neither the customer nor its maker has switched off; saving only where the customer wants it. */
export const reelActions = (app: ReelActions | undefined, { reelConfig, donation }: Pick<ContentRecord, 'reelConfig' | 'donation'>) =>
  ACTIONS.filter((action) => {
    if (action === 'save' && !app?.save) return false;
    if (action === 'donation' && !donation?.length) return false;
    return app?.[action] !== false && reelConfig?.[action] !== false;
  });

interface SharingApp {
  /** Its address on the web. */
  url: string;
  name: string;
  /** The customer's own words. */
  words?: string;
}

/** What is sent to a friend; whoever follows the link sees this reel first. */
export function reelMessage({ url, name, words }: SharingApp, { _id, title }: Pick<ContentRecord, '_id' | 'title'>): string {
  // A title without Latin letters leaves nothing, and the address still needs its part.
  const link = `${url.replace(/\/+$/, '')}/reels/${getUrlTitle(title) || '-'}/${_id}`;
  return `${title ?? ''}. \r\n\n${link} \r\n\n\n ${words ?? `Enjoy Latest, Trending & Viral Short Videos on *${name}*`}`;
}
