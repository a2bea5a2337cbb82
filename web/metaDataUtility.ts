import type { ConfigurationRecord, ContentRecord, SeoEntry } from '../src/services/records';
import { content } from '../src/services/records/content';
import { contentDetails } from '../src/services/records/playlists';
import type { BackEnd } from './backEnd';

/** What a shared link shows of its page. Every member is empty when it is missing. */
export interface MetaRecord {
  title: string;
  description: string;
  horizontalThumbnail: string;
  keywords?: string;
}

/** Where pictures are made small, ending with "/"; without one they are taken as they are. */
const PICTURE_SERVICE = process.env.VANTOR_PICTURE_SERVICE_URL ?? '';
const SHARED_WIDTH = 500;

/** Routes whose last part is the key of one item. */
const ITEM_ROUTES = ['content', 'watch', 'news', 'music', 'podcast', 'book'];

const SITE_PAGES: Record<string, keyof NonNullable<ConfigurationRecord['seoConfig']>> = {
  'my-list': 'myList',
  packages: 'packages',
  profile: 'updateProfile',
};

const ID_LENGTH = 24;

/** An address inside an address has been through such a service already. */
export function transformThumbnail<Entry extends MetaRecord>(record: Entry, service = PICTURE_SERVICE): Entry {
  const picture = record.horizontalThumbnail;
  if (!service || picture.split('https').length !== 2) return record;
  return { ...record, horizontalThumbnail: `${service}w:${SHARED_WIDTH}/plain/${picture}` };
}

export const generateMeataData = ({ title = '', description = '', keywords = '', imageUrl = '' }: SeoEntry = {}): MetaRecord => ({
  title,
  description,
  keywords,
  horizontalThumbnail: imageUrl,
});

const describe = (item: Partial<ContentRecord> = {}): MetaRecord => ({
  title: item.title ?? '',
  description: item.isNews ? '' : (item.description ?? ''),
  horizontalThumbnail: item.horizontalThumbnail ?? item.thumbnail ?? '',
});

async function findItem(backEnd: BackEnd, appId: string, route: string, id: string): Promise<MetaRecord> {
  const headers = { 'app-id': appId };
  if (route === 'reels') return describe(content(await backEnd.get(`drives/${encodeURIComponent(id)}`, headers)));
  const key = id.length === ID_LENGTH ? `v-${id}-${id}` : id;
  const path = `zemblo/drives/videos/${encodeURIComponent(key)}`;
  const details = contentDetails(await backEnd.post(path, { pageNumber: 0, pageSize: 1 }, headers));
  return describe(details?.content);
}

/** What the address `path` shows: its title of the catalogue, else what the customer says of the page. */
export async function getMetaData(path: string, backEnd: BackEnd, configuration: ConfigurationRecord): Promise<MetaRecord> {
  const [route = '', , id] = path.split('/').filter(Boolean);
  if (id && (ITEM_ROUTES.includes(route) || route === 'reels')) {
    try {
      return transformThumbnail(await findItem(backEnd, configuration._id, route, id));
    } catch (error) {
      console.error(`Nothing is known of this ${route} address:`, error instanceof Error ? error.message : error);
    }
  }
  const { seoConfig = {} } = configuration;
  return transformThumbnail(generateMeataData(seoConfig[SITE_PAGES[route] ?? 'home'] ?? seoConfig.home));
}
