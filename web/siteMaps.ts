import type { BackEnd } from './backEnd';
import { Remembered, Together } from './remembered';
import { report } from './report';
import { getSiteMapUrls, toSiteMap } from './siteMapXmlUrlGenerator';

interface SiteMap {
  /** None when it could not be made. */
  text?: string;
  until: number;
}

/** A site map asks for every channel, so that each host's is kept for some minutes, and a failure for one. */
const AGE = 600000;
const PAUSE = 60000;
/** Letters. */
const ROOM = 32 * 1024 * 1024;

/** Addresses of visitors' own computers are the only ones without a certificate. */
export const originOf = (host: string) => `${/^(localhost|127(\.\d+){3}|\[::1\])(:|$)/.test(host) ? 'http' : 'https'}://${host}`;

/** Tells search engines where the site map lies: nothing in the app leads to it. */
export const robotsFile = (host: string) => `User-agent: *\nAllow: /\nSitemap: ${originOf(host)}/sitemap.xml\n`;

export function createSiteMaps() {
  const known = new Remembered<SiteMap>(ROOM, ({ text = '' }) => text.length + 100);
  const making = new Together<SiteMap>();

  async function make(backEnd: BackEnd, host: string): Promise<SiteMap> {
    try {
      const { _id } = await backEnd.configuration();
      return { text: toSiteMap(await getSiteMapUrls(backEnd, _id, originOf(host))), until: Date.now() + AGE };
    } catch (error) {
      report('No site map:', error);
      return { until: Date.now() + PAUSE };
    }
  }

  return async (backEnd: BackEnd, host: string): Promise<string | undefined> => {
    let map = known.get(host);
    if (!map || map.until < Date.now()) {
      map = await making.ask(host, () => make(backEnd, host));
      known.set(host, map);
    }
    return map.text;
  };
}
