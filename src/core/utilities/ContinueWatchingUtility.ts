import { outbox } from '../../services/outbox';
import type { ContentDetailsReply, ContentRecord, SeriesRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import type { DataContextValue } from '../context/DataContext';
import type { ContinueWatchingContextValue } from '../lists/ContinueWatchingContext';
import { nextEpisode } from './nextEpisode';

type Lists = Pick<ContinueWatchingContextValue, 'addToContinueWatching' | 'removeFromContinueWatching'>;

/** So little that it starts at the beginning, yet enough to count as begun. */
const JUST_BEGUN = 0.1;

const create: SDKFactory['create'] = (key) => new SDKFactory().create(key);
const getContent = async (key: string, userId?: string) => (await create('zemblo').getContentDetails(key, userId))?.content;
const report = (error: unknown) => console.error('error while adding content to continue watching: ', error);

const lengthOf = ({ videoMetadata, webhookResponse }: ContentRecord) => videoMetadata?.duration || webhookResponse?.duration || 0;

/** Beside its episode a series may come as its seasons alone. */
export const isNamed = (series: SeriesRecord | undefined) => Boolean(series?.title);

/** In the list an episode goes under the name and the pictures of its series. */
async function addContinueWatching(
  item: ContentRecord,
  duration: number,
  seasonId: string | undefined,
  seriesId: string | undefined,
  lists: Pick<Lists, 'addToContinueWatching'>,
  known?: SeriesRecord,
): Promise<void> {
  const series = isNamed(known) || !seriesId ? known : await create('series').getSeriesById(seriesId);
  const { title, horizontalThumbnail, verticalThumbnail } = series ?? item;
  await lists.addToContinueWatching({ ...item, title, horizontalThumbnail, verticalThumbnail }, duration, seasonId, seriesId);
}

/** What the player holds of the item anyway, and need not ask for. */
interface Known {
  content: ContentRecord;
  series?: SeriesRecord;
}

/** The same at the end of an episode. The player may have begun to ask for the next one. */
interface KnownAtEnd extends Pick<Known, 'content'> {
  detailsOnTheirWay: (key: string) => Promise<Partial<ContentDetailsReply> | undefined> | undefined;
}

async function add(key: string, position: number, duration: number, lists: Lists, known?: Known) {
  const [, , seasonId, seriesId] = key.split('-');
  const content = known?.content ?? (await getContent(key));
  if (!content) return;
  const left = { ...content, currentTime: Math.round(position) };
  await addContinueWatching(left, duration, seasonId, seriesId, lists, known?.series);
}

async function remove(
  key: string,
  episodes: ContentRecord[] | undefined,
  series: SeriesRecord | undefined,
  lists: Lists,
  { isUserAuthorized, user }: Pick<DataContextValue, 'isUserAuthorized' | 'user'>,
  known?: KnownAtEnd,
) {
  const [letter, id = '', seasonId = '', seriesId, playlistId] = key.split('-');
  const content = known?.content ?? (await getContent(key));
  const removed = content && lists.removeFromContinueWatching(content);
  if (!seriesId) return void (await removed);

  const next = await nextEpisode({ id, seasonId }, episodes, series);
  if (!next) return;
  const nextKey = [letter, next.item._id, next.seasonId, seriesId, playlistId].join('-');
  const asked = known?.detailsOnTheirWay(nextKey);
  const episode = asked ? (await asked)?.content : await getContent(nextKey, isUserAuthorized ? user?._id : '');
  if (!episode) return;
  const begun = { ...episode, currentTime: episode.currentTime || JUST_BEGUN };
  // The length is the next episode's own: the back end learns it for good.
  await addContinueWatching(begun, lengthOf(episode), next.seasonId, seriesId, lists, series);
}

/** The last change of the list that was begun here. */
let change: Promise<unknown> = Promise.resolve();

/** What leaving a video does to the viewer's list. Both return at once; the player may be gone before they end. */
export const ContinueWatchingUtility = {
  addContinueWatching,

  /** Resolves when the back end knows the place that was left last: only then it can tell of it. */
  settled: () => change.then(outbox.settled),

  /** Left part-way, at a position in seconds. */
  addContentToContinueWatching(key: string, position: number, duration: number, lists: Lists, known?: Known) {
    change = add(key, position, duration, lists, known).catch(report);
  },

  /** Watched to its end. After an episode, the next one waits in the list. */
  removeContentFromContinueWatching(
    key: string,
    _duration: number,
    episodes: ContentRecord[] | undefined,
    series: SeriesRecord | undefined,
    lists: Lists,
    user: Pick<DataContextValue, 'isUserAuthorized' | 'user'>,
    known?: KnownAtEnd,
  ) {
    change = remove(key, episodes, series, lists, user, known).catch(report);
  },
};
