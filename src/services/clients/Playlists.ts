/*
 * Finds a playlist by its id, whether the back end stores it or another service builds it. Ids
 * containing "series_id" become a season's episodes, ids in the CUSTOM table go to the service
 * listed there, and the rest are read from the back end, with first pages kept in a shared map.
 * getMoreFromPlaylist is the widest entry: it tries the season first, then lets loadMore choose
 * the source, and lays the configured settings over the result. Most methods that combine services
 * log a failure and resolve with undefined, whereas getPlaylistById logs it and throws it again.
 */
import { listOf } from '../base/reply';
import { SDK } from '../base/SDK';
import type { ContentRecord, DefaultPlaylistKey, PlaylistRecord, SeriesRecord } from '../records';
import { contents } from '../records/content';
import { playlist as readPlaylist } from '../records/playlists';
import { list } from '../records/readers';
import { NativeStorage } from '../store/NativeStorage';
import { ContinueWatching } from './ContinueWatching';
import { Drive } from './Drive';
import { Search } from './Search';
import { Series } from './Series';
import { SmartQuiz } from './SmartQuiz';
import { Trending } from './Trending';
import { WatchHistory } from './WatchHistory';
import { WatchLater } from './WatchLater';
import { YOX } from './YOX';

interface CustomPlaylist {
  name: string;
  /** Its settings in the configuration. */
  key?: DefaultPlaylistKey;
  /**
   * Left out where an id alone is not enough to build the list, as with search results, which need
   * a text.
   */
  load?(): Promise<PlaylistRecord | undefined>;
}

/** Lists that other services make, by the id that stands for each wherever a playlist is named. */
const CUSTOM = new Map<string, CustomPlaylist>(
  Object.entries({
    watch_later: { name: 'Watch Later', key: 'watchLater', load: () => new WatchLater().getWatchLaterPlaylist() },
    watch_history: { name: 'Watch History', load: () => new WatchHistory().getWatchHistoryPlaylist() },
    trending_id: {
      name: 'Trending',
      key: 'trending',
      // The app id is read from storage at each load, with an empty text when none is stored.
      load: async () => new Trending().getTrendingVideosPlaylist((await NativeStorage.getItem<string>('videoAppId')) ?? ''),
    },
    most_searched_playlist_id: { name: 'Most searched videos', load: () => new Drive().getHighestPlaylist() },
    search_playlist_id: { name: 'Search Results' },
    continue_watching: {
      name: 'Continue Watching',
      key: 'continueWatching',
      load: () => new ContinueWatching().getContinueWatchingPlaylist(),
    },
    smart_quiz_id: { name: '', load: () => new SmartQuiz().getTopics() },
  }),
);

/**
 * The marker may stand anywhere in the id, so no ordinary playlist id may contain it.
 */
const isSeasonPlaylist = (id: string) => id.includes('series_id');

interface RelatedEntry {
  contentId: string;
  contentType: 'video' | 'series' | (string & {});
}

export class Playlists extends SDK {
  /** First pages by id, for the life of the app. */
  static playlists = new Map<string, PlaylistRecord>();

  constructor() {
    super('playlists');
  }

  async getPlaylistById(id: string, delta = 0, limit = 15, all = false): Promise<PlaylistRecord | undefined> {
    // Seasons and the quiz are made by other services, so they leave before the map is read or
    // filled.
    if (isSeasonPlaylist(id)) return this.getSeriesSeasonPlaylist(id);
    if (id === 'smart_quiz_id') return new SmartQuiz().getTopics();
    const known = delta === 0 ? Playlists.playlists.get(id) : undefined;
    if (known) return known;
    try {
      const playlist = await this.read({ path: [id, ''], query: { limit, delta, all: all || undefined } }, readPlaylist);
      // An empty first page is not kept, so a list that is filled later shows up at the next call.
      // Later pages are never kept, as they would take the place of the first.
      if (delta === 0 && playlist?.content?.length) Playlists.playlists.set(id, playlist);
      return playlist;
    } catch (error) {
      console.error('error while getting getPlaylistById: ', error);
      throw error;
    }
  }

  /** The whole list behind a row's "more" link, whichever service makes it. */
  async getMoreFromPlaylist(id: string, _page?: unknown, name = '', searchText = '', castId = ''): Promise<PlaylistRecord | undefined> {
    try {
      // A season returns before the settings are fetched, so it does not get them.
      if (isSeasonPlaylist(id)) return await this.getSeriesSeasonPlaylist(id);
      const settings = (await new YOX().getYoxConfig())?.defaultPlaylists?.moreFrom;
      const playlist = await this.loadMore(id, name, searchText, castId);
      // The settings are spread last and win over the playlist's own fields of the same name. A
      // missing playlist stays undefined instead of becoming an object with settings alone.
      return playlist && { ...playlist, ...settings };
    } catch (error) {
      console.error('error while getMoreFromPlaylist: ', error);
      return undefined;
    }
  }

  async getCustomPlaylist(id: string): Promise<PlaylistRecord | undefined> {
    try {
      // An unknown id and an entry without a loader both end as undefined.
      const playlist = await CUSTOM.get(id)?.load?.();
      // The table's name replaces whatever name the service gave, so "watch_later" is titled
      // "Watch Later".
      return playlist && { ...playlist, name: this._getCustomPlaylistName(id) };
    } catch (error) {
      console.error('error occured while laoding playlist on more from', error);
      return undefined;
    }
  }

  /** The id ends with that of the series. */
  async getSeriesSeasonPlaylist(id: string, limit?: number): Promise<PlaylistRecord | undefined> {
    try {
      // Everything after the last underscore is taken: "series_id_abc" gives "abc". The series id
      // itself must therefore hold no underscore.
      const series = await new Series().getSeriesById(id.slice(id.lastIndexOf('_') + 1), limit);
      // Episodes that came as bare ids can't be shown.
      const episodes = listOf(series?.videos).filter((video): video is ContentRecord => typeof video === 'object');
      return series && { _id: id, name: series.name, content: episodes };
    } catch (error) {
      console.error('error while getting series by id in getSeriesSeasonPlaylist: ', error);
      return undefined;
    }
  }

  /** "More like this": the entries that still exist, in their order, up to the one at `stopAt`. */
  async getRelatedContentPlaylist(entries: RelatedEntry[], id: string, stopAt?: number): Promise<PlaylistRecord | undefined> {
    try {
      const seriesIds = entries.filter(({ contentType }) => contentType === 'series').map(({ contentId }) => contentId);
      // The three requests run side by side, and if one rejects the whole result is undefined.
      // Series are only asked for when an entry names one.
      const [configuration, videos, series] = await Promise.all([
        new YOX().getYoxConfig(),
        new Drive().getVideoByIds(entries.map(({ contentId }) => contentId)),
        seriesIds.length ? new Series().getSeriesByIds(seriesIds) : [],
      ]);
      // Looking items up by id lets the content follow the order of the entries, whatever order
      // the answers come in.
      const byId = (items: (ContentRecord | SeriesRecord)[] | undefined) => new Map(listOf(items).map((item) => [item._id, item]));
      const [videoById, seriesById] = [byId(videos), byId(series)];
      // The cut at stopAt comes before missing items are dropped, so the gaps are not filled from
      // further down: with a stopAt of 5 and two items gone, three remain. Without stopAt all
      // entries are considered.
      return {
        ...configuration?.defaultPlaylists?.moreLikeThis,
        _id: id,
        name: configuration?.theme?.alias?.moreFromPlaylist || 'More Like This',
        content: entries
          .slice(0, stopAt)
          .map(({ contentId, contentType }) => (contentType === 'video' ? videoById : seriesById).get(contentId))
          .filter((item) => item !== undefined),
      };
    } catch (error) {
      console.error('error while getRelatedContentPlaylist: ', error);
      return undefined;
    }
  }

  /**
   * Neither reads nor fills the shared map, so each call asks the back end.
   */
  getPlaylistVideo = (id: string, limit?: number, delta?: number) => this.read({ path: [id], query: { limit, delta } }, readPlaylist);

  getSeasons = (seriesName: string, limit?: number, delta?: number) =>
    this.read({ query: { seriesName, limit, delta } }, list(readPlaylist));

  _isCustomPlaylist = (id: string) => CUSTOM.has(id);
  _getCustomPlaylistKey = (id: string) => CUSTOM.get(id)?.key;
  /**
   * An id outside the table gives an empty name, not undefined.
   */
  _getCustomPlaylistName = (id: string) => CUSTOM.get(id)?.name ?? '';

  private async loadMore(id: string, name: string, searchText: string, castId: string): Promise<PlaylistRecord | undefined> {
    const search = (text: string, pageSize?: number) =>
      new Drive().read({ query: { search: text, consumer: 'app', videos: true, pageSize } }, contents).then(listOf);

    // These ids need a text, a name or a cast id, which the loaders in the table don't take. The
    // search id is in the table too, but has no loader there, so it must be caught here first.
    switch (id) {
      case 'cast_playlist_id':
        return { _id: id, name, content: (await new Drive().getCastPlaylist(castId)).content };
      case 'search_playlist_id': {
        // Saving the text is not awaited, so the search starts at once. An empty text leaves the
        // stored one alone.
        if (searchText) void NativeStorage.setItem('searchedText', searchText);
        const found = await search(searchText);
        // Reels are left out, and so is anything with reel views: a missing count is taken as 0
        // and stays, a count of 3 goes.
        const content = found.filter(({ isReel, reelViews = 0 }) => !isReel && reelViews <= 0);
        return { _id: id, name: 'Search Results', content };
      }
      case 'most_search_id':
        return { _id: id, name: 'Most Searched', content: await new Search().getMostSearched() };
      case 'genre_playlist_id':
        // The genre's name serves as the search text, with a page size of 15.
        return { _id: id, name, content: await search(name, 15) };
      default:
        // The table is asked first, because getPlaylistById would look for most of its ids on the
        // back end as stored playlists.
        return this._isCustomPlaylist(id) ? this.getCustomPlaylist(id) : this.getPlaylistById(id);
    }
  }
}
