import type { AudioTrack } from '../platform/audioPlayer/contract';
import type { ContentRecord } from '../services/records';
import { coverOf } from './coverOf';

const PART = 16;

/**
 * The address of a protected stream as the streaming server opens it to this app and this item: its playlist carries
 * the beginnings of both ids.
 */
export const createSalt = (accessUrl: string, encodeId = '', videoAppId = '') =>
  accessUrl.replace('playlist', () => `playlist-${videoAppId.slice(0, PART)}${encodeId.slice(0, PART)}`);

/** What the device's player needs of an item. A protected stream goes before the plain file. */
export function createTrack(item: ContentRecord, videoAppId?: string): AudioTrack {
  const { accessUrl, sourceUrl } = item.webhookResponse ?? {};
  return {
    ...(accessUrl ? { url: createSalt(accessUrl, item.encodeId, videoAppId), type: 'hls' } : { url: sourceUrl }),
    title: item.title,
    genre: item.genre,
    // A back end may know a track by another picture alone.
    artwork: item.verticalThumbnail || coverOf(item).uri,
    duration: item.videoMetadata?.duration ?? 0,
    artist: item.title,
    album: '',
  };
}
