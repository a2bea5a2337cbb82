/*
 * Reads series, their seasons and related content from the back end. Each method passes a request
 * and a reader to `read`, and the reader decides the shape of the result. Nothing is caught here,
 * so a failed read is the caller's to handle.
 */
import { SDK } from '../base/SDK';
import { contents, series } from '../records/content';
import { playlist } from '../records/playlists';
import { list, record } from '../records/readers';

const page = record({ content: contents });

export class Series extends SDK {
  constructor() {
    super('series/v2');
  }

  getSeriesById = (id: string, limit?: number) => this.read({ path: ['', id], query: { limit } }, series);

  getSeriesByIds = (seriesIds: string[]) =>
    this.read({ verb: 'post', path: 'bulk', query: { bulk: true }, body: { seriesIds } }, list(series));

  /** Episodes of a season, each with the place where the given user left it. */
  async getMoreSeasonEpisodes(seriesId: string, seasonId: string, userId = '', pageNumber = 0, pageSize = 5) {
    const path = [seriesId, 'seasons', seasonId, ''];
    // Pages count from 0 here, but from 1 in `getSearchedSeries`. An empty `userId` becomes
    // undefined, so no blank user is named.
    const query = { pageNumber, pageSize, userId: userId || undefined };
    return (await this.read({ path, query }, page))?.content;
  }

  getMoreFromSeries = (id: string, seasons = false) => this.read({ path: ['', id, 'more', ''], query: { seasons } }, playlist);

  getPopulatedSeriesById = (id: string) => this.read({ path: ['', id, 'populated'] }, series);

  getSearchedSeries = (search: string, page = 1, limit = 10) =>
    this.read({ path: '/search/', query: { search, page, limit } }, list(series));
}
