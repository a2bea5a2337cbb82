import type { ConfigurationRecord } from '../src/services/records';
import { MEMBERS, PAGES } from '../src/services/records/configuration';

/**
 * The configuration as a browser's page carries it: what the app reads, and of the customer's own pages no more than that
 * there are such. One photo in a text would else weigh on every page of the site.
 */
export function withoutTexts(record: ConfigurationRecord): ConfigurationRecord {
  const listed = new Set<string | undefined>(record.theme?.footerLinks?.map(({ key }) => key));
  const isText = (name: string) => Object.hasOwn(PAGES, name) || (listed.has(name) && !Object.hasOwn(MEMBERS, name));
  const carried = Object.entries(record).flatMap(([name, value]): [string, unknown][] => {
    if (isText(name)) return value ? [[name, true]] : [];
    return Object.hasOwn(MEMBERS, name) ? [[name, value]] : [];
  });
  return Object.fromEntries(carried) as unknown as ConfigurationRecord;
}
