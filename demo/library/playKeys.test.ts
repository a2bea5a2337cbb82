/*
 * Checks that a key in a media address opens one stream and no other, and that it lapses, with a
 * fake clock instead of a wait.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { openedFile, opens, withKey } from './playKeys';

afterEach(() => vi.useRealTimers());

it('opens one stream for some hours', () => {
  vi.useFakeTimers();
  const file = 'streams/harbour/hls/playlist.m3u8';
  const opened = withKey(`/media/${file}`).replace('/media/', '');
  expect(openedFile(opened)).toBe(file);
  expect(openedFile(file)).toBeUndefined();
  expect(openedFile(opened.replace('harbour', 'orbit'))).toBeUndefined();
  // The salt is the first 16 characters of the app's id, then `harbour` whole, since it is shorter
  // than that.
  const salted = opened.replace('playlist', 'playlist-app0123456789abcharbour');
  expect([openedFile(salted, 'app0123456789abcdef'), openedFile(salted, 'other')]).toEqual([
    file,
    file.replace('playlist', 'playlist-app0123456789abcharbour'),
  ]);
  expect(openedFile('posters/harbour.webp')).toBe('posters/harbour.webp');
  const key = new URL(withKey('/embed6?video=harbour'), 'http://demo').searchParams.get('key');
  expect([opens('harbour', key), opens('orbit', key), opens('harbour', null)]).toEqual([true, false, false]);
  // A key lasts six to seven hours, so eight is past it at whatever minute the test starts.
  vi.advanceTimersByTime(8 * 3600_000);
  expect([openedFile(opened), opens('harbour', key)]).toEqual([undefined, false]);
});
