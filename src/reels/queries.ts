import type { InfiniteData } from '@tanstack/react-query';
import { PlatformUtility } from '../base/PlatformUtility';
import { DataContext } from '../core/context/DataContext';
import { queryClient, tellOtherTabs } from '../core/data/client';
import type { PagesQuery } from '../core/data/usePages';
import type { RecordQuery } from '../core/data/useRecord';
import type { RouteParams } from '../routes/RouteParams';
import { listOf } from '../services/base/reply';
import type { ContentRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { preCache } from './preCache/preCache';
import { inOrder } from './series/episodes';

const drives = () => new SDKFactory().create('drives');

/** A reel without a stream of its own has a page that plays it. */
export const isHosted = ({ isReel, url, webhookResponse }: ContentRecord) => Boolean(isReel && !url && webhookResponse?.playerUrl);

const REELS_A_PAGE = PlatformUtility.isWeb() ? 5 : 10;

const FEEDS = { queryKey: ['reels'] };

/** When each reel was read: a feed is watched for long, and their addresses age in it. */
const readAt = new Map<string, number>();
export const readingTimeOf = ({ _id }: ContentRecord) => readAt.get(_id);

/** Reels without end; one that a link names stands first. */
export const reelsFeed = (firstId = ''): PagesQuery<ContentRecord> => ({
  key: [...FEEDS.queryKey, firstId],
  async readPage(page) {
    const [first, reels] = await Promise.all([
      page === 0 && firstId ? drives().getVideoById(firstId) : undefined,
      drives().getReels(REELS_A_PAGE, page),
    ]);
    preCache.cache(reels);
    for (const { _id } of reels) readAt.set(_id, Date.now());
    // A link typed by hand may name anything.
    return first && (first.url || isHosted(first)) ? [first, ...reels.filter(({ _id }) => _id !== first._id)] : reels;
  },
  // Only an empty page is the end: a broken record leaves a page one short.
  size: 1,
  forAll: true,
});

/** Begins the feed anew behind what shows, and forgets how far the viewer had come. */
export async function refreshFeed(firstId?: string) {
  const { key, readPage } = reelsFeed(firstId);
  const page = await readPage(0);
  queryClient.setQueryData(key, { pages: [page], pageParams: [0] });
}

/** The next visit finds new reels. The screen that is going lets go of its feed in a moment; one that lies under others keeps its own. */
export const forgetFeeds = () =>
  queueMicrotask(() => queryClient.removeQueries({ ...FEEDS, predicate: (feed) => !feed.getObserversCount() }));

/** Somebody sees the reel: it counts, and stands in the viewer's history. Neither may disturb the watching. */
export function recordView(reel: ContentRecord) {
  void new SDKFactory().create('watch-history').addToWatchHistory(reel);
  drives()
    .updateVideo(reel._id, { reelViews: (reel.reelViews ?? 0) + 1 })
    .catch((error) => console.error('A view was not counted:', error));
}

const changeReel = (id: string, change: (reel: ContentRecord) => ContentRecord) =>
  queryClient.setQueriesData<InfiniteData<ContentRecord[]>>(FEEDS, (feed) => {
    const changed = (reel: ContentRecord) => (reel._id === id ? change(reel) : reel);
    return feed && { ...feed, pages: feed.pages.map((page) => page.map(changed)) };
  });

/** The viewer has said something about the reel. */
export const countComment = (id: string) => changeReel(id, (reel) => ({ ...reel, comments: Number(reel.comments ?? 0) + 1 }));

/** What a reel plays from is good for some hours only, and a feed may be left open for longer. */
export async function renewReel(id: string) {
  try {
    const renewed = await drives().getVideoById(id);
    readAt.set(id, Date.now());
    if (renewed) changeReel(id, (reel) => ({ ...reel, url: renewed.url, webhookResponse: renewed.webhookResponse }));
  } catch (error) {
    console.error('error while renewing a reel: ', error);
  }
}

/** The reels that the signed-in user has saved, newest first. */
export const savedReels: RecordQuery<ContentRecord[]> = {
  key: ['saved-reels'],
  async read() {
    if (!DataContext.get().isUserAuthorized) return [];
    const saved = await new SDKFactory().create('watch-later').getSavedReels();
    if (!saved) throw new Error('The saved reels did not come.');
    return saved.content;
  },
  fresh: 60000,
};

/** Whether the back end has it now. Every place that shows saved reels hears of it. */
export async function saveReel(reel: ContentRecord, isSaved: boolean): Promise<boolean> {
  const list = new SDKFactory().create('watch-later');
  try {
    const reply = isSaved ? await list.add(reel) : await list.deleteWatchLater(reel);
    // Nobody is signed in any more.
    if (reply === undefined || reply === null) return false;
  } catch (error) {
    console.error('error saving reel', error);
    return false;
  }
  tellOtherTabs();
  queryClient.setQueryData<ContentRecord[]>(savedReels.key, (before) => {
    const others = before?.filter(({ _id }) => _id !== reel._id);
    return others && isSaved ? [reel, ...others] : others;
  });
  void queryClient.invalidateQueries({ queryKey: savedReels.key });
  return true;
}

export interface ShortSeries {
  series?: ContentRecord;
  episodes: ContentRecord[];
  /** The episode that the viewer asked for, counted from 0. */
  start: number;
}

const SERIES = { queryKey: ['short-series'] };

/** A short series as its card knows it, or as a link names one of its episodes. */
export const shortSeries = ({ id = '', episodeId, shortSeries }: Partial<RouteParams['shorts-reels']>): RecordQuery<ShortSeries> => ({
  key: [...SERIES.queryKey, episodeId || id, shortSeries?._id],
  async read() {
    let named = episodeId || (shortSeries ? undefined : id);
    if (!named) {
      const episodes = inOrder(listOf(await drives().getShortReelById(shortSeries?._id ?? '')));
      return { series: shortSeries, episodes, start: 0 };
    }
    let found = await drives().getEpisodesByEpisodeId(named);
    if (!found?.episodes?.length) {
      // Until its episodes have come, a card's address names the series itself. Only an episode leads to its title.
      const [first] = inOrder(listOf(await drives().getShortReelById(named)));
      if (first) found = await drives().getEpisodesByEpisodeId((named = first._id));
    }
    const episodes = inOrder(listOf(found?.episodes));
    const place = episodes.findIndex(({ _id }) => _id === named);
    const start = place < 0 ? (found?.selectedIndex ?? 0) : place;
    return { series: found?.series ?? shortSeries, episodes, start: episodes[start] ? start : 0 };
  },
  fresh: 300000,
  forAll: true,
});

/** The same for episodes as for reels: all of a series come at once. */
export const renewSeries = () => queryClient.refetchQueries({ ...SERIES, type: 'active' });
