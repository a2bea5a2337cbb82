import { DataContext } from '../core/context/DataContext';
import type { PagesQuery } from '../core/data/usePages';
import { ContinueWatchingUtility } from '../core/utilities/ContinueWatchingUtility';
import type { ContentRecord, Season } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

export const EPISODES_A_PAGE = 5;

/** The episodes of a season beyond those that it came with, each with the place where the viewer left it. */
export const furtherEpisodes = (seriesId: string, { _id, content = [] }: Season): PagesQuery<ContentRecord> => ({
  key: ['episodes', seriesId, _id],
  async readPage(page) {
    // What was watched a moment ago is part of the answer.
    await ContinueWatchingUtility.settled();
    const userId = DataContext.get().user?._id ?? '';
    return new SDKFactory().create('series').getMoreSeasonEpisodes(seriesId, _id, userId, page, EPISODES_A_PAGE);
  },
  size: EPISODES_A_PAGE,
  start: Math.floor(content.length / EPISODES_A_PAGE),
  known: content,
  waits: true,
  byButton: true,
  fresh: 5000,
  showsPlace: true,
});
