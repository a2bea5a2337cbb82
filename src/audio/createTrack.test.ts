/*
 * Checks which address and which picture createTrack picks from an item, and in what order it
 * prefers them. Nothing is fetched, since the addresses are only compared as text.
 */
import { expect, it } from 'vitest';
import { createTrack } from './createTrack';

const file = 'https://media.example/raga.mp3';
const stream = 'https://media.example/playlist/a1/playlist.m3u8?key=k';
/**
 * Both ids are longer than the 16 characters that go into the address: 'app-0123456789-a' and
 * 'item-0123456789-' are left. Only the first 'playlist' of the stream is changed.
 */
const app = 'app-0123456789-abcdef';
const encodeId = 'item-0123456789-abcdef';

it.each([
  ['a file', { sourceUrl: file }, file, undefined],
  [
    'a protected stream',
    { accessUrl: stream, sourceUrl: file },
    'https://media.example/playlist-app-0123456789-aitem-0123456789-/a1/playlist.m3u8?key=k',
    'hls',
  ],
  ['a stream without a playlist', { accessUrl: 'https://media.example/live' }, 'https://media.example/live', 'hls'],
  ['an empty address', { accessUrl: '', sourceUrl: file }, file, undefined],
  ['nothing', undefined, undefined, undefined],
])('plays %s', (_what, webhookResponse, url, type) => {
  const track = createTrack({ _id: 't1', title: 'Raga One', encodeId, webhookResponse }, app);
  // Without videoMetadata the duration falls back to 0.
  expect(track).toMatchObject({ title: 'Raga One', duration: 0 });
  expect([track.url, track.type]).toEqual([url, type]);
});

it.each([
  [{ verticalThumbnail: 'upright', thumbnail: 'square' }, 'upright'],
  [{ thumbnail: 'square', horizontalThumbnail: 'wide' }, 'square'],
  [{ horizontalThumbnail: 'wide' }, 'wide'],
])('of %j the lock screen shows the %s one', (pictures, artwork) => {
  expect(createTrack({ _id: 't1', title: 'Raga One', ...pictures }).artwork).toBe(artwork);
});
