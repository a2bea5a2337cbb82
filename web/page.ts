import type { ConfigurationRecord } from '../src/services/records';

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (character) => ENTITIES[character]!);

/** JSON that can stand inside a script element: nothing in it can end the element. */
const scriptJson = (value: unknown) =>
  JSON.stringify(value)
    .replace(/</g, '\\u003c')
    .replace(/\u2028/g, '\\u2028')
    .replace(/\u2029/g, '\\u2029');

const isColour = (text: unknown): text is string => typeof text === 'string' && /^#[0-9a-f]{3,8}$/i.test(text);

/** What shows before any script has run: the customer's logo on the customer's ground. */
function splashElement({ theme, logoUrl }: Partial<ConfigurationRecord>) {
  const ground = theme?.palette?.[1];
  const style = `background:${isColour(ground) ? ground : '#000000'}`;
  const logo = logoUrl ? `<img src="${escapeHtml(logoUrl)}" alt="">` : '';
  return `<div id="app-loader" style="${style}">${logo}</div>`;
}

export interface PageParts {
  /** None when the page is for a phone in a browser, which asks the back end itself. */
  configuration?: ConfigurationRecord;
  /** Elements for the head, already escaped. */
  head?: string;
}

/** The app's page: the build's own, with what the app and its visitor need before the first script. */
export function composePage(template: string, { configuration, head = '' }: PageParts): string {
  const name = configuration?.displayAppName || configuration?.appName;
  const ground = configuration?.theme?.palette?.[1];
  const elements = [
    name && `<title>${escapeHtml(name)}</title>`,
    isColour(ground) && `<meta name="theme-color" content="${ground}"><style>body{background:${ground}}</style>`,
    configuration && `<script>window.__CONFIG__=${scriptJson(configuration)}</script>`,
    head,
  ];
  // Functions as replacements: in a text, "$&" would mean something.
  return template
    .replace(/<title>.*?<\/title>/s, (title) => (name ? '' : title))
    .replace('</head>', () => `${elements.filter(Boolean).join('\n')}\n</head>`)
    .replace(
      '<div id="root"></div>',
      (root) => `${splashElement(configuration ?? {})}${root}<div id="portal"></div><div id="cityPortal"></div>`,
    );
}
