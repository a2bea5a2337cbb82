import { decodeContentId, getEpisodeContentId } from '../../core/utilities/contentKey';
import type { ContentRecord } from '../../services/records';

export type PlayAction =
  /** The viewer has no right to it yet. */
  { does: 'signIn' } | { does: 'buy'; contentId: string } | { does: 'play'; key: string };

/** What a press on Play does for the item of a page. Fails for a series that has nothing to play. */
export function playAction(key: string, content: ContentRecord | undefined, isUserAuthorized: boolean): PlayAction {
  if (!content?.playable) return isUserAuthorized ? { does: 'buy', contentId: key } : { does: 'signIn' };
  const isSeries = decodeContentId(key).contentType === 'series';
  return { does: 'play', key: isSeries ? currentEpisode(key, content) : key };
}

/** The key of the episode at which the viewer stands, else of the first one. */
function currentEpisode(key: string, { seasons = [], seasonId, episodeId }: ContentRecord): string {
  const [, seriesId = '', ...playlistId] = key.split('-');
  const season = seasons.find(({ _id }) => _id === seasonId) ?? seasons.find(({ content }) => content?.length);
  const episode = episodeId ?? season?.content?.[0]?._id;
  const seasonOfEpisode = seasonId ?? season?._id;
  if (!episode || !seasonOfEpisode) throw new Error(`The series ${seriesId} has no episode to play.`);
  return getEpisodeContentId(episode, seasonOfEpisode, seriesId, playlistId.join('-'));
}

export function playLabel(content: Pick<ContentRecord, 'isNews' | 'currentTime'> | undefined, startWatching = 'Start Watching') {
  if (content?.isNews) return 'Start Reading';
  return (content?.currentTime ?? 0) > 0 ? 'Resume' : startWatching;
}
