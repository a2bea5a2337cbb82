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

/** The first set of pages that the customer lists for the app; only it is shown. */
export const hostedPages: RecordQuery<MultiIframeSet> = {
  key: ['hosted pages'],
  async read() {
    const [set] = await new SDKFactory().create('yox').getAllMultiIframes();
    return set && { ...set, iframes: (set.iframes ?? []).filter(({ status, url }) => status === 1 && url) };
  },
};
