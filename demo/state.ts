import type { ContributionOrder, LikeRecord, OrderRecord, UserPackage } from '../src/services/records';
import type { Seed, SeedContent, SeedUser } from './seed';

export interface WatchedEntry {
  videoId: string;
  /** Seconds. */
  currentTime: number;
  duration?: number;
  seriesId?: string;
  seasonId?: string;
}

interface RatingEntry {
  userId: string;
  contentId: string;
  rating: number;
}

interface PollAnswer {
  userId: string;
  pollId: string;
  response: number;
}

/** What one viewer has gathered, by user id. Newest first. */
interface PersonalLists {
  watchLater: string[];
  continueWatching: WatchedEntry[];
  history: string[];
}

type Kept = { _id: string };

type CollectionName = {
  [Key in keyof Seed]: Seed[Key] extends { _id: string }[] ? Key : never;
}[keyof Seed];

/** Of each kind, so that nobody fills the memory with them. */
export const mostAdded = 5000;

/** Everything the back end remembers. It lives in memory: `reset` brings the seed back. */
export class DemoState {
  records!: Seed;
  lists!: Map<string, PersonalLists>;
  likes!: LikeRecord[];
  ratings!: RatingEntry[];
  pollAnswers!: PollAnswer[];
  contributionOrders!: ContributionOrder[];
  popularSearches!: string[];
  /** Videos that viewers have sent in. They stay out of the catalogue until somebody has looked at them. */
  uploads!: { userId: string; item: SeedContent }[];
  private orderCount!: number;
  /** Ids of what visitors have made, oldest first. */
  private added!: Partial<Record<CollectionName, Set<string>>>;
  private indexes = new WeakMap<Kept[], Map<string, Kept>>();

  constructor(private readonly makeSeed: () => Seed) {
    this.reset();
  }

  reset(): void {
    this.records = this.makeSeed();
    this.added = {};
    this.lists = new Map();
    this.likes = [];
    this.ratings = [];
    this.pollAnswers = [];
    this.contributionOrders = [];
    this.uploads = [];
    this.popularSearches = [...this.records.searchSuggestions];
    this.orderCount = 1000 + this.records.orders.length;
    for (const user of this.records.users) this.takeIn(user);
  }

  find<Name extends CollectionName>(collection: Name, id: string | undefined): Seed[Name][number] | undefined {
    if (!id) return undefined;
    const kept = this.indexOf(this.records[collection] as Kept[]).get(id);
    const uploaded = !kept && collection === 'content' ? this.uploads.find(({ item }) => item._id === id)?.item : undefined;
    return (kept ?? uploaded) as Seed[Name][number] | undefined;
  }

  /** Keeps what a visitor has made. Of too many the oldest goes, and is told; those of the catalogue stay. */
  add<Name extends CollectionName>(collection: Name, record: Seed[Name][number]): Kept | undefined {
    const ids = (this.added[collection] ??= new Set()).add(record._id);
    const list: Kept[] = this.records[collection];
    list.push(record);
    if (ids.size <= mostAdded) return undefined;
    const [oldest] = ids;
    ids.delete(oldest!);
    const place = list.findIndex(({ _id }) => _id === oldest);
    Object.assign(this.records, { [collection]: list.toSpliced(place, place < 0 ? 0 : 1) });
    return { _id: oldest! };
  }

  isAdded = (collection: CollectionName, id: string): boolean => Boolean(this.added[collection]?.has(id));

  /** Records by id, gathered again when a list has grown or was replaced. */
  private indexOf(list: Kept[]): Map<string, Kept> {
    let index = this.indexes.get(list);
    if (!index || index.size !== list.length) {
      index = new Map(list.map((record) => [record._id, record]));
      this.indexes.set(list, index);
    }
    return index;
  }

  listsOf(userId: string): PersonalLists {
    let lists = this.lists.get(userId);
    if (!lists) {
      lists = { watchLater: [], continueWatching: [], history: [] };
      this.lists.set(userId, lists);
    }
    return lists;
  }

  packagesOf(user: SeedUser): UserPackage[] {
    const now = Date.now();
    return (user.packages ?? []).filter(({ expiresAt }) => expiresAt && Date.parse(expiresAt) >= now);
  }

  ordersOf(userId: string): OrderRecord[] {
    return this.records.orders.filter(({ senderId }) => senderId === userId).sort((a, b) => b.createdAt.localeCompare(a.createdAt));
  }

  likesOf(videoId: string): LikeRecord[] {
    return this.likes.filter((like) => like.liked && like.videoId === videoId);
  }

  /** The likes given here, on top of those that the record came with. */
  likeCount(videoId: string): number {
    return (this.find('content', videoId)?.likes ?? 0) + this.likesOf(videoId).length;
  }

  /** The catalogue's rating moved by those given here, as if twenty people had rated before. */
  totalRating(id: string): number | undefined {
    const before = (this.find('content', id) ?? this.find('series', id))?.totalRating;
    const given = this.ratings.filter(({ contentId }) => contentId === id).map(({ rating }) => rating);
    if (!given.length) return before;
    const weight = before ? 20 : 0;
    const sum = given.reduce((total, rating) => total + rating, (before ?? 0) * weight);
    return Math.round((sum / (weight + given.length)) * 10) / 10;
  }

  nextOrderNumber(): string {
    this.orderCount += 1;
    return `ORD-${this.orderCount}`;
  }

  /** Unfolds the lists that a seeded user brings along. */
  takeIn(user: SeedUser): void {
    const lists = this.listsOf(user._id);
    lists.watchLater = user.watchLater ?? lists.watchLater;
    lists.continueWatching = user.continueWatching ?? lists.continueWatching;
    lists.history = lists.continueWatching.map(({ videoId }) => videoId);
    for (const videoId of user.liked ?? []) {
      this.likes.push({ _id: `${user._id.slice(0, 12)}${videoId.slice(12)}`, videoId, userId: user._id, liked: true, status: 1 });
    }
  }

  /** Removes a user with everything that is theirs alone; orders stay, as books must. */
  forget(userId: string): void {
    this.records.users = this.records.users.filter(({ _id }) => _id !== userId);
    this.records.comments = this.records.comments.filter((comment) => comment.userId !== userId);
    this.likes = this.likes.filter((like) => like.userId !== userId);
    this.ratings = this.ratings.filter((rating) => rating.userId !== userId);
    this.lists.delete(userId);
  }
}
