/*
 * Starts the app's playlist cache as a given device and looks at which addresses it knows and what
 * it asked the network for. A map stands in for the disk, and a stubbed `fetch` answers both the
 * back end, by page number, and the media host, whose requests alone are noted in `asked`. The map
 * lies outside the modules under test, so a second start finds the files of the first.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';

const disk = vi.hoisted(() => new Map<string, string>());
vi.mock('../../platform/files', () => ({
  files: {
    addressOf: async (path: string) => (disk.has(path) ? `file:${path}` : undefined),
    write: async (path: string, text: string) => (disk.set(path, text), `file:${path}`),
  },
}));

const reel = (_id: string) => ({ _id, title: _id, url: `https://media.example/${_id}/playlist.m3u8` });
const LIST = '#EXT-X-STREAM-INF:BANDWIDTH=900000\n480p/480p-plain.m3u8\n#EXT-X-STREAM-INF:BANDWIDTH=3000000\n720p/720p-plain.m3u8';

/** The app begins on a device. What it has kept there stays. */
async function start(device: string) {
  // The cache lives in a variable of its module, and `start` returns at once when there is one.
  // Without fresh modules a second start would do nothing.
  vi.resetModules();
  vi.stubEnv('VANTOR_DEVICE', device);
  const { preCache } = await import('./preCache');
  await preCache.start();
  return (id: string) => preCache.addressOf(reel(id));
}

let asked: string[];
beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  disk.clear();
  const pages = new Map([
    ['0', [reel('a')]],
    ['1', [reel('b')]],
  ]);
  await answerWith({});
  asked = [];
  vi.stubGlobal('fetch', async (address: string) => {
    const url = new URL(address);
    if (url.hostname !== 'media.example')
      return Response.json({ status: { code: 200 }, data: pages.get(url.searchParams.get('pageNum')!) });
    asked.push(url.pathname);
    return new Response(url.pathname.endsWith('/playlist-plain.m3u8') ? LIST : '#EXTM3U\n1.ts');
  });
});
afterEach(() => void vi.unstubAllEnvs());

it('an Android phone has the first reels’ lists on its disk, also after the next start, but for those that have gone', async () => {
  const addressOf = await start('android');
  // `start` has handed over both pages by now, but does not wait for their playlists.
  await vi.waitFor(() => expect([addressOf('a'), addressOf('b')]).toEqual(['file:reels/a.m3u8', 'file:reels/b.m3u8']));
  expect(disk.get('reels/a.m3u8')).toBe('#EXTM3U\nhttps://media.example/a/720p/1.ts');
  disk.delete('reels/b.m3u8');
  asked = [];
  const again = await start('android');
  await vi.waitFor(() => expect(again('b')).toBe('file:reels/b.m3u8'));
  expect(again('a')).toBe('file:reels/a.m3u8');
  // The file of b has gone, so its kept entry is dropped and both its lists are read again. Reel a
  // still has its file and costs no request.
  expect(asked).toEqual(['/b/playlist-plain.m3u8', '/b/720p/720p-plain.m3u8']);
});

it('an iPhone goes straight to a picture that is not finer than its screen; a browser asks for nothing', async () => {
  const addressOf = await start('ios');
  await vi.waitFor(() => expect(addressOf('a')).toBe('https://media.example/a/480p/480p-plain.m3u8'));
  // Reel b, from the page named first, is finished before a. Once a has its address, no late
  // request can land in the emptied list.
  asked = [];
  const inBrowser = await start('');
  expect([asked, inBrowser('a')]).toEqual([[], undefined]);
});
