import type { ContentRecord } from '../services/records';
import type { TabName } from './searchTabs';

export interface Place {
  tab: TabName;
  /** What was searched for; empty for the list that shows before a search. */
  text: string;
  /** Whose films these are. */
  castId?: string;
}

/**
 * The list in which a result stands, as a playlist id, and the text that belongs to it: the content page asks for the
 * other results by both.
 */
export function listOfResult(item: ContentRecord, { tab, text, castId }: Place, videoAppId = ''): { list: string; text?: string } {
  if (!text) return { list: `${videoAppId}_rp` };
  switch (tab) {
    case 'news':
      return { list: `${item._id}_sp` };
    case 'books':
      return { list: item._id };
    case 'audios':
      return { list: `${item._id}_asp`, text };
    case 'series':
      return { list: `${item._id}_ssp`, text };
    case 'casts':
      return item.isAudio && item.title ? { list: `${item._id}_asp`, text: item.title } : { list: `${castId}_cp` };
    default:
      return { list: `${item._id}_vsp`, text };
  }
}
