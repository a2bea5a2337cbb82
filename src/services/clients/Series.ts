import { SDK } from '../base/SDK';
import type { ContentRecord } from '../records';
import * as shape from '../shape/catalogue';
import { list, record } from '../shape/readers';

const page = record<{ content: ContentRecord[] }>(() => ({ content: shape.contents }));

export class Series extends SDK {
  constructor() {
    super('series/v2');
  }

  getSeriesById = (id: string, limit?: number) => this.read({ path: ['', id], query: { limit } }, shape.series);

  getSeriesByIds = (seriesIds: string[]) =>
    this.read({ verb: 'post', path: 'bulk', query: { bulk: true }, body: { seriesIds } }, list(shape.series));

  /** Episodes of a season, each with the place where the given user left it. */
  async getMoreSeasonEpisodes(seriesId: string, seasonId: string, userId = '', pageNumber = 0, pageSize = 5) {
    const path = [seriesId, 'seasons', seasonId, ''];
    const query = { pageNumber, pageSize, userId: userId || undefined };
    return (await this.read({ path, query }, page))?.content;
  }

  getMoreFromSeries = (id: string, seasons = false) => this.read({ path: ['', id, 'more', ''], query: { seasons } });

  getPopulatedSeriesById = (id: string) => this.read({ path: ['', id, 'populated'] }, shape.series);

  getSearchedSeries = (search: string, page = 1, limit = 10) =>
    this.read({ path: '/search/', query: { search, page, limit } }, list(shape.series));
}
