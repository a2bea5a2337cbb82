import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { soon } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { settings } from '../base/settings';
import { queryClient } from '../core/data/client';
import type { CastStatus } from '../platform/cast/contract';
import type { ThemeConfig } from '../services/records';
import { NativeStorage } from '../services/store/NativeStorage';
import ContentScreen from './ContentScreen';

/**
 * Vitest lifts `vi.mock` above the imports, so what the factories use has to be hoisted too. The
 * device is set here for the same reason: a plain assignment would run after the imported modules
 * had been evaluated.
 */
const phone = vi.hoisted(() => {
  process.env.VANTOR_DEVICE = 'android';
  return {
    // Does nothing until the page watches the cast; `watch` then puts the page's listener here, so
    // that a test can report a status by calling `phone.tell`.
    tell: (_status: CastStatus) => {},
    done: [] as unknown[][],
    fails: false,
    download: {} as { status?: string; progress?: number },
    advert: undefined as ((advert: null) => void) | undefined,
  };
});
vi.mock('../platform/cast', () => {
  // Makes a named cast command that writes its name and arguments to `phone.done`, so
  // `connect('Kitchen')` leaves `['connect', 'Kitchen']`.
  const step =
    (name: string) =>
    async (...given: unknown[]) => {
      // Thrown before the push, so a command that fails leaves no entry in `done`.
      if (phone.fails) throw new Error('No answer');
      phone.done.push([name, ...given]);
    };
  // Keeps one listener, the latest; a second `watch` takes the place of the first.
  const watch = (listener: typeof phone.tell) => void (phone.tell = listener);
  return { cast: { watch, connect: step('connect'), disconnect: step('disconnect'), load: step('load'), stop: step('stop') } };
});
// The advert's promise stays open until a test calls `phone.advert`, which lets a test look at the
// page while the advert is still running.
vi.mock('../platform/adverts', () => ({
  adverts: { Banner: () => null, load: () => new Promise<null>((show) => (phone.advert = show)) },
}));
// Spreads `phone.download` on each call, so a status set before the screen opens is what the
// button draws.
vi.mock('../downloads/useDownload', () => ({
  useDownload: ({ _id }: { _id: string }) => ({ ...phone.download, press: () => phone.done.push(['download', _id]) }),
}));

/**
 * The description is longer than 50 characters on purpose: the casting test expects it cut after
 * the 50th, at "on and on u…".
 */
const ferry = {
  _id: 'ferry',
  title: 'Ferry',
  type: 'video',
  playable: true,
  isDownloadble: true,
  description: 'Nobody sleeps in this film, as it goes on and on until the harbour.',
};
/**
 * The page is asked for by its key, `v-ferry-new`, but the media address by the bare id, `ferry`.
 */
const page = (content: object) => ({
  'POST zemblo/drives/videos/v-ferry-new': { content, recommendations: {} },
  'GET channels': [{ _id: 'films', name: 'Films' }],
  'GET drives/videos/ferry/media-url': { accessUrl: 'https://files.example/ferry.m3u8' },
});
const open = () => openScreen(ContentScreen, { id: 'v-ferry-new' }, 390);
const THEME: Partial<ThemeConfig> = { playerPage: 1, screens: { downloadScreen: true, admobAds: true } };

// Restoring comes before the console spies, as it would undo them otherwise. The viewer is set up
// last, once storage has been emptied.
beforeEach(async () => {
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // Changes the object in place, because the mocks hold on to this very one. `done` gets a new
  // array, so commands of an earlier test don't count.
  Object.assign(phone, { done: [], fails: false, download: {} });
  // Nobody tells of back ends elsewhere.
  settings.cdnUrl = '';
  // Tests open the same key with different content, and a cached answer would show the wrong one.
  queryClient.clear();
  await NativeStorage.cleanDB();
  wear(THEME, { chromeCast: true });
  await beViewer('asha');
});

it('a title that lives from adverts shows after one; any other at once', async () => {
  await answerWith({ 'POST zemblo/drives/videos/v-soap-new': { content: { ...ferry, _id: 'soap', AVOD: true } } });
  const screen = openScreen(ContentScreen, { id: 'v-soap-new' }, 390);
  await soon(() => expect(phone.advert).toBeDefined());
  // The answer is laid out already, so an empty screen here means that the page is held back by
  // the advert.
  expect(screen.words()).toBe('');
  phone.advert!(null);
  await soon(() => expect(screen.lines()).toContain('Ferry'));
  queryClient.clear();
  await answerWith(page(ferry));
  // Nobody ends an advert for this one: if a film without `AVOD` waited for it too, the title
  // would not come and the test would fail.
  const other = open();
  await soon(() => expect(other.lines()).toContain('Ferry'));
});

it('a film plays on the television that its viewer picks, until they stop it', async () => {
  await answerWith(page(ferry));
  const screen = open();
  await soon(() => expect(screen.buttons()).toContain('Chrome Cast'));
  phone.tell({ devices: [], connection: 'none' });
  screen.press('Chrome Cast');
  expect(screen.lines()).toContain('No devices available');
  const devices = ['Kitchen', 'Bedroom'].map((name) => ({ id: name, name }));
  const [kitchen] = devices;
  phone.tell({ devices, connection: 'none' });
  await soon(() => expect(screen.buttons()).toContain('Kitchen (Connect)'));
  screen.press('Kitchen (Connect)');
  phone.tell({ devices, connection: 'connected', device: kitchen });
  await soon(() => expect(screen.buttons()).toEqual(expect.arrayContaining(['Kitchen (Disconnect)', 'Bedroom (Connect)', 'Play'])));
  // The first Play is refused, to see that the viewer is told once and can try again.
  phone.fails = true;
  screen.press('Play');
  await soon(() => expect(screen.told).toEqual(['This content can not be played on chromecast']));
  phone.fails = false;
  // The button has to be free again before the second press, or that press would be lost.
  await soon(() => expect(screen.part('Play').disabled).toBe(false));
  screen.press('Play');
  await soon(() => expect(screen.lines()).toContain('Stop Casting'));
  expect(screen.lines()).toEqual(
    expect.arrayContaining(['Kitchen', 'Playing on Kitchen', 'Nobody sleeps in this film, as it goes on and on u…']),
  );
  // One `load` for two presses of Play: the refused one threw before it was noted.
  expect(phone.done).toEqual([
    ['connect', 'Kitchen'],
    ['load', { id: 'ferry', address: 'https://files.example/ferry.m3u8', title: 'Ferry' }],
  ]);
  screen.press('Stop Casting');
  await soon(() => expect(screen.lines()).not.toContain('Playing on Kitchen'));
  expect(phone.done.at(-1)).toEqual(['stop']);
});

it('a television that plays since an earlier run says so, until it is stopped', async () => {
  await answerWith(page(ferry));
  const screen = open();
  await soon(() => expect(screen.buttons()).toContain('Chrome Cast'));
  phone.tell({ devices: [], connection: 'none' });
  await soon(() => expect(screen.icons()).toContain('chromecast'));
  // Connected without a known device, so the page has no name to show and says "the television".
  const unknown: CastStatus = { devices: [], connection: 'connected', device: undefined };
  phone.tell({ ...unknown, playing: { id: 'storm', title: 'Storm' } });
  await soon(() => expect(screen.lines()).toContain('Playing on the television: Storm'));
  expect(screen.icons()).not.toContain('chromecast');
  screen.press('Playing on the television: Storm');
  expect(screen.lines().slice(-3)).toEqual(['Television', 'Storm', 'Stop Casting']);
  // The id is now that of the page's own film, so its title is left out: "Storm" was named,
  // "Ferry" is not.
  phone.tell({ ...unknown, playing: { id: 'ferry', title: 'Ferry' } });
  await soon(() => expect(screen.lines()).toContain('Playing on the television'));
  phone.tell({ devices: [], connection: 'none' });
  await soon(() => expect(screen.lines()).toContain('No devices available'));
});

it('of a series the television plays the episode that comes next', async () => {
  // Each episode copies the film and differs in its id alone, so the address that is loaded tells
  // which one was chosen.
  const seasons = [{ _id: 'one', content: ['e1', 'e2'].map((_id) => ({ ...ferry, _id })) }];
  await answerWith({
    'POST zemblo/drives/videos/s-rivers-new': {
      content: { ...ferry, _id: 'rivers', type: 'series', seasons, seasonId: 'one', episodeId: 'e2' },
    },
    'GET drives/videos/e2/media-url': { accessUrl: 'https://files.example/e2.m3u8' },
  });
  // The television is reported as connected from the start, which is why `load` is the sole
  // command expected.
  const devices = [{ id: 'Kitchen', name: 'Kitchen' }];
  const screen = openScreen(ContentScreen, { id: 's-rivers-new' }, 390);
  await soon(() => screen.press('Chrome Cast'));
  phone.tell({ devices, connection: 'connected', device: devices[0] });
  await soon(() => expect(screen.buttons()).toContain('Play'));
  screen.press('Play');
  await soon(() => expect(phone.done).toMatchObject([['load', { address: 'https://files.example/e2.m3u8' }]]));
});

// Progress is cut, not rounded: 41.6 reads "41%". At 100 the number goes away, and a queued film
// still reads "Download". These labels belong to the creator's menu; the plain page's button is
// called "Download" in all five cases.
it.each([
  [{}, 'Download', ['download']],
  [{ status: 'queued', progress: 0 }, 'Download', ['download']],
  [{ status: 'downloading', progress: 41.6 }, '41%Downloading...', []],
  [{ status: 'downloading', progress: 100 }, 'Downloading...', ['download']],
  [{ status: 'downloaded' }, 'Downloaded', ['check-underline']],
])('a film %j can be taken along', async (download, label, signs) => {
  await answerWith(page(ferry));
  phone.download = download;
  const screen = open();
  await soon(() => expect(screen.buttons()).toContain('Download'));
  expect(screen.icons()).toContain(label === 'Downloaded' ? 'file-download-done' : 'file-download');
  screen.press('Download');
  screen.leave();
  // The same film once more in the creator's layout, where the button sits behind "More". Together
  // with the press above this makes the two downloads expected below.
  wear({ ...THEME, creatorMode: true, creatorType: 1 });
  const creators = open();
  await soon(() => expect(creators.buttons()).toContain('More'));
  expect(creators.icons()).toContain('arrow-down');
  creators.press('More');
  expect(creators.icons()).toEqual(expect.arrayContaining(['arrow-up', ...signs]));
  creators.press(label);
  expect(phone.done).toEqual([
    ['download', 'ferry'],
    ['download', 'ferry'],
  ]);
  creators.press('Close');
  expect(creators.buttons()).not.toContain(label);
});
