/*
 * Checks how films are fetched, resumed, kept and removed on a phone. The imitated file system
 * keeps its files in `phone.disk`, a map from address to text, and the imitated server is steered
 * by `status` and `isSilent`. Each test lays something on that disk, calls the real code and
 * compares what lies there afterwards. Folders have to be created before anything is put into
 * them, as on a real disk.
 */
import { beforeEach, expect, test, vi } from 'vitest';

const FILM = 'a whole film';

interface Options {
  onProgress(news: { bytesWritten: number; totalBytes: number }): void;
}

/** A phone: what lies on it, and what its system has fetched after the app had ended. */
const phone = vi.hoisted(() => ({
  platform: 'android',
  disk: new Map<string, string>(),
  earlier: [] as { address: string; file?: string }[],
  status: 200,
  isSilent: false,
  isOpen: true,
  notInBackup: [] as string[],
}));

vi.mock('../target', () => ({
  // A getter, so that a platform changed by a test is seen at the next reading.
  get platformName() {
    return phone.platform;
  },
}));
vi.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    takeEarlierTransfers: async () => phone.earlier,
    keepOutOfBackup: async (folder: string) => void phone.notInBackup.push(folder),
  }),
}));
vi.mock('expo-file-system', () => {
  // Only `create` adds to these. Writing or loading into a folder that was never created throws,
  // and creating one twice throws unless `idempotent` is set.
  const folders = new Set<string>();
  function create(this: { uri: string }, { idempotent }: { idempotent: boolean }) {
    if (folders.has(this.uri) && !idempotent) throw new Error('There is such a folder.');
    folders.add(this.uri);
  }
  class File {
    readonly uri: string;
    readonly parentDirectory;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
      this.parentDirectory = { uri: this.uri.replace(/\/[^/]*$/, ''), create };
    }
    /**
     * A new download starts at 0 and so replaces whatever lies at its place.
     */
    static createDownloadTask = (_address: string, file: File, options: Options) => ({
      downloadAsync: () => load(file.uri, 0, options),
    });
    get exists() {
      return phone.disk.has(this.uri);
    }
    get size() {
      return phone.disk.get(this.uri)?.length ?? 0;
    }
    write(text: string) {
      if (!folders.has(this.parentDirectory.uri)) throw new Error('There is no such folder.');
      phone.disk.set(this.uri, text);
    }
    /**
     * The file counts as open until `close` is called, which shows whether a reader lets go of it.
     */
    open = () => ({ readBytes: () => new TextEncoder().encode(phone.disk.get(this.uri)), close: () => (phone.isOpen = false) });
    delete = () => void phone.disk.delete(this.uri);
    async move(to: File) {
      phone.disk.set(to.uri, phone.disk.get(this.uri)!);
      this.delete();
    }
  }
  /** As the library does: it asks for what lies behind the part, and puts that there. */
  async function load(uri: string, from: number, { onProgress }: Options) {
    if (!folders.has(uri.replace(/\/[^/]*$/, ''))) throw new Error('There is no such folder.');
    // A silent server leaves this promise pending for good, so only the caller's signal can end
    // the fetch.
    await new Promise(phone.isSilent ? () => undefined : setImmediate);
    if (phone.status !== 200) throw new Error(`HTTP ${phone.status}`);
    // A server refuses a range that starts at or behind the end. The film has 12 characters, so a
    // resume from 12 or more fails.
    if (from >= FILM.length) throw new Error('HTTP 416');
    // What lies before `from` is kept and the rest is added: from 5, "a who" and "le film" make
    // the whole film.
    phone.disk.set(uri, (phone.disk.get(uri) ?? '').slice(0, from) + FILM.slice(from));
    // Of a server that does not say how long it is.
    onProgress({ bytesWritten: FILM.length, totalBytes: -1 });
  }
  const DownloadTask = {
    fromSavable: ({ fileUri, resumeData }: { fileUri: string; resumeData: string }, options: Options) => ({
      // An iPhone goes on from notes of its own, and not from a length.
      resumeAsync: async () => phone.platform === 'android' && load(fileUri, Number(resumeData), options),
    }),
  };
  class Directory {
    readonly uri: string;
    constructor(...parts: string[]) {
      // The closing slash keeps "documents/a/" from also matching files in "documents/ab/".
      this.uri = `${parts.join('/')}/`;
    }
    get exists() {
      return [...phone.disk.keys()].some((path) => path.startsWith(this.uri));
    }
    delete() {
      // Removing a folder that is gone throws here, so the code under test has to cope with that
      // itself.
      if (!this.exists) throw new Error('There is no such folder.');
      for (const path of phone.disk.keys()) if (path.startsWith(this.uri)) phone.disk.delete(path);
    }
  }
  return { File, DownloadTask, Directory, FileMode: {}, Paths: { document: 'documents' } };
});

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';
const PLACE = 'documents/a/a.mp4';
/**
 * The modules are reset before each test, so the first call in a test evaluates the code anew and
 * later calls share that instance.
 */
const load = async () => ((await import(PHONE)) as typeof import('./index')).files;
const onProgress = vi.fn();
const fetchFilm = async (signal?: AbortSignal) =>
  (await load()).fetch({ address: 'https://films.example/a.mp4?signed=today', path: 'a/a.mp4', signal, onProgress });

beforeEach(() => {
  phone.disk.clear();
  Object.assign(phone, { platform: 'android', earlier: [], status: 200, isSilent: false });
  vi.resetModules();
});

// The last two rows hold 12 and 28 characters. Resuming from either length is refused with 416,
// yet the whole film has to lie there in the end.
test.each([
  ['nothing', undefined],
  ['a part of it', FILM.slice(0, 5)],
  ['all of it, of which the app never heard', FILM],
  ['more than it, of another film', 'another film, and a long one'],
])('a film comes whole where %s lies already', async (_what, here) => {
  if (here) phone.disk.set(PLACE, here);
  await fetchFilm();
  expect(phone.disk.get(PLACE)).toBe(FILM);
  // The server's -1 for an unknown length must reach the caller as 0.
  expect(onProgress).toHaveBeenLastCalledWith(FILM.length, 0);
  // Films can be had again, and would fill their owner’s backup.
  expect(phone.notInBackup.at(-1)).toBe('documents/a');
});

test('an iPhone fetches a film anew, whatever lies there', async () => {
  phone.platform = 'ios';
  phone.disk.set(PLACE, FILM.slice(0, 5));
  await fetchFilm();
  expect(phone.disk.get(PLACE)).toBe(FILM);
});

// First the server answers 500, then it does not answer at all. In both cases the five characters
// that were there must survive.
test('a part stays for the next try when the server fails, and also when nobody answers any more', async () => {
  phone.disk.set(PLACE, 'a who');
  phone.status = 500;
  await expect(fetchFilm()).rejects.toThrow('500');
  phone.isSilent = true;
  const control = new AbortController();
  // The expectation is attached before the abort, so the rejection has a handler when it comes.
  const ended = expect(fetchFilm(control.signal)).rejects.toThrow('ended');
  await vi.dynamicImportSettled();
  // The delay lets the fetch get under way, so that the signal ends a running transfer and not one
  // that has yet to begin.
  setTimeout(() => control.abort(), 20);
  await ended;
  expect(phone.disk.get(PLACE)).toBe('a who');
});

// The two addresses differ only in their signature, so a match must leave the query out. With the
// server answering 500, the film can only come from the cache file, which must be moved and not
// copied: the disk ends with a single entry.
test('what the system has fetched without the app is not fetched again', async () => {
  phone.disk.set('cache/1', FILM);
  phone.earlier = [{ address: 'https://films.example/a.mp4?signed=yesterday', file: 'cache/1' }];
  phone.status = 500;
  await fetchFilm();
  expect(Object.fromEntries(phone.disk)).toEqual({ [PLACE]: FILM });
});

test('what was kept is found where it lies, told from a page, and goes with its own folder alone', async () => {
  const files = await load();
  expect(await files.write('a/list.m3u8', '#EXTM3U')).toBe('documents/a/list.m3u8');
  // "ab" begins like "a", and its film has to outlive the removal of "a".
  for (const [path, text] of Object.entries({ 'a/page': '<html>', 'a/message': '{}', 'a/film': FILM, 'ab/film': FILM }))
    await files.write(path, text);
  const texts = await Promise.all(['list.m3u8', 'page', 'message', 'film'].map((name) => files.isText(`a/${name}`)));
  // A list, a page and a message count as text by how they begin, and the film does not. The false
  // at the end says that the file was closed after reading.
  expect([texts, phone.isOpen]).toEqual([[true, true, true, false], false]);
  await files.removeFolder('a');
  // One that has gone already is no failure.
  await files.removeFolder('a');
  expect([await files.addressOf('a/film'), await files.addressOf('ab/film')]).toEqual([undefined, 'documents/ab/film']);
});
