import { setTimeout as wait } from 'node:timers/promises';
import type { BackEnd } from './backEnd';
import { isOwnComputer } from './isOwnComputer';
import { bytesOf, Remembered, Together } from './remembered';
import { report } from './report';
import { getSiteMapUrls, toSiteMap } from './siteMapXmlUrlGenerator';

interface SiteMap {
  /** None when it could not be made. Its addresses are without their origin: one map serves all ways to write a host. */
  text?: string;
  until: number;
}

/** A site map asks for every channel, so that each customer's is kept for some minutes, and a failure for one. */
const AGE = 600000;
const PAUSE = 60000;
/** A server in front waits no longer. The map is made all the same, for the next one who asks. */
const COURTESY = 10000;
/** Bytes. */
const ROOM = 64 * 1024 * 1024;

/** Addresses of visitors' own computers are the only ones without a certificate. */
export const originOf = (host: string) => `${isOwnComputer(host) ? 'http' : 'https'}://${host}`;

/** Tells search engines where the site map lies: nothing in the app leads to it. */
export const robotsFile = (host: string) => `User-agent: *\nAllow: /\nSitemap: ${originOf(host)}/sitemap.xml\n`;

export function createSiteMaps() {
  const known = new Remembered<SiteMap>(ROOM, ({ text = '' }) => bytesOf(text));
  const making = new Together<SiteMap>(AGE);

  async function make(backEnd: BackEnd): Promise<SiteMap> {
    try {
      const { _id } = await backEnd.configuration();
      return { text: toSiteMap(await getSiteMapUrls(backEnd, _id, '')), until: Date.now() + AGE };
    } catch (error) {
      report('No site map:', error);
      // An older one is better than none.
      return { text: known.get(backEnd.customer)?.text, until: Date.now() + PAUSE };
    }
  }

  return async (backEnd: BackEnd, host: string): Promise<string | undefined> => {
    const { customer } = backEnd;
    let map = known.get(customer);
    if (!map || map.until < Date.now()) {
      const made = making.ask(customer, async () => {
        const fresh = await make(backEnd);
        known.set(customer, fresh);
        return fresh;
      });
      map = await Promise.race([made.catch(() => map), wait(COURTESY, map, { ref: false })]);
    }
    return map?.text?.replaceAll('<loc>', `<loc>${originOf(host)}`);
  };
}
