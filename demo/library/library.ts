/*
 * Builds the records that the app reads out of the kept ones, for one viewer and one state. Most
 * paths lead through `item` or `seriesHead`, which fill in defaults, decide whether the viewer may
 * play the title and add its creator and rating; cards, seasons, playlists and channels are put
 * together from these. An episode or track is judged by the series or album it is sold with, which
 * is found through an index of parents. Media addresses are added last and withheld where the
 * viewer may not play.
 */
import type {
  CastRecord,
  ChannelRecord,
  ContentRecord,
  MediaAddresses,
  PlaylistRecord,
  Season,
  SeriesRecord,
} from '../../src/services/records';
import { mayPlay, packagesThatOpen, type SoldTitle, type Viewer } from './access';
import { withKey } from './playKeys';
import type { SeedChannel, SeedContent, SeedCreator, SeedPlaylist, SeedSeries } from '../seed';
import type { DemoState } from '../state';

const firstEpisodes = 5;

/** Turns kept records into those that the app reads, as one viewer may see them. */
export class Library {
  /**
   * Built when a parent is first asked for and then kept, so links that change later are not seen
   * by this object.
   */
  private parentIds?: Map<string, string>;

  constructor(
    readonly state: DemoState,
    readonly viewer: Viewer,
  ) {}

  /** Any record that a row can hold, as its card needs it. */
  card(id: string): ContentRecord | undefined {
    // The kinds are tried in turn, content, series, genres and creators, and the first that knows
    // the id decides the form of the card.
    const content = this.state.find('content', id);
    if (content) {
      const { casts, attachments: _attachments, polls: _polls, content: _content, ...shown } = this.item(content);
      // Only the item's own page shows them.
      delete shown.horizontalPreviewThumbnails;
      // Deleting is harmless to the kept record, as `shown` is a new object.
      delete shown.verticalPreviewThumbnails;
      // A track is shown from its list alone, with its artists.
      return shown.isAudio && casts?.length ? { ...shown, casts } : shown;
    }
    const series = this.state.find('series', id);
    if (series) return this.seriesCard(series);
    const genre = this.state.find('genres', id);
    if (genre) return { ...genre, title: genre.name, isGenre: true };
    const creator = this.state.find('creators', id);
    return creator && this.creatorCard(creator);
  }

  cards(ids: string[]): ContentRecord[] {
    // Ids without a record drop out, so the result can be shorter than the list of ids, and
    // positions in the two need not agree.
    return ids.map((id) => this.card(id)).filter((card) => card !== undefined);
  }

  /**
   * Later spreads win: the record's own fields replace the defaults, and for an episode or track
   * the sale fields of its parent replace its own. Parts of an album go through `card` and so
   * through here again, which means that an item must not contain itself, directly or through a
   * part.
   */
  item(kept: SeedContent): ContentRecord {
    const { creatorId, casts, content, ...record } = kept;
    const { configuration } = this.state.records;
    const title = this.soldTitle(kept);
    // Access is asked of the sold title, so a viewer who holds the series may play each of its
    // episodes.
    const playable = mayPlay(this.state, this.viewer, title);
    const whole: ContentRecord = {
      type: 'video',
      appId: configuration._id,
      videoAppId: configuration.videoAppId,
      orgId: configuration.orgId,
      userId: creatorId ?? configuration.userId,
      encodeId: kept._id,
      ...record,
      ...(title !== kept && pick(title, ['SVOD', 'TVOD', 'tvodPayments', 'geoTvodPayments', 'packageIds'])),
      ...this.creator(creatorId),
      totalRating: this.state.totalRating(kept._id),
      playable,
      restricted: this.isRestricted(kept),
    };
    // Replaces the packages named on the title by those that really open it, which is every
    // package when it names none.
    if (title.SVOD) whole.packageIds = packagesThatOpen(this.state, title);
    if (casts) whole.casts = this.people(casts);
    if (content)
      whole.content = content.map((part) => (typeof part === 'string' ? this.card(part) : part)).filter((part) => part !== undefined);
    if (kept.isReel) Object.assign(whole, this.counts(kept._id));
    // Has to come last, because it reads `playable` and `restricted` from the finished item.
    return this.withMedia(whole);
  }

  /** The series with every episode, as the series service tells it. */
  series(kept: SeedSeries): SeriesRecord {
    // Seasons are made once and used twice: `videos` is the same episodes in one list, in the
    // order of the seasons.
    const seasons = kept.seasons.map((season) => this.season(season));
    return { ...this.seriesHead(kept), seasons, videos: seasons.flatMap(({ content }) => content) };
  }

  /** The series as its own page opens: the first episodes of each season and the one to go on with. */
  seriesPage(kept: SeedSeries): ContentRecord {
    // A season of 150 episodes gives 5 cards here, while its totalEpisodes still says 150.
    const seasons = kept.seasons.map((season) => this.season(season, 0, firstEpisodes));
    const { user } = this.viewer;
    // Without a user or an entry for this series, the page points to the first episode of the
    // first season at position 0.
    const watched = user && this.state.listsOf(user._id).continueWatching.find(({ seriesId }) => seriesId === kept._id);
    const first = kept.seasons[0];
    return {
      ...this.seriesHead(kept),
      casts: this.people(kept.casts ?? []),
      seasons,
      seasonId: watched?.seasonId || first?._id,
      episodeId: watched?.videoId ?? first?.content[0],
      currentTime: watched?.currentTime ?? 0,
    };
  }

  season(season: SeedSeries['seasons'][number], from = 0, count = Infinity): Season {
    const episodes = this.cards(season.content.slice(from, from + count));
    // The total is taken from the kept list, not from the slice, so the app can tell that there is
    // more to load.
    return { ...season, content: episodes.map((episode) => this.withPosition(episode)), totalEpisodes: season.content.length };
  }

  playlist(kept: SeedPlaylist, from = 0, count = Infinity): PlaylistRecord {
    // A row of genres with no content of its own stands for all genres.
    const ids = kept.type === 'genres' && !kept.content.length ? this.state.records.genres.map(({ _id }) => _id) : kept.content;
    return { status: 1, ...kept, content: this.cards(ids.slice(from, from + count)) };
  }

  /**
   * `skipped` and `limit` count rows, not cards: 10 and 5 give the rows at index 10 to 14, each
   * with 25 cards at most. Playlists that cannot be found are removed before the cut, so they take
   * no place in the count.
   */
  channel(kept: SeedChannel, skipped = 0, limit = Infinity): ChannelRecord {
    return {
      ...kept,
      playlists: this.playlistsOf(kept)
        .slice(skipped, skipped + limit)
        .map((row) => this.playlist(row, 0, 25)),
    };
  }

  /** A channel as the list of channels has it: its rows without their cards. */
  channelHead(kept: SeedChannel): ChannelRecord {
    return { ...kept, playlists: this.playlistsOf(kept).map(({ _id, name }) => ({ _id, name }) as PlaylistRecord) };
  }

  people(ids: string[]): CastRecord[] {
    return ids.map((id) => this.state.find('casts', id)).filter((person) => person !== undefined);
  }

  /** Adds where the viewer stopped. */
  withPosition<Item extends ContentRecord>(item: Item): Item {
    const { user } = this.viewer;
    // Positions belong to a user, so for a guest the item comes back unchanged.
    const watched = user && this.state.listsOf(user._id).continueWatching.find(({ videoId }) => videoId === item._id);
    return watched ? { ...item, currentTime: watched.currentTime } : item;
  }

  /** What is bought to see an item: the series of an episode, the album of a track, else itself. */
  soldTitle(kept: SeedContent): SoldTitle {
    const parentId = this.parentOf(kept._id);
    return this.state.find('series', parentId) ?? this.state.find('content', parentId) ?? kept;
  }

  parentOf(id: string): string | undefined {
    this.parentIds ??= this.indexParents();
    return this.parentIds.get(id);
  }

  /**
   * One pass over everything, so that a lookup needs no search through all seasons. Albums come
   * second, and an id that is listed in both a series and an album ends up with the album.
   */
  private indexParents(): Map<string, string> {
    const parents = new Map<string, string>();
    for (const { _id, seasons } of this.state.records.series) {
      for (const { content } of seasons) for (const episode of content) parents.set(episode, _id);
    }
    for (const { _id, content } of this.state.records.content) {
      for (const track of content ?? []) if (typeof track === 'string') parents.set(track, _id);
    }
    return parents;
  }

  private playlistsOf(channel: SeedChannel): SeedPlaylist[] {
    return channel.playlists.map((id) => this.state.find('playlists', id)).filter((playlist) => playlist !== undefined);
  }

  /**
   * Seasons are left out on purpose: each caller adds them in its own form, with all episodes, the
   * first few or none.
   */
  private seriesHead(kept: SeedSeries): Omit<SeriesRecord, 'seasons'> {
    const { creatorId, casts: _casts, seasons: _seasons, ...record } = kept;
    const { configuration } = this.state.records;
    // The last resort for a trailer: the series' own comes first, then an address made from its
    // trailerUrl, then that of its very first episode.
    const episode = this.state.find('content', kept.seasons[0]?.content[0]);
    return {
      type: 'series',
      appId: configuration._id,
      videoAppId: configuration.videoAppId,
      orgId: configuration.orgId,
      userId: creatorId ?? configuration.userId,
      ...record,
      seriesName: kept.title,
      name: kept.title,
      ...this.creator(creatorId),
      totalRating: this.state.totalRating(kept._id),
      packageIds: packagesThatOpen(this.state, kept),
      playable: mayPlay(this.state, this.viewer, kept),
      restricted: this.isRestricted(kept),
      trailer: kept.trailer ?? (kept.trailerUrl ? { playerUrl: `/embed6?video=${kept._id}&trailer=1` } : episode?.trailer),
    };
  }

  /**
   * Seasons keep their number of episodes but an empty list, which spares a row from building
   * every episode.
   */
  private seriesCard(kept: SeedSeries): ContentRecord {
    return {
      ...this.seriesHead(kept),
      seasons: kept.seasons.map(({ _id, title, content }) => ({ _id, title, totalEpisodes: content.length, content: [] })),
    };
  }

  /** No title, and so without an id and a name of its own. */
  private creatorCard(creator: SeedCreator): ContentRecord {
    const { _id, name, img, subscriberIds } = creator;
    const isSubscribed = Boolean(this.viewer.user && subscriberIds.includes(this.viewer.user._id));
    return { creatorDetails: { _id, name, img }, isSubscribed } as ContentRecord;
  }

  /**
   * An empty object when there is no creator, so that spreading it adds no fields.
   */
  private creator(id: string | undefined): Pick<ContentRecord, 'creatorDetails' | 'userInfo'> {
    const creator = this.state.find('creators', id);
    if (!creator) return {};
    const person = { _id: creator._id, name: creator.name, img: creator.img };
    return { creatorDetails: person, userInfo: person };
  }

  private counts(id: string): Pick<ContentRecord, 'likes' | 'comments'> {
    return {
      likes: this.state.likeCount(id),
      comments: this.state.records.comments.filter(({ videoId }) => videoId === id).length,
    };
  }

  /**
   * `countries` lists where a title is blocked. A viewer whose country is unknown is not held back
   * by it.
   */
  private isRestricted({ restricted, countries }: SoldTitle): boolean {
    return Boolean(restricted) || Boolean(this.viewer.country && countries?.includes(this.viewer.country));
  }

  /** The hosted player plays everything that has a file. What must be bought first keeps its addresses to itself. */
  private withMedia(item: ContentRecord): ContentRecord {
    // A copy, since addresses are changed below and the kept record must stay as it is.
    const media: MediaAddresses = { ...item.webhookResponse };
    const file = media.accessUrl ?? media.sourceUrl ?? item.videoUrl ?? item.url;
    // An item with no file and no player address gets no player page at all.
    const page = media.playerUrl ?? (file && `/embed6?video=${item._id}`);
    if (page) media.playerUrl = withKey(page);
    if (media.accessUrl) media.accessUrl = withKey(media.accessUrl);
    // Comes after the step above, so a reel without a url gets the access address as withKey
    // returned it.
    if (item.isReel && file) item.url ??= media.accessUrl ?? media.sourceUrl;
    // A playerUrl that the trailer already has wins over the one made here.
    if (item.trailerUrl) item.trailer = { playerUrl: `/embed6?video=${item._id}&trailer=1`, ...item.trailer };
    if (item.playable && !item.restricted) return { ...item, webhookResponse: media };
    // All that is left of the media is its duration, so a locked item can still show its length.
    // The trailer stays as well.
    const { videoUrl: _videoUrl, url: _url, downloadUrl: _downloadUrl, ...kept } = item;
    return { ...kept, webhookResponse: { duration: media.duration } };
  }
}

/**
 * Keys without a value are left out. Otherwise spreading the result would overwrite an episode's
 * own field with undefined.
 */
function pick<Source extends object, Key extends keyof Source>(source: Source, keys: Key[]): Partial<Pick<Source, Key>> {
  return Object.fromEntries(keys.filter((key) => source[key] !== undefined).map((key) => [key, source[key]])) as Partial<Pick<Source, Key>>;
}
