/*
 * One source is chosen for the page's texts and laid out as a fixed list of ten tags. The source
 * is taken whole: a field that the chosen entry lacks is not filled from the next one, except for
 * the title, which falls back to the app's name.
 */
import { STREAMING_KEYWORDS } from '../base/STREAMING_KEYWORDS';
import type { MetaTag } from '../platform/documentHead/contract';
import { RouteNames } from '../routes/RouteNames';
import type { ConfigurationRecord, ContentRecord, SeoEntry } from '../services/records';

type Configuration = Pick<ConfigurationRecord, 'appName' | 'displayAppName' | 'appComId' | 'appUrl' | 'seoConfig'>;

/** Pages whose texts the customer keeps under another word than their route. */
const KEPT_UNDER = new Map(Object.entries({ [RouteNames.MY_LIST]: 'myList', [RouteNames.PROFILE]: 'updateProfile' }));

/**
 * News goes by its summary even where that is missing, and the description is not used in its
 * stead.
 */
const describe = ({ title, description, isNews, newsSummary, horizontalThumbnail, thumbnail }: ContentRecord): SeoEntry => ({
  title,
  description: isNews ? newsSummary : description,
  keywords: STREAMING_KEYWORDS,
  imageUrl: horizontalThumbnail ?? thumbnail,
});

/** What a page says of itself: the customer's own words for it, else those about the title that it shows, else home's. */
export function metaTags(route: string, configuration: Configuration, item?: ContentRecord): MetaTag[] {
  const { appName = '', displayAppName, appComId, appUrl, seoConfig = {} } = configuration;
  // Widened so that any route can be looked up, with undefined for one that has no entry.
  const entries: Record<string, SeoEntry | undefined> = seoConfig;
  // `??` passes over an absent entry but stops at an empty one. 'my-list' is found under `myList`;
  // 'search' without an entry or item takes home's.
  const entry = entries[route] ?? entries[KEPT_UNDER.get(route) ?? ''] ?? (item ? describe(item) : entries.home) ?? {};
  const title = entry.title || appName;
  return [
    { kind: 'name', name: 'google-play-app', content: appComId && `app-id=${appComId}` },
    { kind: 'name', name: 'robots', content: 'index, follow' },
    { kind: 'name', name: 'keywords', content: entry.keywords },
    { kind: 'name', name: 'title', content: title },
    { kind: 'name', name: 'description', content: entry.description },
    { kind: 'property', name: 'og:url', content: appUrl },
    { kind: 'property', name: 'og:title', content: title },
    { kind: 'property', name: 'og:image', content: entry.imageUrl },
    { kind: 'property', name: 'og:description', content: entry.description },
    { kind: 'property', name: 'og:site_name', content: displayAppName || appName },
  ];
}
