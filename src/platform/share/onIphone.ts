import type { Shared } from './contract';

const LINK = /^https?:/i;

/** What an iPhone's sheet is given. A text that is the link would arrive twice, and words in a link's place as a missing file. */
export function onIphone({ message, url = '' }: Shared) {
  if (!LINK.test(url)) return { message };
  return message === url ? { url } : { message, url };
}
