import { memberOf } from '../base/memberOf';
import { capitalize, hyphenToCamelCase } from '../core/utilities/letterCase';
import { RouteNames } from '../routes/RouteNames';
import type { ConfigurationRecord, ThemeConfig } from '../services/records';

interface Context {
  configuration?: Pick<ConfigurationRecord, 'appName' | 'displayAppName' | 'seoConfig'>;
  themeConfig?: Pick<ThemeConfig, 'iconText'>;
}

interface FocusedRoute {
  name: string;
  params?: object;
}

/** Screens that show one thing of the catalogue. Until it is known they are called nothing. */
const TITLED: readonly string[] = [
  RouteNames.CONTENT,
  RouteNames.PLAYER,
  RouteNames.NEWS_LETTER,
  RouteNames.NEWS_LETTER_FULLSCREEN,
  RouteNames.LIVESTREAM,
  RouteNames.LIVESTREAM_FULLSCREEN,
  RouteNames.PODCAST_PLAYER,
  RouteNames.PODCAST,
  RouteNames.BOOK,
  RouteNames.CHAPTER,
  RouteNames.SHORTS_REELS,
  RouteNames.CREATOR,
  RouteNames.CAST,
  RouteNames.MORE_PLAYLIST,
];

/** Screens whose name in an address is no word. */
const NAMES = new Map(Object.entries({ [RouteNames.EPG]: 'Guide', [RouteNames.OTP]: 'Sign In' }));

/** "my-list" as "My List". */
const inWords = (name: string) => name.split('-').map(capitalize).join(' ');

/** Pages that are called otherwise than the key under which their text is kept. */
const PAGE_LABELS = new Map(Object.entries({ contentPolicy: 'privacyPolicy', help: 'contactUs' }));

const getAppName = ({ configuration }: Context) => configuration?.displayAppName || configuration?.appName || '';

function labelOf(route: FocusedRoute, options: { title?: string }, { themeConfig }: Context) {
  if (options.title || TITLED.includes(route.name)) return options.title;
  if (route.name === RouteNames.THIRD_PARTY) return themeConfig?.iconText?.ThirdPartyIframe || 'Third Party';
  if (route.name !== RouteNames.PAGES) return NAMES.get(route.name) ?? inWords(route.name);
  const key = hyphenToCamelCase(String((route.params as { key?: string } | undefined)?.key ?? ''));
  return memberOf(themeConfig?.iconText, PAGE_LABELS.get(key) ?? key);
}

/** What a screen is called where it shows no title of its own. */
export function screenLabel(options: { title?: string }, route: FocusedRoute, context: Context): string | undefined {
  if (route.name === RouteNames.HOME) return getAppName(context);
  // Until its name is known it is called nothing: its address has kept the Latin letters alone.
  return route.name === RouteNames.CHANNEL ? options.title : labelOf(route, options, context);
}

/** The browser tab's title for the focused route. */
export function formatDocumentTitle(options: { title?: string } | undefined, route: FocusedRoute | undefined, context: Context): string {
  const appName = getAppName(context);
  if (route?.name === RouteNames.HOME) {
    return [appName, context.configuration?.seoConfig?.home?.title].filter(Boolean).join(' - ');
  }
  const label = route && labelOf(route, options ?? {}, context);
  // A page of somebody else's bears its own name alone.
  return [label, route?.name !== RouteNames.THIRD_PARTY && appName].filter(Boolean).join(' - ');
}
