import { getUrlTitle } from '../../core/utilities/getUrlTitle';
import type { Shared } from '../../platform/share/contract';

export type ShareKind = 'isVideo' | 'isNews' | 'isAudio' | 'isLiveStream' | 'isBook';
/** The first that is set counts. */
export const SHARE_KINDS: readonly ShareKind[] = ['isVideo', 'isNews', 'isAudio', 'isLiveStream', 'isBook'];

export interface SharedItem {
  /** What the item's address ends with. */
  key?: string;
  title?: string;
  customShareMessage?: string;
}

export interface SharingApp {
  /** The app's address on the web. */
  url: string;
  name: string;
  alias?: Record<string, string | undefined>;
  shareOnlyUrl?: boolean;
}

interface KindRow {
  path: (title: string, key: string) => string;
  /** The words around the item's title and its description. */
  text: (title: string, description: string) => string;
  alias: string;
  /** Said where the customer has no words of their own. */
  description: (name: string) => string;
}

const song = {
  text: (title: string, description: string) => `${title} \n\n ${description}. \r\n\n`,
  alias: 'audioShareDescription',
  description: (name: string) => `Come join me on *${name}* to listen Top Trending Songs`,
};

const film = (title: string, description: string) => `${title}. \n\n ${description} \n`;

const KINDS: Record<ShareKind, KindRow> = {
  isVideo: {
    path: (title, key) => `/content/${title}/${key}`,
    text: film,
    alias: 'videoShareDescription',
    description: (name) => `Enjoy Exclusive *${name}* Originals With Popular Movies, Web-Series & Songs.`,
  },
  isNews: {
    path: (title, key) => `/content/${title}/${key}`,
    text: film,
    alias: 'newsShareDescription',
    description: (name) => `Enjoy Latest Trending News, Viral News Today on *${name}*`,
  },
  isAudio: { ...song, path: (title, key) => `/music/${title}/${key}` },
  isLiveStream: { ...song, path: (title, key) => `/live-stream?title=${title}&id=${key}` },
  isBook: {
    ...song,
    path: (title, key) => `/book/${title}/${key}`,
    alias: 'bookShareDescription',
    description: (name) => `Come join me on *${name}* to read this book`,
  },
};

/** What is handed to the system's share sheet for an item; without a kind, for the app itself. */
export function shareOptionsGenerator(app: SharingApp, kind?: ShareKind, item: SharedItem = {}): Shared {
  const url = app.url.replace(/\/+$/, '');
  if (!kind) {
    const title = `Enjoy Exclusive *${app.name}* Originals With Popular Movies, Web-Series & Songs On :\r\r`;
    return { message: url, url, title };
  }
  const { path, text, alias, description } = KINDS[kind];
  // A title without Latin letters leaves nothing, and the address still needs its part.
  const link = url + path(getUrlTitle(item.title) || '-', item.key ?? '');
  if (app.shareOnlyUrl) return { message: link };
  const words = item.customShareMessage?.trim() ? item.customShareMessage : (app.alias?.[alias] ?? description(app.name));
  return { message: link, url: link, title: text(item.title ?? '', words) };
}
