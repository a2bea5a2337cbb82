import { getContentId, type ContentKind } from '../src/core/utilities/contentKey';
import { getUrlTitle } from '../src/core/utilities/getUrlTitle';
import type { ContentRecord } from '../src/services/records';
import { channel } from '../src/services/records/playlists';
import { list } from '../src/services/records/readers';
import type { BackEnd } from './backEnd';
import { escapeHtml } from './escapeHtml';
import { report } from './report';

/** Rows of a channel that are listed. */
const ROWS = 15;

/** Channels that are asked for at the same time. Visitors want to be answered too. */
const AT_ONCE = 4;

/** Rows whose cards are no titles: search engines would be sent to pages that there are not. */
const WITHOUT_TITLES = ['genres', 'trending-creators'];

/** The address that a press on the item's card leads to; nothing for what has no page of its own. */
export function addressOf(item: ContentRecord, playlistId: string): string | undefined {
  if (!item._id || !item.title || item.isGenre || item.link) return undefined;
  const pathTo = (route: string, kind: ContentKind, list = playlistId) =>
    [route, getUrlTitle(item.title) || '-', getContentId(item._id, kind, list)].join('/');
  if (item.isShortReel) return `shorts-reels/${item._id}`;
  if (item.isReel) return `reels/-/${item._id}`;
  if (item.isAudio || item.type === 'album') {
    return pathTo('music', item.type === 'album' ? 'album' : 'audio', `${playlistId}_ap`);
  }
  if (item.type === 'book') return pathTo('book', 'book');
  return pathTo('content', item.type === 'video' ? 'video' : 'series');
}

/**
 * The addresses of everything that the app's channels offer, in the back end's order. A channel that can't be had costs the map no
 * more than its own titles.
 */
export async function getSiteMapUrls(backEnd: BackEnd, appId: string, origin: string): Promise<string[]> {
  const channels = list(channel)(await backEnd.get('channels', appId)) ?? [];
  const full: ReturnType<typeof channel>[] = [];
  const failures: unknown[] = [];
  const waiting = channels.entries();
  const readSome = async () => {
    for (const [place, { _id }] of waiting) {
      const read = () => backEnd.get(`zemblo/channels/${_id}?limit=${ROWS}&delta=0`, appId);
      const found = await read()
        .catch(read)
        .catch((error) => void failures.push(error));
      full[place] = channel(found);
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, readSome));
  if (failures.length) {
    if (failures.length === channels.length) throw failures[0];
    report('The site map lacks a channel:', failures[0]);
  }
  const paths = full
    .flatMap((found) => found?.playlists ?? [])
    .filter(({ type = '' }) => !WITHOUT_TITLES.includes(type))
    .flatMap(({ _id, content = [] }) => content.map((item) => addressOf(item, _id)))
    .filter((path) => path !== undefined);
  return [...new Set(paths)].map((path) => `${origin}/${path}`);
}

export const toSiteMap = (addresses: string[]) =>
  [
    '<?xml version="1.0" encoding="UTF-8"?>',
    '<urlset xmlns="http://www.sitemaps.org/schemas/sitemap/0.9">',
    ...addresses.map((address) => `<url><loc>${escapeHtml(address)}</loc></url>`),
    '</urlset>',
    '',
  ].join('\n');
