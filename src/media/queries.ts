import type { InfiniteData } from '@tanstack/react-query';
import { queryClient } from '../core/data/client';
import type { PagesQuery } from '../core/data/usePages';
import type { RecordQuery } from '../core/data/useRecord';
import type { ContentRecord, DonationEntry, EpgChannelRecord, MultiIframeSet } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { storedUser } from '../services/store/session';

const BOOK_PAGE = 100;
const GUIDE_PAGE = 20;

/** A book with all its chapters, as the viewer of this device may read it. */
export const book = (key: string): RecordQuery<ContentRecord> => ({
  key: ['book', key],
  async read() {
    const user = await storedUser();
    return (await new SDKFactory().create('zemblo').getContentDetails(key, user?._id ?? '', 0, BOOK_PAGE))?.content;
  },
  forAll: true,
});

/** What viewers have given for an item, the newest first. */
export const donations = (contentId: string): RecordQuery<DonationEntry[]> => ({
  key: ['donations', contentId],
  async read() {
    const given = await new SDKFactory().create('orders').getUsersDonatedOnVideoById(contentId);
    return Array.isArray(given) ? given.filter((entry) => entry?.orderId).reverse() : [];
  },
});

let channelCount = Infinity;

/** The channels of the programme guide, each with its programmes. */
export const guideChannels: PagesQuery<EpgChannelRecord> = {
  key: ['guide'],
  async readPage(page) {
    if (page && page * GUIDE_PAGE >= channelCount) return [];
    const { data, count } = await new SDKFactory().create('epg').getEpgChannelsVideos(page, GUIDE_PAGE);
    channelCount = count;
    return data;
  },
  size: GUIDE_PAGE,
  fresh: 60000,
};

/** What a channel plays from opens for some hours only. It may stand far from the part of the guide that is seen. */
export async function renewChannel(id: string) {
  const { key, readPage } = guideChannels;
  const pages = queryClient.getQueryData<InfiniteData<readonly EpgChannelRecord[]>>(key)?.pages ?? [];
  const place = pages.findIndex((page) => page.some(({ _id }) => _id === id));
  if (place < 0) return;
  try {
    const renewed = (await readPage(place))?.find(({ _id }) => _id === id);
    queryClient.setQueryData<InfiniteData<readonly EpgChannelRecord[]>>(key, (guide) => {
      const changed = (channel: EpgChannelRecord) => (renewed && channel._id === id ? renewed : channel);
      return guide && { ...guide, pages: guide.pages.map((page) => page.map(changed)) };
    });
  } catch (error) {
    console.error('error while renewing a channel: ', error);
  }
}

/** The first set of pages that the customer lists for the app; only it is shown. */
export const hostedPages: RecordQuery<MultiIframeSet> = {
  key: ['hosted pages'],
  async read() {
    const [set] = await new SDKFactory().create('yox').getAllMultiIframes();
    return set && { ...set, iframes: (set.iframes ?? []).filter(({ status, url }) => status === 1 && url) };
  },
};
