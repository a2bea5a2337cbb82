import type { ConfigurationRecord } from '../src/services/records';
import { escapeHtml } from './escapeHtml';
import type { MetaRecord } from './metaDataUtility';
import { settings } from './settings';
import { getSplashScreen, isColour, logoOf } from './splashScreen';

/** JSON that can stand inside a script element: nothing in it can end the element. */
const scriptJson = (value: unknown) =>
  JSON.stringify(value)
    .replace(/</g, '\\u003c')
    .replace(/\u2028/g, '\\u2028')
    .replace(/\u2029/g, '\\u2029');

/** What a shared link shows. A tag that would be empty is left out. */
const metaTags = ({ title, description, keywords, horizontalThumbnail }: MetaRecord) =>
  [
    ['name', 'description', description],
    ['name', 'keywords', keywords],
    ['property', 'og:title', title],
    ['property', 'og:description', description],
    ['property', 'og:image', horizontalThumbnail],
  ].flatMap(([kind, name, content]) => (content ? [`<meta ${kind}="${name}" content="${escapeHtml(content)}">`] : []));

/** As the app itself will write it: the name first, except on a page that has a title of its own. */
function titleOf(name: string, meta: MetaRecord | undefined, configuration: ConfigurationRecord) {
  const isOwn = meta?.title !== configuration.seoConfig?.home?.title;
  return (isOwn ? [meta?.title, name] : [name, meta?.title]).filter(Boolean).join(' - ');
}

/** What the page tells the app before its first module runs. */
export const pageScript = (configuration?: ConfigurationRecord) =>
  `window.__SETTINGS__=${scriptJson(settings)};${configuration ? `window.__CONFIG__=${scriptJson(configuration)}` : ''}`;

interface PageParts {
  /** None when the page is for a phone in a browser, which asks the back end itself. */
  configuration?: ConfigurationRecord;
  meta?: MetaRecord;
  /** The site's. */
  origin?: string;
  /** Runs before the app does. */
  script?: string;
}

/** The app's page: the build's own, with what the app and its visitor need before the first script. */
export function composePage(template: string, { configuration, meta, origin = '', script }: PageParts): string {
  const name = configuration?.displayAppName || configuration?.appName;
  const ground = configuration?.theme?.palette?.[1];
  const icon = configuration && logoOf(configuration);
  const elements = [
    configuration && name && `<title>${escapeHtml(titleOf(name, meta, configuration))}</title>`,
    isColour(ground) && `<meta name="theme-color" content="${ground}"><style>body{background:${ground}}</style>`,
    // Without one browsers ask for a file that is not there.
    `<link rel="icon" href="${escapeHtml(icon || 'data:,')}">`,
    ...(meta ? metaTags(meta) : []),
    meta?.path && `<link rel="canonical" href="${escapeHtml(origin + meta.path)}">`,
    script && `<script>${script}</script>`,
  ];
  // Functions as replacements: in a text, "$&" would mean something.
  return template
    .replace(/<title>.*?<\/title>/s, (title) => (name ? '' : title))
    .replace('</head>', () => `${elements.filter(Boolean).join('\n')}\n</head>`)
    .replace(
      '<div id="root"></div>',
      (root) => `${getSplashScreen(configuration ?? {})}${root}<div id="portal"></div><div id="cityPortal"></div>`,
    );
}
