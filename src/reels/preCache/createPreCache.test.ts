/*
 * Drives the playlist cache through mocked means: `read` plays the network, `write` the disk, and
 * `keep` the storage that outlasts a restart. The tests hand reels to `cache`, wait until its
 * queue has run dry, and compare the recorded calls with what `addressOf` then gives. The mocks
 * are shared, so their calls are wiped before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { chooseRendition, createPreCache, withWholeAddresses } from './createPreCache';

const reel = (_id: string, folder = _id) => ({ _id, url: `https://media.example/${folder}/playlist.m3u8` });
const read = vi.fn(async (address: string): Promise<string> => {
  if (address.includes('/dead/')) throw new Error('404');
  return address.endsWith('/playlist-plain.m3u8') ? '#EXTM3U\n360p/360p-plain.m3u8\n720p/720p-plain.m3u8\n' : '#EXTM3U\na.ts\nb.ts';
});
const write = vi.fn(async (name: string, _text: string) => `file:///${name}`);
const keep = vi.fn(async () => undefined);
const written = () => write.mock.calls.map(([name]) => name).join(' ');
// Clearing drops the recorded calls but leaves the implementations above in place.
beforeEach(() => vi.clearAllMocks());

it('prepares each reel once, the newest page first, past a dead one', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const cache = createPreCache({ read, write, keep });
  const working = cache.cache([reel('a'), reel('b'), reel('b')]);
  // Reel a is already being read when this call comes. So c and d go ahead of the waiting b, the
  // second a is dropped, and the loop of the first call works through them all.
  void cache.cache([reel('c', 'dead'), reel('d'), reel('a')]);
  await working;
  expect(written()).toBe('a.m3u8 d.m3u8 b.m3u8');
  expect(write.mock.calls[0]![1]).toBe('#EXTM3U\nhttps://media.example/a/720p/a.ts\nhttps://media.example/a/720p/b.ts');
  expect(keep).toHaveBeenCalledTimes(3);
  expect([reel('a'), reel('a', 'other'), reel('c', 'dead')].map(cache.addressOf)).toEqual(['file:///a.m3u8', undefined, undefined]);
});

it('writes nothing outside its folder, and forgets what could not be written', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  write.mockRejectedValueOnce(new Error('The disk is full.'));
  const cache = createPreCache({ read, write, keep }, { known: { url: reel('known').url, address: 'file:///known.m3u8' } });
  await cache.cache([
    reel('../../evil'),
    { _id: 'film', url: 'https://media.example/film.mp4' },
    { _id: 'none' },
    reel('known'),
    reel('full'),
  ]);
  // A write that fails is still a recorded call, so the name stands here although no address was
  // kept.
  expect(written()).toBe('full.m3u8');
  expect(keep).not.toHaveBeenCalled();
  expect(cache.addressOf(reel('full'))).toBeUndefined();
});

it('keeps the address of a rendition that is not too heavy where no playlist can lie on the device', async () => {
  const bits = (size: number, rendition: string) =>
    `#EXT-X-STREAM-INF:AVERAGE-BANDWIDTH=1,BANDWIDTH=${size}\n${rendition}/${rendition}-plain.m3u8\n`;
  // The limit of 2,000,000 rules out 720p and leaves 480p. The average stands first in the line to
  // show that it is not the number taken.
  read.mockResolvedValueOnce(`#EXTM3U\n${bits(3_000_000, '720p')}${bits(900_000, '480p')}`);
  const cache = createPreCache({ read, keep, mostBits: 2_000_000 });
  await cache.cache([reel('a')]);
  expect(cache.addressOf(reel('a'))).toBe('https://media.example/a/480p/480p-plain.m3u8');
  expect(read).toHaveBeenCalledTimes(1);
});

it('reads lists with any line ends', () => {
  // Names are sorted as text, 1080 before 360 before 720, so 720 is the last.
  expect(chooseRendition('360p/x.m3u8\r\n1080p/x.m3u8 \r\n720p/x.m3u8')).toBe('720');
  expect(chooseRendition('#EXTM3U')).toBeUndefined();
  expect(withWholeAddresses('#EXTINF:4\r\na.ts\r\nb.ts?x=1\r', 'https://m/')).toBe('#EXTINF:4\r\nhttps://m/a.ts\r\nhttps://m/b.ts?x=1\r');
});
