import { DataContext } from '../core/context/DataContext';
import type { PagesQuery } from '../core/data/usePages';
import type { ContentRecord, PlaylistRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

const PAGE_SIZE = 25;

/** What follows the items that a playlist came with. Pages count from 1. */
export const furtherItems = ({ _id, content }: PlaylistRecord): PagesQuery<ContentRecord> => ({
  key: ['further items', _id],
  async readPage(page) {
    const { configuration, user } = DataContext.get();
    const key = `v-${configuration?._id}-${_id}`;
    const details = await new SDKFactory().create('zemblo').getContentDetails(key, user?._id, page, PAGE_SIZE);
    if (!details) throw new Error(`No page ${page} of ${_id}.`);
    return details.recommendations?.playlist?.content;
  },
  size: PAGE_SIZE,
  start: 1,
  known: content,
  waits: true,
});
