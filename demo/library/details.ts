import type { ContentDetailsReply, ContentRecord, PlaylistRecord, SeriesRecord } from '../../src/services/records';
import type { Library } from './library';
import { hasGenre, isOfKind, searchContent } from './search';
import type { SeedContent } from '../seed';
import { viewerList } from './viewerLists';

export interface Page {
  pageNumber: number;
  pageSize: number;
  /** The text that was searched, for an item opened from the results. */
  search?: string;
}

type Row = Pick<PlaylistRecord, '_id' | 'name'> & Partial<PlaylistRecord> & { ids: string[] };

/** Ends the name of a list of titles like another one. */
const RELATED = '_ml';

/**
 * Answers a content key: the item, and beside it the list from which it was opened. A key that names
 * the app itself in the item's place asks only for a page of that list.
 */
export function contentDetails(library: Library, key: string, page: Page): ContentDetailsReply | undefined {
  const [kind = '', id = '', ...rest] = key.includes('-') ? key.split('-') : ['v', key];
  if (kind === 'e') return episodeDetails(library, id, rest, page);

  const { configuration } = library.state.records;
  const listId = rest.join('-');
  const row = rowOf(library, listId, page.search) ?? { _id: listId, name: '', ids: [] };
  if (id === configuration._id) return { recommendations: { playlist: pageOf(library, row, page) } };

  const content = wholeItem(library, id);
  if (!content && !row.ids.length) return undefined;
  // A person has no page here, only a list of titles.
  if (!content) return { recommendations: { playlist: pageOf(library, row, page) } };

  const beside = row.ids.length > 1 && !listId.endsWith(RELATED) ? titled(library, row) : relatedTo(library, id);
  const playlist = { ...configuration.defaultPlaylists?.moreLikeThis, ...pageOf(library, beside, page) };
  if (configuration.defaultPlaylists?.moreLikeThis?.status === 0) playlist.status = 0;
  if (kind === 'a') playlist.content = tracksAround(library, id, playlist.content);
  if (kind === 'm') playlist.albums = albums(library);
  return { content, recommendations: { playlist } };
}

function episodeDetails(library: Library, id: string, [seasonId, seriesId]: string[], page: Page): ContentDetailsReply | undefined {
  const series = library.state.find('series', seriesId);
  const season = series?.seasons.find(({ _id }) => _id === seasonId);
  const episode = library.state.find('content', id);
  if (!series || !season || !episode) return undefined;
  // The player finds the next episode in this list, so its first page is the whole season.
  const content = page.pageNumber === 0 ? library.season(season).content : [];
  return {
    content: library.withPosition({ ...library.item(episode), seriesName: series.title, seriesId, seasonId }),
    recommendations: { playlist: { _id: season._id, name: season.title ?? series.title, status: 1, showHorizontal: true, content } },
    series: { seasons: library.series(series).seasons } as SeriesRecord,
  };
}

function wholeItem(library: Library, id: string): ContentRecord | undefined {
  const item = library.state.find('content', id);
  if (item) return library.withPosition(library.item(item));
  const series = library.state.find('series', id);
  return series && library.seriesPage(series);
}

/** The list behind the last part of a key. Its ending tells how the item was found. */
function rowOf(library: Library, listId: string, search = ''): Row | undefined {
  const { records } = library.state;
  const [id = '', ending] = listId.split(/_(?=[a-z]{2,3}$)/);
  const ids = (items: { _id: string }[]) => items.map(({ _id }) => _id);
  switch (ending) {
    case 'gn': {
      const genre = library.state.find('genres', id);
      return genre && { _id: listId, name: genre.name, ids: ids(withGenre(library, genre.name)) };
    }
    case 'gp':
      return { _id: listId, name: 'Genres', showHorizontal: true, ids: ids(records.genres) };
    case 'cp': {
      const person = library.state.find('casts', id);
      return person && { _id: listId, name: person.name, ids: ids(withPerson(library, id)) };
    }
    case 'vsp':
    case 'csp':
      return { _id: listId, name: 'Search Results', ids: ids(searchContent(library, search, 'videos')) };
    case 'asp':
      return { _id: listId, name: 'Search Results', ids: ids(searchContent(library, search, 'audios')) };
    case 'ssp':
      return { _id: listId, name: 'Series', ids: ids(records.series.filter(({ isShortReel }) => !isShortReel)) };
    case 'sp':
      return { _id: listId, name: 'News', ids: ids(records.content.filter(({ isNews }) => isNews)) };
    case 'ml':
      return relatedTo(library, id);
    case 'rp':
      return { _id: listId, name: 'Trending', ids: records.mostSearched };
  }
  const kept = library.state.find('playlists', listId) ?? library.state.find('playlists', id);
  if (kept) {
    const { content, ...settings } = kept;
    const genres = kept.type === 'genres' && !content.length;
    return { ...settings, ids: genres ? ids(records.genres) : content };
  }
  return viewerList(library, listId);
}

function withGenre(library: Library, genre: string): { _id: string }[] {
  const { content, series } = library.state.records;
  const items = content.filter((item) => !library.parentOf(item._id) && !item.isReel);
  return [...items, ...series].filter((title) => hasGenre(title, genre));
}

export function withPerson(library: Library, castId: string): { _id: string }[] {
  const { content, series } = library.state.records;
  return [...content.filter((item) => !library.parentOf(item._id)), ...series].filter(({ casts }) => casts?.includes(castId));
}

/** Titles that share a genre with this one, most shared first. */
function relatedTo(library: Library, id: string): Row {
  const { content, series } = library.state.records;
  const own = library.state.find('content', id);
  const genres = (own ?? library.state.find('series', id))?.genres ?? [];
  const alike = (item: SeedContent) => !own || isOfKind(item, own.isNews ? 'news' : own.isAudio ? 'audios' : 'videos');
  const others = [...content.filter((item) => !library.parentOf(item._id) && !item.isReel && alike(item)), ...series];
  const shared = (title: { genres?: string[] }) => genres.filter((genre) => hasGenre(title, genre)).length;
  const related = others.filter((title) => title._id !== id && (shared(title) > 0 || !genres.length)).sort((a, b) => shared(b) - shared(a));
  // A podcast is often the only one of its genre.
  const shown =
    related.length || !own?.isAudio ? related : others.filter((title) => title._id !== id && 'type' in title && title.type === 'album');
  return { _id: id + RELATED, name: 'More Like This', ids: shown.map(({ _id }) => _id) };
}

function titled(library: Library, row: Row): Row {
  const alias = library.state.records.configuration.theme?.alias;
  return { ...row, name: `${alias?.moreFromPlaylist || 'More from'} ${row.name}`, type: undefined };
}

function pageOf(library: Library, { ids, ...row }: Row, { pageNumber, pageSize }: Page): PlaylistRecord {
  const from = pageNumber * pageSize;
  // Otherwise nobody could tell this list from another that is sent for want of it.
  const kept = row._id === 'watch_later' && { isAddedToWatchLater: true };
  const content = library.cards(ids.slice(from, from + pageSize)).map((card) => ({ ...library.withPosition(card), ...kept }));
  return { status: 1, ...row, content };
}

/** A track plays within a list of tracks: its row, else its album, else everything there is to hear. */
function tracksAround(library: Library, id: string, row: ContentRecord[]): ContentRecord[] {
  const isTrack = (item: { isAudio?: boolean; type?: string }) => Boolean(item.isAudio) && item.type !== 'album';
  const tracks = row.filter(isTrack);
  if (tracks.some(({ _id }) => _id === id)) return tracks;
  const album = library.state.find('content', library.parentOf(id))?.content;
  const ids = album
    ? album.filter((part) => typeof part === 'string')
    : library.state.records.content.filter(isTrack).map(({ _id }) => _id);
  return library.cards(ids);
}

function albums(library: Library): ContentRecord[] {
  return library.cards(library.state.records.content.filter(({ type }) => type === 'album').map(({ _id }) => _id));
}
