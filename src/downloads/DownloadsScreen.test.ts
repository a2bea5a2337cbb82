/*
 * Runs the downloads screen on the shared store with only the phone's files replaced by a set of
 * paths. Pictures arrive at once, while a film's request stays open until the test reports
 * progress, ends it or has it aborted, so each state can be looked at in turn. The first test
 * takes two films from queued to gone; the second checks that coming back to the screen has the
 * list looked through again.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import type { Fetch, Files } from '../platform/files/contract';
import type { ContentRecord } from '../services/records';

/** The phone's disk, and the film that is being fetched. */
const disk = vi.hoisted(() => ({ files: new Set<string>(), film: undefined as (Fetch & { end(): void }) | undefined }));
vi.mock('../platform/files', () => ({
  files: {
    addressOf: async (path) => (disk.files.has(path) ? `file:${path}` : undefined),
    fetch: (request) =>
      new Promise<void>((resolve, reject) => {
        // The store waits for an aborted transfer to be over before it deletes the folder, so
        // without this rejection a removal would hang.
        request.signal!.onabort = () => reject(new Error('Given up'));
        const end = () => {
          disk.files.add(request.path);
          resolve();
        };
        if (/picture/.test(request.path)) end();
        else disk.film = { ...request, end };
      }),
    write: async (path) => path,
    isText: async () => false,
    async removeFolder(folder) {
      // The slash keeps folder "a" from taking the files of a folder "ab" along.
      for (const path of disk.files) if (path.startsWith(`${folder}/`)) disk.files.delete(path);
    },
  } satisfies Files,
}));

import { downloads } from './downloads';
import DownloadsScreen from './DownloadsScreen';

const film = (_id: string) =>
  ({
    _id,
    title: `Film ${_id}`,
    horizontalThumbnail: `https://pictures.example/${_id}.jpg`,
    webhookResponse: { playerUrl: `/embed?${_id}`, sourceUrl: `https://films.example/${_id}.mp4` },
  }) as ContentRecord;

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  wear();
  await beViewer('asha');
  await answerWith({});
});
afterEach(() => void vi.restoreAllMocks());

it('films show how far they are, play from the phone once they are there, and can be given up', async () => {
  await downloads.add(film('a'));
  await downloads.add(film('b'));
  const { buttons, lines, press, told, views, went } = openScreen(DownloadsScreen, {}, 390);
  await vi.waitFor(() => expect(lines()).toEqual(['Downloads', 'Film a', 'Downloading... 0%', 'Film b', 'Download Queued 0%']));
  // Until the film's request has been made this throws, and waitFor tries again. 3e6 of 1e7 bytes
  // is 30 per cent.
  await vi.waitFor(() => disk.film!.onProgress!(3e6, 1e7));
  await vi.waitFor(() => expect(lines()).toContain('Downloading... 30%'));
  const pictures = () => views('img').map(({ src }) => src);
  press('Play Film a');
  const route = { id: 'v-a-a', title: 'film-a' };
  await vi.waitFor(() => expect(went).toEqual([['navigate', 'watch', { ...route, contentUrl: '/embed?a', video: film('a') }]]));
  // Emptied in place, because the screen's helper goes on pushing to this same array.
  went.length = 0;
  expect(pictures()).toEqual(['https://pictures.example/a.jpg', 'https://pictures.example/b.jpg']);
  // No further progress is told, so the size is the last total: 1e7 bytes, shown as 10 MB.
  disk.film!.end();
  await vi.waitFor(() => expect(lines()).toEqual(['Downloads', 'Film a', '10 MB', 'Download complete', 'Film b', 'Downloading... 0%']));
  expect(told).toEqual(['Film a Downloaded']);
  // Without a connection they are all that there is.
  await vi.waitFor(() => expect(pictures()).toEqual(['file:a/picture.jpg', 'https://pictures.example/b.jpg']));
  press('Options of Film a');
  press('Play Video');
  await vi.waitFor(() => expect(went).toEqual([['navigate', 'watch', { ...route, offlineVideoUri: 'file:a/a.mp4' }]]));
  expect(buttons()).not.toContain('Delete download');

  press('Options of Film a');
  press('Delete download');
  await vi.waitFor(() => expect(told).toEqual(['Film a Downloaded', 'Video deleted']));
  press('Options of Film b');
  press('Cancel');
  await vi.waitFor(() => expect(lines()).toContain('No Videos Found'));
  // Cancelling b aborts its request and deletes its picture too. It says nothing, so there are
  // still two messages.
  await vi.waitFor(() => expect([disk.film!.signal!.aborted, [...disk.files], told.length]).toEqual([true, [], 2]));
});

it('what has expired goes when somebody looks at the list again', async () => {
  const { cover, uncover } = openScreen(DownloadsScreen, {}, 390);
  const reload = vi.spyOn(downloads, 'reload');
  cover();
  expect(reload).not.toHaveBeenCalled();
  uncover();
  expect(reload).toHaveBeenCalled();
});
