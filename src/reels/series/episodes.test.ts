/*
 * Checks the helpers for episodes with small inputs: their order, the tabs of the list, stream
 * addresses and the clock.
 */
import { expect, it } from 'vitest';
import { clock, inOrder, rangeAt, rangesOf, streamOf } from './episodes';

it('plays numbered episodes first, and the others as they came', () => {
  // Numbers 1, 2 and 3 stand at places 2, 4 and 0; places 1 and 3 have none and follow.
  const numbers = [3, undefined, 1, undefined, 2];
  const episodes = numbers.map((shortReelEpisodeNo, index) => ({ _id: `${index}`, title: '', shortReelEpisodeNo }));
  expect(
    inOrder(episodes)
      .map(({ _id }) => _id)
      .join(''),
  ).toBe('24013');
});

it.each([
  [1, '1-1', 0],
  [20, '1-20', 0],
  [21, '1-20 21-21', 1],
  [45, '1-20 21-40 41-45', 2],
])('%i episodes stand under the tabs %s', (count, tabs, last) => {
  // 20 and 21 lie on either side of the edge where a second tab begins.
  expect(
    rangesOf(count)
      .map(({ from, to }) => `${from}-${to}`)
      .join(' '),
  ).toBe(tabs);
  expect(rangeAt(count - 1)).toBe(last);
});

it('finds the stream of a quality beside the one that the record names', () => {
  // The query holds a slash and `/hls` as well, so replacing the file name must not be misled by
  // it.
  const webhookResponse = { accessUrl: 'https://media.example/a/hls/playlist.m3u8?x=/hls' };
  const streams = [0, 1, 4].map((quality) => streamOf({ webhookResponse }, quality));
  expect(streams).toEqual(
    ['playlist-plain', '1080p/1080p-plain', '360p/360p-plain'].map((name) => `https://media.example/a/hls/${name}.m3u8`),
  );
  expect(streamOf({}, 0)).toBeUndefined();
});

it('tells the time', () => {
  // 75.6 is cut, not rounded, and 3725 seconds, 62 minutes and 5 seconds, show without their hour.
  expect([0, 75.6, 3725].map(clock).join(' ')).toBe('00:00 01:15 02:05');
});
