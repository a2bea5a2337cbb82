/*
 * Checks the store of downloads against a fake phone with its own storage, disk, clock and a
 * single transfer at a time. A test adds films, ends or fails the running transfer by hand, and
 * compares the list, the files and the messages. Timers are fake, so after each step time is
 * advanced, be it by 0, to let the store go on to its next film. A restart puts a new store on the
 * same phone, which shows what was really kept.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Fetch } from '../platform/files/contract';
import type { ContentRecord } from '../services/records';
import { DownloadStore, type DownloadDevice } from './DownloadStore';
import { filmPath } from './filePaths';

const DAY = 86400000;

/** A phone whose transfers end when the test says so. */
function createPhone() {
  const stored = new Map<string, unknown>([['user', { _id: 'asha' }]]);
  const disk = new Map<string, string>();
  const said: string[] = [];
  // Holds the one transfer under way, or nothing; tests end it through the two functions added to
  // the request.
  let running: (Fetch & { end(content?: string): Promise<void>; fail(): Promise<void> }) | undefined;
  const settle = () => vi.advanceTimersByTimeAsync(0);

  const files: DownloadDevice['files'] = {
    fetch: (request) =>
      new Promise((resolve, reject) => {
        // Thrown inside the promise, so the store meets it as a failed transfer.
        if (running) throw new Error('Two would write into one file.');
        const over = (how: () => void) => () => {
          // Cleared before the promise is settled, since the store may begin the next transfer as
          // soon as it hears. The wait afterwards lets that happen before the test goes on.
          running = undefined;
          how();
          return settle().then(() => undefined);
        };
        // An abort counts as a failure of the transfer, unless the phone is deaf; then it runs on
        // until the test ends it.
        request.signal?.addEventListener('abort', () => !phone.isDeaf && void over(() => reject(new Error('aborted')))());
        running = {
          ...request,
          // The file appears on the disk only here, so a transfer that fails or is aborted leaves
          // nothing behind.
          end: (content = 'film') => over(() => (disk.set(request.path, content), resolve()))(),
          fail: over(() => reject(new Error('HTTP 500'))),
        };
      }),
    // Stands in for a look at the content: a page of HTML begins with this sign, a film does not.
    // The file must be on the disk already.
    isText: async (path) => disk.get(path)!.startsWith('<'),
    // The slash keeps the folder "a" from taking "ab/ab.mp4" with it.
    removeFolder: async (folder) => [...disk.keys()].filter((path) => path.startsWith(`${folder}/`)).forEach((path) => disk.delete(path)),
  };
  const phone = {
    stored,
    disk,
    said,
    files,
    /** Its last transfer was over before it heard that it should end. */
    isDeaf: false,
    source: 'https://films.example/film.mp4' as string | undefined,
    running: () => running,
    keys: {
      // Copies go in and out, as with real storage, so a change that the store makes in memory and
      // does not save is lost at a restart. A missing key gives null; undefined is left for
      // storage that can not be read.
      getItem: async (key: string): Promise<unknown> => structuredClone(stored.get(key) ?? null),
      setItem: async (key: string, value: unknown) => void stored.set(key, structuredClone(value)),
      removeItem: async (key: string) => void stored.delete(key),
    },
    // Looks the clock up at every call, so it follows the fake date when a test moves it.
    now: () => Date.now(),
    sourceOf: async () => phone.source,
    say: (text: string) => void said.push(text),
  };
  return phone;
}

const film = (id: string) => ({ _id: id, title: `Film ${id}` }) as ContentRecord;

let phone: ReturnType<typeof createPhone>;
let store: DownloadStore;
const statuses = () => store.get().downloadsList.map(({ contentId, downloadingStatus }) => `${contentId} ${downloadingStatus}`);
/** The app starts again on the same phone. */
const restart = async () => {
  store = new DownloadStore(phone);
  await store.reload();
  await vi.advanceTimersByTimeAsync(0);
};
/**
 * Awaits each film in turn, so the order of the names is the order in the list, and then lets the
 * first transfer begin.
 */
const add = async (...ids: string[]) => {
  for (const id of ids) expect(await store.add(film(id))).toBe(true);
  await vi.advanceTimersByTimeAsync(0);
};

beforeEach(async () => {
  // The clock is replaced before the phone and store are made, so their first times and timers are
  // fake already.
  vi.useFakeTimers({ now: new Date('2026-03-01T12:00:00Z') });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  phone = createPhone();
  await restart();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('films come one after the other, and stay', async () => {
  await add('a', 'b', 'c');
  expect(statuses()).toEqual(['a downloading', 'b queued', 'c queued']);
  // 30 of 120 bytes give 25 per cent, and the total is later kept as the size of the file.
  phone.running()!.onProgress!(30, 120);
  expect(store.get()).toMatchObject({ currentlyDownloadingId: 'a', progress: 25 });

  await phone.running()!.end();
  expect(phone.said).toEqual(['Film a Downloaded']);
  expect(store.find('a')).toMatchObject({ downloadingStatus: 'downloaded', fileSize: 120 });
  expect(phone.running()!.path).toBe('b/b.mp4');

  // Kept so that it can report progress after its film is removed. That report must not be taken
  // for progress of the next film, which stays at 0.
  const removed = phone.running()!;
  await store.remove('b');
  await vi.advanceTimersByTimeAsync(0);
  removed.onProgress!(60, 120);
  expect(store.get()).toMatchObject({ currentlyDownloadingId: 'c', progress: 0 });
  expect(statuses()).toEqual(['a downloaded', 'c downloading']);
  await phone.running()!.end();
  // With nothing under way the progress is -1, which tells it apart from a transfer at 0.
  expect(store.get()).toMatchObject({ currentlyDownloadingId: '', progress: -1 });

  await restart();
  expect(statuses()).toEqual(['a downloaded', 'c downloaded']);
  expect([...phone.disk.keys()]).toEqual(['a/a.mp4', 'c/c.mp4']);

  // Taken along once more, it begins anew.
  await add('a');
  expect(statuses()).toEqual(['a downloading', 'c downloaded']);
  // The old file is gone as soon as the new transfer begins, not when it ends.
  expect([...phone.disk.keys()]).toEqual(['c/c.mp4']);
});

test('a film that is taken along anew does not go with the old one, however slow the disk is', async () => {
  await add('a');
  await phone.running()!.end();
  const { removeFolder } = phone.files;
  // Deleting takes 100 ms here, and at 50 ms the test ends any transfer that runs. Had the new one
  // begun before the deletion was done, its file would be deleted with the old.
  phone.files.removeFolder = (folder) => new Promise((resolve) => setTimeout(() => resolve(removeFolder(folder)), 100));
  const added = store.add(film('a'));
  await vi.advanceTimersByTimeAsync(50);
  await phone.running()?.end();
  await vi.advanceTimersByTimeAsync(100);
  await added;
  await phone.running()?.end();
  expect([statuses(), [...phone.disk.keys()]]).toEqual([['a downloaded'], ['a/a.mp4']]);
});

test('what was interrupted goes on first, and a failure keeps nobody waiting', async () => {
  await add('a', 'b');
  await restart();
  expect(phone.running()!.path).toBe('a/a.mp4');

  await phone.running()!.fail();
  // A failed film keeps its status while it waits for the next try, and the film after it gets its
  // turn.
  expect(statuses()).toEqual(['a downloading', 'b downloading']);
  // The transfer itself succeeds, but what arrived is a web page: it must not count as a film or
  // stay on the disk.
  await phone.running()!.end('<html>Sign in to the hotel</html>');
  expect(phone.running()).toBeUndefined();
  expect(phone.disk.size).toBe(0);

  // They are tried again by themselves, each time later.
  for (const rest of [5000, 10000]) {
    // Nothing may run until the last millisecond of each rest. The two failures that follow are
    // one for each film.
    await vi.advanceTimersByTimeAsync(rest - 1);
    expect(phone.running()).toBeUndefined();
    await vi.advanceTimersByTimeAsync(1);
    await phone.running()!.fail();
    await phone.running()!.fail();
  }

  // Begins at once, without waiting for the rest that the last failures have started.
  await store.resume();
  await vi.advanceTimersByTimeAsync(0);
  await phone.running()!.end();
  await phone.running()!.end();
  expect(statuses()).toEqual(['a downloaded', 'b downloaded']);
});

test('nobody sees the films of another user, nor one that arrives after the sign-out', async () => {
  await add('a', 'b');
  await phone.running()!.end();
  // The second film's transfer, ended below although its user has gone. The phone is deaf, so the
  // abort does not stop it.
  const late = phone.running()!;
  phone.stored.set('user', { _id: 'ravi' });
  phone.isDeaf = true;
  // Not awaited yet, because the transfer has to end in the middle of the reload.
  const reloading = store.reload();
  await vi.advanceTimersByTimeAsync(0);
  await late.end();
  await reloading;
  phone.isDeaf = false;
  expect(store.get()).toMatchObject({ downloadsList: [], currentlyDownloadingId: '' });
  expect(phone.stored.has('downloadsData')).toBe(false);
  expect(phone.disk.size).toBe(0);
  // The late film is neither announced, listed nor left on the disk.
  expect(phone.said).toEqual(['Film a Downloaded']);

  await add('c');
  expect(phone.stored.get('downloadsData')).toMatchObject({ user: { _id: 'ravi' } });

  // Whoever is next takes a film along while those are still being deleted.
  phone.stored.set('user', { _id: 'meera' });
  const { removeFolder } = phone.files;
  phone.files.removeFolder = (folder) => new Promise((resolve) => setTimeout(() => resolve(removeFolder(folder)), 100));
  // No reload comes first: adding has to notice the new user by itself and clear away what the
  // last one had.
  const added = store.add(film('d'));
  await vi.advanceTimersByTimeAsync(500);
  expect(await added).toBe(true);
  expect(phone.stored.get('downloadsData')).toMatchObject({ user: { _id: 'meera' }, downloadsList: [{ contentId: 'd' }] });
});

test('a change of password keeps the films, also when the connection comes back in its middle', async () => {
  await add('a');
  // For a while nobody is stored as the user. That is not another user, so neither the failure nor
  // the resuming may delete anything.
  phone.stored.delete('user');
  await phone.running()!.fail();
  await store.resume();
  phone.stored.set('user', { _id: 'asha' });
  await store.reload();
  expect(statuses()).toEqual(['a downloading']);
});

test.each(['user', 'downloadsData'])('a phone that can not read its "%s" keeps the films', async (hidden) => {
  await add('a');
  await phone.running()!.end();
  const { getItem } = phone.keys;
  // Undefined means that the value could not be read, while null would mean that there is none.
  // Only the chosen key is hidden; the rest is read as before.
  phone.keys.getItem = async (key) => (key === hidden ? undefined : getItem(key));
  await store.reload();
  await restart();
  // A film is refused meanwhile, since saving a new list could overwrite the one that can't be
  // seen.
  expect(await store.add(film('b'))).toBe(false);
  expect(phone.disk.size).toBe(1);
  phone.keys.getItem = getItem;
  await restart();
  expect(statuses()).toEqual(['a downloaded']);
});

test('an expired film goes with one message', async () => {
  await add('a');
  await phone.running()!.end();
  // The film is still there after 6.9 days and gone after 7.1, so the limit lies between the two.
  // Setting the date fires no timers.
  vi.setSystemTime(Date.now() + 6.9 * DAY);
  await store.reload();
  expect(statuses()).toEqual(['a downloaded']);
  vi.setSystemTime(Date.now() + 0.2 * DAY);
  // Two reloads at once both meet the expired film, yet its user is told only once.
  await Promise.all([store.reload(), store.reload()]);
  await vi.advanceTimersByTimeAsync(2000);
  expect(statuses()).toEqual([]);
  expect(phone.disk.size).toBe(0);
  expect(phone.said).toEqual(['Film a Downloaded', 'Validity expired for Film a']);
});

test('a list that can not be read is kept for the next time', async () => {
  await add('a');
  await phone.running()!.end();
  const data = phone.stored.get('downloadsData');
  // An object without its list is not an empty list; taken for one, it would cost the film its
  // file.
  phone.stored.set('downloadsData', {});
  await restart();
  expect(phone.disk.size).toBe(1);
  phone.stored.set('downloadsData', data);
  await store.reload();
  expect(statuses()).toEqual(['a downloaded']);
});

test('films without a last day stay, and what is no film in the list goes', async () => {
  // Has no expiry at all, which must not be read as expired.
  const kept = { contentId: 'a', video: film('a'), downloadingStatus: 'downloaded' };
  phone.stored.set('downloadsData', { downloadsList: [null, { contentId: 7 }, kept], user: { _id: 'asha' } });
  await restart();
  expect(statuses()).toEqual(['a downloaded']);
});

test('a film that can’t be had by its turn waits, and whoever comes back finds it tried soon again', async () => {
  await add('a', 'b');
  phone.source = undefined;
  // The second film's turn comes while no source can be had: nothing runs, and it keeps its status
  // and its place.
  await phone.running()!.end();
  expect([phone.running(), statuses()]).toEqual([undefined, ['a downloaded', 'b downloading']]);
  await vi.advanceTimersByTimeAsync(60000);
  phone.source = 'https://films.example/film.mp4';
  // Coming back starts the film at once and also resets the rests: the failure that follows is
  // tried again after 5000 ms, the shortest one.
  await store.reload();
  await vi.advanceTimersByTimeAsync(0);
  await phone.running()!.fail();
  await vi.advanceTimersByTimeAsync(5000);
  expect(phone.running()!.path).toBe('b/b.mp4');
});

test('a film without a source, or with an id that is no name, is refused', async () => {
  // The id becomes a folder and a file name, so this one would lead out of the film's own folder.
  expect(await store.add(film('../a'))).toBe(false);
  phone.source = undefined;
  expect(await store.add(film('a'))).toBe(false);
  expect(statuses()).toEqual([]);
});

// The ending is taken from the last part of the path alone. In the first row the dot in the query
// is ignored, in the second the dot belongs to a folder, and in the third the last part is "etc".
// Without an ending, or an address, it is mp4.
test.each([
  ['https://a.example/x/film.webm?sign=a.b/c', 'a/a.webm'],
  ['https://a.example/x.y/film', 'a/a.mp4'],
  ['https://a.example/film.mp4/../../etc', 'a/a.mp4'],
  [undefined, 'a/a.mp4'],
])('%s is kept as %s', (sourceUrl, path) => {
  expect(filmPath({ contentId: 'a', video: { ...film('a'), webhookResponse: { sourceUrl } } })).toBe(path);
});
