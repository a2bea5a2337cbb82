import type { ContentRecord, SeriesRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { storedUser } from '../../services/store/session';

const create: SDKFactory['create'] = (key) => new SDKFactory().create(key);

/** What the viewer began, as far as the back end tells. Whoever has begun nothing has no list yet. */
async function resumePoint(id: string): Promise<ContentRecord | undefined> {
  const begun = await create('continue-watching').getContinueWatchingPlaylist();
  return begun?.content?.find(({ _id }) => _id === id);
}

async function getVideo(id: string): Promise<ContentRecord> {
  const video = await create('drives').getVideoById(id);
  if (!video) throw new Error(`There is no content ${id}.`);
  return video;
}

export const getSeries = (id: string): Promise<SeriesRecord | undefined> => create('series').getSeriesById(id);

/** The video, with the place where the viewer left it. */
export async function loadVideoContent(id: string, isSignedIn = false, withoutResume = false): Promise<ContentRecord> {
  const [video, begun] = await Promise.all([getVideo(id), isSignedIn && !withoutResume ? resumePoint(id) : undefined]);
  return begun ? { ...video, ...begun } : video;
}

/** The episode at which the viewer left the series, else its first one. */
export async function loadSeriesContent(id: string, isSignedIn = false): Promise<ContentRecord> {
  const begun = isSignedIn ? await resumePoint(id) : undefined;
  const series = begun ?? (await getSeries(id));
  const episode = series?.videos?.[begun?.episodeNumber ?? 0];
  if (!series || !episode) throw new Error(`The series ${id} has no such episode.`);
  const video = await getVideo(typeof episode === 'string' ? episode : episode._id);
  const currentTime = begun?.currentTime ?? 0;
  return { ...video, ...(currentTime > 0 && { currentTime }), seriesName: series.seriesName };
}

/** Any item with its resume point, marked when it is blocked where the device is. */
export async function loadContent(id: string, kind: string, isSignedIn = false, withoutResume = false): Promise<ContentRecord> {
  const [country, item] = await Promise.all([
    create('location-currency').getCountryName(),
    kind === 'video' ? loadVideoContent(id, isSignedIn, withoutResume) : loadSeriesContent(id, isSignedIn),
  ]);
  return country && item.countries?.includes(country) ? { ...item, isGeoBlocked: true } : item;
}

/** Asks for the lists that belong with an item, so that they are known when a screen wants them. */
export async function loadPlaylists(playlistId: string): Promise<void> {
  const isSignedIn = Boolean(await storedUser());
  await Promise.all([
    create('playlists').getMoreFromPlaylist(playlistId),
    isSignedIn && playlistId !== 'continue_watching' && create('continue-watching').getContinueWatchingPlaylist(),
    isSignedIn && create('watch-later').getWatchLaterPlaylist(),
  ]);
}

export async function loadContentAndPlaylists(
  id: string,
  kind: string,
  playlistId: string,
  isSignedIn = false,
  withoutResume = false,
): Promise<[ContentRecord, undefined]> {
  const [item] = await Promise.all([loadContent(id, kind, isSignedIn, withoutResume), loadPlaylists(playlistId)]);
  return [item, undefined];
}

/** The hosted player page of the item; nothing when there is no such item. */
export async function getPlayerUrl(key: string): Promise<string | undefined> {
  const content = (await create('zemblo').getContentDetails(key))?.content;
  if (!content) return undefined;
  if (!content.webhookResponse) throw new Error(`${key} has nothing to play.`);
  return content.webhookResponse.playerUrl;
}
