/*
 * Fetches the most searched items and the completions for a typed text, and posts new entries for
 * both. The most searched items are kept in a static field shared by all instances, so saving an
 * item doesn't change a list already held.
 */
import { SDK } from '../base/SDK';
import type { ContentRecord } from '../records';
import { contents } from '../records/content';
import { list, record, text } from '../records/readers';

/** What others search for, and what completes a text that is being typed. */
export class Search extends SDK {
  /** One answer serves the whole run. */
  static top: ContentRecord[] | undefined;

  constructor() {
    super('search-helper');
  }

  async getMostSearched(): Promise<ContentRecord[]> {
    // An empty array is truthy, so it is kept as well. After a failure nothing is stored, and the
    // next call asks again.
    if (Search.top) return Search.top;
    try {
      const items = await this.read({ path: ['top', this.appId] }, contents);
      if (Array.isArray(items)) Search.top = items;
    } catch (error) {
      console.error('error while getting the most searched items: ', error);
    }
    return Search.top ?? [];
  }

  saveMostSearched = (item: ContentRecord) => this.request({ verb: 'post', path: 'top', body: { ...item, appId: this.appId } });

  async getQuery(typed: string): Promise<string[] | undefined> {
    // Lower case makes "Dra" and "dra" the same query.
    const query = { q: typed.toLowerCase() };
    const entries = await this.read({ path: ['popular', this.appId], query }, list(record({ query: text }, 'query')));
    return entries?.map(({ query }) => query);
  }

  saveSuggestions = (typed: string) => this.request({ verb: 'post', path: 'popular', body: { query: typed, appId: this.appId } });
}
