import { SDK } from '../base/SDK';
import type { ContentRecord } from '../records';
import * as shape from '../shape/catalogue';

/** What others search for, and what completes a text that is being typed. */
export class Search extends SDK {
  /** One answer serves the whole run. */
  static top: ContentRecord[] | undefined;

  constructor() {
    super('search-helper');
  }

  async getMostSearched(): Promise<ContentRecord[]> {
    if (Search.top) return Search.top;
    try {
      const items = await this.read({ path: ['top', this.appId] }, shape.contents);
      if (Array.isArray(items)) Search.top = items;
    } catch (error) {
      console.error('error while getting the most searched items: ', error);
    }
    return Search.top ?? [];
  }

  saveMostSearched = (item: ContentRecord) =>
    this.request({ verb: 'post', path: 'top', body: { ...item, appId: this.appId } });

  async getQuery(text: string): Promise<string[] | undefined> {
    const query = { q: text.toLowerCase() };
    const entries = await this.read<{ query: string }[]>({ path: ['popular', this.appId], query });
    return entries?.map(({ query }) => query);
  }

  saveSuggestions = (text: string) =>
    this.read({ verb: 'post', path: 'popular', body: { query: text, appId: this.appId } });
}
