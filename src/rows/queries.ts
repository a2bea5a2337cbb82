import { DataContext } from '../core/context/DataContext';
import type { PagesQuery } from '../core/data/usePages';
import type { ContentRecord, PlaylistRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

const PAGE_SIZE = 25;

/** What else there is under the name of a list that the back end doesn't keep: one answer holds it all. */
const searchedItems = ({ name, content }: PlaylistRecord): PagesQuery<ContentRecord> => ({
  key: ['searched items', name],
  readPage: async () => (await import('../services/SearchService')).SearchService.getVideosAudiosNewsSeries(name),
  size: Infinity,
  known: content,
  waits: true,
});

/** Pages count from 1. */
const laterPages = ({ _id, content }: PlaylistRecord): PagesQuery<ContentRecord> => ({
  key: ['further items', _id],
  async readPage(page) {
    const { configuration, user } = DataContext.get();
    const key = `v-${configuration?._id}-${_id}`;
    const details = await new SDKFactory().create('zemblo').getContentDetails(key, user?._id, page, PAGE_SIZE);
    if (!details) throw new Error(`No page ${page} of ${_id}.`);
    // An answer without a list is the end of it.
    return details.recommendations?.playlist?.content ?? [];
  },
  size: PAGE_SIZE,
  start: 1,
  known: content,
  waits: true,
});

/** A list that came whole. */
const noMore = ({ content }: PlaylistRecord): PagesQuery<ContentRecord> => ({
  key: ['no more items'],
  readPage: async () => [],
  size: Infinity,
  known: content,
});

/** What follows the items that a playlist came with. */
export function furtherItems(playlist: PlaylistRecord, isWhole = false) {
  if (isWhole) return noMore(playlist);
  return playlist._id ? laterPages(playlist) : searchedItems(playlist);
}
