import { listOf } from '../base/reply';
import { SDK } from '../base/SDK';
import type { ContentRecord, SeriesRecord } from '../records';

export class Series extends SDK {
  constructor() {
    super('series/v2');
  }

  getSeriesById = (id: string, limit?: number) => this.read<SeriesRecord>({ path: ['', id], query: { limit } });

  getSeriesByIds = (seriesIds: string[]) =>
    this.read<SeriesRecord[]>({ verb: 'post', path: 'bulk', query: { bulk: true }, body: { seriesIds } });

  /** Episodes of a season, each with the place where the given user left it. */
  async getMoreSeasonEpisodes(seriesId: string, seasonId: string, userId = '', pageNumber = 0, pageSize = 5) {
    const path = [seriesId, 'seasons', seasonId, ''];
    const query = { pageNumber, pageSize, userId: userId || undefined };
    return listOf((await this.read<{ content: ContentRecord[] }>({ path, query }))?.content);
  }

  getMoreFromSeries = (id: string, seasons = false) => this.read({ path: ['', id, 'more', ''], query: { seasons } });

  getPopulatedSeriesById = (id: string) => this.read<SeriesRecord>({ path: ['', id, 'populated'] });

  getSearchedSeries = (search: string, page = 1, limit = 10) =>
    this.read<SeriesRecord[]>({ path: '/search/', query: { search, page, limit } });
}
