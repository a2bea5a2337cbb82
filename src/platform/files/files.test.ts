import { beforeEach, expect, test, vi } from 'vitest';

const FILM = 'a whole film';

/** A phone: what lies on it, and what its system has fetched after the app had ended. */
const phone = vi.hoisted(() => ({
  platform: 'android',
  disk: new Map<string, string>(),
  earlier: [] as { address: string; file?: string }[],
  status: 200,
  isSilent: false,
}));

vi.mock('../target', () => ({
  get platformName() {
    return phone.platform;
  },
}));
vi.mock('expo', () => ({
  requireOptionalNativeModule: () => ({ takeEarlierTransfers: async () => phone.earlier, keepOutOfBackup: async () => undefined }),
}));
vi.mock('expo-file-system', () => {
  class File {
    readonly uri: string;
    readonly parentDirectory = { uri: '', create: () => undefined };
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    static createDownloadTask = (_address: string, file: File) => ({ downloadAsync: () => load(file.uri, 0) });
    get exists() {
      return phone.disk.has(this.uri);
    }
    get size() {
      return phone.disk.get(this.uri)?.length ?? 0;
    }
    delete = () => void phone.disk.delete(this.uri);
    async move(to: File) {
      phone.disk.set(to.uri, phone.disk.get(this.uri)!);
      this.delete();
    }
  }
  /** As the library does: it asks for what lies behind the part, and puts that there. */
  async function load(uri: string, from: number) {
    if (phone.isSilent) await new Promise(() => undefined);
    if (phone.status !== 200) throw new Error(`HTTP ${phone.status}`);
    if (from >= FILM.length) throw new Error('HTTP 416');
    phone.disk.set(uri, (phone.disk.get(uri) ?? '').slice(0, from) + FILM.slice(from));
  }
  const DownloadTask = {
    fromSavable: ({ fileUri, resumeData }: { fileUri: string; resumeData: string }) => ({
      // An iPhone goes on from notes of its own, and not from a length.
      resumeAsync: async () => phone.platform === 'android' && load(fileUri, Number(resumeData)),
    }),
  };
  return { File, DownloadTask, Directory: class {}, FileMode: {}, Paths: { document: 'documents' } };
});

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';
const PLACE = 'documents/a/a.mp4';
const fetchFilm = async (signal?: AbortSignal) => {
  const { files } = (await import(PHONE)) as typeof import('./index');
  await files.fetch({ address: 'https://films.example/a.mp4?signed=today', path: 'a/a.mp4', signal });
};

beforeEach(() => {
  phone.disk.clear();
  Object.assign(phone, { platform: 'android', earlier: [], status: 200, isSilent: false });
  vi.resetModules();
});

test.each([
  ['nothing', undefined],
  ['a part of it', FILM.slice(0, 5)],
  ['all of it, of which the app never heard', FILM],
  ['more than it, of another film', 'another film, and a long one'],
])('a film comes whole where %s lies already', async (_what, here) => {
  if (here) phone.disk.set(PLACE, here);
  await fetchFilm();
  expect(phone.disk.get(PLACE)).toBe(FILM);
});

test('an iPhone fetches a film anew, whatever lies there', async () => {
  phone.platform = 'ios';
  phone.disk.set(PLACE, FILM.slice(0, 5));
  await fetchFilm();
  expect(phone.disk.get(PLACE)).toBe(FILM);
});

test('a part stays for the next try when the server fails, and also when nobody answers any more', async () => {
  phone.disk.set(PLACE, 'a who');
  phone.status = 500;
  await expect(fetchFilm()).rejects.toThrow('500');
  phone.isSilent = true;
  const control = new AbortController();
  const ended = expect(fetchFilm(control.signal)).rejects.toThrow('ended');
  await vi.dynamicImportSettled();
  setTimeout(() => control.abort(), 20);
  await ended;
  expect(phone.disk.get(PLACE)).toBe('a who');
});

test('what the system has fetched without the app is not fetched again', async () => {
  phone.disk.set('cache/1', FILM);
  phone.earlier = [{ address: 'https://films.example/a.mp4?signed=yesterday', file: 'cache/1' }];
  phone.status = 500;
  await fetchFilm();
  expect(Object.fromEntries(phone.disk)).toEqual({ [PLACE]: FILM });
});
