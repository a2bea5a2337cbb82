/*
 * Checks when a film on the phone is handed to players, who may take which item along, and which
 * address a film is fetched from. The first and last tests work on the one shared store with the
 * files layer spied on, while the middle one calls a plain function. The spy that the first leaves
 * on `find` is taken off in the last, which adds and removes for real.
 */
import { expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { TOASTER_REF } from '../base/Toast';
import { files } from '../platform/files';
import type { ContentRecord } from '../services/records';
import { addressOfDownload, downloads } from './downloads';
import type { DownloadItem } from './DownloadStore';
import { isDownloadable, type Viewer } from './isDownloadable';

it.each<[DownloadItem['downloadingStatus'] | undefined, string | undefined]>([
  ['downloaded', 'file:///a/a.mp4'],
  // The beginning of the film lies there already, and would end in the middle.
  ['downloading', undefined],
  ['queued', undefined],
  [undefined, undefined],
])('a film plays from the phone once it is whole: %s', async (downloadingStatus, address) => {
  // The path comes back in the address, so the first row also checks `filmPath`: id "a" without
  // any source address gives "a/a.mp4".
  vi.spyOn(files, 'addressOf').mockImplementation(async (path) => `file:///${path}`);
  const video = { _id: 'a', title: 'Film' } as ContentRecord;
  // Without a status the `&&` yields undefined, which stands for an item that is not in the store.
  vi.spyOn(downloads, 'find').mockReturnValue(downloadingStatus && { contentId: 'a', video, downloadingStatus });
  expect(await addressOfDownload('a')).toBe(address);
});

// Each row changes one thing in an item and a viewer that would otherwise pass, so a false can
// come from that one condition alone.
it.each<[string, Partial<ContentRecord>, Partial<Viewer>, boolean]>([
  ['a film', {}, {}, true],
  ['for a guest', {}, { isUser: false }, false],
  ['in a browser', {}, { isNative: false }, false],
  ['where the customer offers none', {}, { theme: {} }, false],
  ['that is not bought', { playable: false }, {}, false],
  ['that its owner keeps', { isDownloadble: false }, {}, false],
  ['that is live', { live: true }, {}, false],
  ['a whole series', { seasons: [{ _id: 's1', title: 'Season 1', content: [] }] }, {}, false],
])('what can be taken along: %s', (_what, item, viewer, expected) => {
  const film = { isDownloadble: true, playable: true, ...item };
  expect(isDownloadable(film, { theme: { screens: { downloadScreen: true } }, isUser: true, isNative: true, ...viewer })).toBe(expected);
});

it.each([
  [
    'its record names the file',
    { downloadUrl: 'https://a/own.mp4', webhookResponse: { accessUrl: 'https://a/list.m3u8' } },
    'https://a/own.mp4',
  ],
  ['the back end does', { webhookResponse: { sourceUrl: 'https://a/old.mp4' } }, 'https://a/today.mp4'],
])('a film is fetched from where %s', async (_who, video, expected) => {
  // This answer is there for both rows. The first must not use it, as its record has both
  // `accessUrl` and `downloadUrl`; the second has no `downloadUrl`, so the answer wins over its
  // `sourceUrl`.
  await answerWith({ 'GET drives/videos/a/src': { videoUrl: 'https://a/today.mp4' } });
  await beSignedIn('asha');
  const fetched = vi.spyOn(files, 'fetch').mockResolvedValue();
  const show = vi.fn();
  TOASTER_REF.current = { current: { show, hide: () => undefined } };
  vi.spyOn(downloads, 'find').mockRestore();
  expect(await downloads.add({ _id: 'a', title: 'Film', ...video } as ContentRecord)).toBe(true);
  // `add` may resolve before the film is fetched, so the fetch and the toast are both waited for.
  await vi.waitFor(() => expect(fetched).toHaveBeenCalledWith(expect.objectContaining({ address: expected })));
  await vi.waitFor(() => expect(show.mock.calls).toEqual([['Film Downloaded', 'success']]));
  // Both rows use id "a" in the same store, so the first has to take it out before the second
  // begins.
  await downloads.remove('a');
  fetched.mockRestore();
});
