import { expect, it, vi } from 'vitest';
import { files } from '../platform/files';
import type { ContentRecord } from '../services/records';
import { addressOfDownload, downloads } from './downloads';
import type { DownloadItem } from './DownloadStore';

it.each<[DownloadItem['downloadingStatus'] | undefined, string | undefined]>([
  ['downloaded', 'file:///a/a.mp4'],
  // The beginning of the film lies there already, and would end in the middle.
  ['downloading', undefined],
  ['queued', undefined],
  [undefined, undefined],
])('a film plays from the phone once it is whole: %s', async (downloadingStatus, address) => {
  vi.spyOn(files, 'addressOf').mockImplementation(async (path) => `file:///${path}`);
  const video = { _id: 'a', title: 'Film' } as ContentRecord;
  vi.spyOn(downloads, 'find').mockReturnValue(downloadingStatus && { contentId: 'a', video, downloadingStatus });
  expect(await addressOfDownload('a')).toBe(address);
});
