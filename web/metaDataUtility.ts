import { shorten } from '../src/base/shorten';
import { STREAMING_KEYWORDS } from '../src/base/STREAMING_KEYWORDS';
import { staticPageAt } from '../src/chrome/footer/staticPageAt';
import { ICON_TEXT } from '../src/core/theme/ICON_TEXT';
import { getUrlTitle } from '../src/core/utilities/getUrlTitle';
import { pathPart } from '../src/services/base/pathPart';
import type { ConfigurationRecord, ContentRecord, SeoEntry } from '../src/services/records';
import { content, series } from '../src/services/records/content';
import { contentDetails } from '../src/services/records/playlists';
import { list } from '../src/services/records/readers';
import { Refusal, type BackEnd } from './backEnd';
import { report } from './report';

/** What a shared link shows of its page. Every member is empty when it is missing. */
export interface MetaRecord {
  title: string;
  description: string;
  horizontalThumbnail: string;
  keywords?: string;
  /** The one path that search engines keep of a title, from whatever row it was opened. */
  path?: string;
  /** The back end knows no such title. */
  isMissing?: boolean;
}

/** Where pictures are made small, ending with "/"; without one they are taken as they are. */
const PICTURE_SERVICE = process.env.VANTOR_PICTURE_SERVICE_URL ?? '';
const SHARED_WIDTH = 500;

/** Routes whose last part is the key of one item. */
const ITEM_ROUTES = ['content', 'watch', 'news', 'music', 'podcast', 'book'];
/** These name it by its bare id. */
const REEL_ROUTES = ['reels', 'shorts-reels'];

const SITE_PAGES = new Map<string, keyof NonNullable<ConfigurationRecord['seoConfig']>>(
  Object.entries({
    'my-list': 'myList',
    packages: 'packages',
    profile: 'updateProfile',
  }),
);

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
  keywords: STREAMING_KEYWORDS,
  horizontalThumbnail: item.horizontalThumbnail ?? item.thumbnail ?? '',
});

/** The row of a key is only the way on which a visitor came: the title stands in for it. */
function canonicalPath(route: string, key: string, title: string): string | undefined {
  const [, kind, id, ending = ''] = /^([a-z])-(\w+)-[^-_]+(_ap)?(?:_\w+)?$/.exec(key) ?? [];
  return kind && `/${route === 'watch' ? 'content' : route}/${getUrlTitle(title) || '-'}/${kind}-${id}-${id}${ending}`;
}

async function findItem(backEnd: BackEnd, appId: string, route: string, id: string): Promise<MetaRecord> {
  if (route === 'reels') return describe(content(await backEnd.get(`drives/${pathPart(id)}`, appId)));
  if (route === 'shorts-reels') {
    const [found] = list(series)(await backEnd.post('series/v2/bulk?bulk=true', appId, { seriesIds: [id] })) ?? [];
    return describe(found && { ...found, title: found.seriesName || found.title });
  }
  const key = id.length === ID_LENGTH ? `v-${id}-${id}` : id;
  const path = `zemblo/drives/videos/${pathPart(key)}`;
  const details = contentDetails(await backEnd.post(path, appId, { pageNumber: 0, pageSize: 1 }));
  if (!details?.content) return { ...describe(), isMissing: true };
  return { ...describe(details.content), path: canonicalPath(route, key, details.content.title) };
}

const ENTITIES = new Map(Object.entries({ nbsp: ' ', amp: '&', lt: '<', gt: '>', quot: '"', '#39': "'" }));
const LONGEST_DESCRIPTION = 200;
/** Letters, space and all, in which so many to read are found. Some texts are whole books. */
const BEGINNING = 5000;

/**
 * The beginning of a text, without what makes it HTML. A customer writes what they like: a tag ends where the next one
 * begins, or a text of nothing but "<" would be searched to its end for each of them.
 */
export function summarize(html: string): string {
  const words = html
    .replace(/<(style|script)\b[^<>]*>[^<]*|<[^<>]*>/gi, ' ')
    .trimStart()
    .slice(0, BEGINNING)
    .replace(/&([a-z]+|#39);/g, (entity, name: string) => ENTITIES.get(name) ?? entity);
  return shorten(words.replace(/\s+/g, ' ').trim(), LONGEST_DESCRIPTION);
}

/** One of the customer's own pages, which has one word for its address; nothing when there is none. */
async function findPage(path: string, backEnd: BackEnd, configuration: ConfigurationRecord): Promise<MetaRecord | undefined> {
  const { theme } = configuration;
  const page = staticPageAt(path.replace(/^\/|\/$/g, ''), { ...theme, iconText: { ...ICON_TEXT, ...theme?.iconText } });
  const text = page && page.key in configuration && (await backEnd.pageText(page.key));
  return text ? { title: page.alias || page.title, description: summarize(text), horizontalThumbnail: '' } : undefined;
}

/** What the address `path` shows: its title of the catalogue, else what the customer says of the page. */
export async function getMetaData(path: string, backEnd: BackEnd, configuration: ConfigurationRecord): Promise<MetaRecord> {
  const [route = '', ...parts] = path.split('/').filter(Boolean);
  const id = parts[route === 'shorts-reels' ? 0 : 1];
  if (id && (ITEM_ROUTES.includes(route) || REEL_ROUTES.includes(route))) {
    try {
      return transformThumbnail(await findItem(backEnd, configuration._id, route, id));
    } catch (error) {
      if (error instanceof Refusal && error.status === 404) return { ...describe(), isMissing: true };
      report(`Nothing is known of a ${route} address:`, error);
    }
  }
  const page = await findPage(path, backEnd, configuration);
  if (page) return page;
  const { seoConfig = {} } = configuration;
  return transformThumbnail(generateMeataData(seoConfig[SITE_PAGES.get(route) ?? 'home'] ?? seoConfig.home));
}
