import { createSource } from '../base/createSource';
import type { Files } from '../platform/files/contract';
import type { ContentRecord } from '../services/records';
import { filmPath, isFolderName, picturePath } from './filePaths';

export interface DownloadItem {
  contentId: string;
  /** The item as it was when it was chosen: offline nobody else can tell about it. */
  video: ContentRecord;
  downloadingStatus: 'queued' | 'downloading' | 'downloaded';
  /** Milliseconds since 1970. One without it is kept for good. */
  expiryDate?: number;
  /** Bytes; known once it is whole. */
  fileSize?: number;
}

export interface Downloads {
  downloadsList: readonly DownloadItem[];
  /** The one whose film is on its way, and how many per cent of it are here; "" and -1 while none is. */
  currentlyDownloadingId: string;
  progress: number;
}

/** Everything outside that the store needs. */
export interface DownloadDevice {
  files: Pick<Files, 'fetch' | 'isText' | 'removeFolder'>;
  keys: {
    getItem(key: string): Promise<unknown>;
    setItem(key: string, value: unknown): Promise<void>;
    removeItem(key: string): Promise<void>;
  };
  now(): number;
  /** Where the film can be had at this moment; addresses run out. */
  sourceOf(video: ContentRecord): Promise<string | undefined>;
  say(text: string, isWarning?: boolean): void;
}

interface Stored {
  downloadsList?: readonly DownloadItem[];
  user?: { _id?: string };
}

const KEY = 'downloadsData';
const DAYS_KEPT = 7;
const IDLE = { currentlyDownloadingId: '', progress: -1 };
/** What has failed is tried again after this, then after twice as long, and so on up to the longest. */
const FIRST_REST = 5000;
const LONGEST_REST = 600_000;
/** An expired film is told of after whatever else is being said at the start. */
const PAUSE = 2000;

const isItem = (item: DownloadItem | null) => isFolderName(item?.contentId) && Boolean(item?.video);

/**
 * The films that the signed-in user keeps on this phone. One is fetched at a time, in the order in which they were
 * chosen. What is interrupted goes on at the next occasion. Nobody else on the phone ever sees them.
 */
export class DownloadStore {
  #source = createSource<Downloads>({ downloadsList: [], ...IDLE });
  #ownerId: string | undefined;
  #isLoaded = false;
  /** The running transfer: ending it, and when it has ended. */
  #transfer: { id: string; control: AbortController; over: Promise<void> } | undefined;
  /** These have failed since the last occasion. */
  #failed = new Set<string>();
  /** Until they are tried again, and how often that has been in vain. */
  #rest: ReturnType<typeof setTimeout> | undefined;
  #triesInVain = 0;
  /** What changes the list does so one after the other. */
  #turn: Promise<unknown> = Promise.resolve();

  constructor(private readonly device: DownloadDevice) {}

  get = this.#source.get;
  subscribe = this.#source.subscribe;

  find = (contentId: string | undefined) => this.get().downloadsList.find((item) => item.contentId === contentId);

  /** Compares the list's owner with whoever is signed in, drops what has expired, and goes on where it was. */
  reload = () =>
    this.#inTurn(async () => {
      await this.#claim();
      await this.#dropExpired();
      this.#triesInVain = 0;
      this.#tryAgain();
    });

  /** The connection is back. Who is signed in is not asked: during a change of password that is nobody for a moment. */
  resume = () =>
    this.#inTurn(async () => {
      this.#triesInVain = 0;
      this.#tryAgain();
    });

  /** Whether the film can be had. It is fetched when its turn comes. */
  add = (video: ContentRecord) =>
    this.#inTurn(async () => {
      const contentId = video._id;
      if (!isFolderName(contentId) || !(await this.device.sourceOf(video).catch(() => undefined))) return false;
      // Written over, a list that can't be read now would take its films along.
      if (!(await this.#claim())) return false;
      const isKnown = Boolean(this.find(contentId));
      if (isKnown) await this.#discard(contentId);
      const expiry = new Date(this.device.now());
      expiry.setDate(expiry.getDate() + DAYS_KEPT);
      const item: DownloadItem = { contentId, video, downloadingStatus: 'queued', expiryDate: expiry.getTime() };
      const list = this.get().downloadsList;
      await this.#keep(isKnown ? list.map((each) => (each.contentId === contentId ? item : each)) : [...list, item]);
      this.#next();
      return true;
    });

  /** Cancels the download, or deletes what it has brought. */
  remove = (contentId: string) => this.#inTurn(() => this.#remove(contentId));

  #inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
    const result = this.#turn.then(work);
    this.#turn = result.catch((error) => console.error('The downloads are in trouble:', error));
    return result;
  }

  #set(change: Partial<Downloads>) {
    this.#source.set({ ...this.get(), ...change });
  }

  /** After the first time, the list in memory is the truth. One that can't be read may be readable next time. */
  async #load(): Promise<boolean> {
    if (this.#isLoaded) return true;
    const stored = (await this.device.keys.getItem(KEY)) as Stored | null | undefined;
    if (Array.isArray(stored?.downloadsList)) {
      this.#isLoaded = true;
      this.#ownerId = stored.user?._id;
      this.#set({ downloadsList: stored.downloadsList.filter(isItem) });
    }
    return stored !== undefined;
  }

  /** The list belongs to whoever is signed in. What somebody else has left goes. False while the phone can't tell. */
  async #claim(): Promise<boolean> {
    const user = (await this.device.keys.getItem('user')) as Stored['user'] | null;
    // The phone could not say who it is: that is not nobody.
    if (user === undefined || !(await this.#load())) return false;
    if (this.get().downloadsList.length && this.#ownerId !== user?._id) await this.#clear();
    this.#ownerId = user?._id;
    return true;
  }

  async #keep(downloadsList: readonly DownloadItem[]) {
    this.#isLoaded = true;
    this.#set({ downloadsList });
    await this.device.keys.setItem(KEY, { downloadsList, user: { _id: this.#ownerId } } satisfies Stored);
  }

  #change = (contentId: string, change: Partial<DownloadItem>) =>
    this.#keep(this.get().downloadsList.map((item) => (item.contentId === contentId ? { ...item, ...change } : item)));

  /** Ends the item's transfer and deletes its files. */
  async #discard(contentId: string) {
    if (this.#transfer?.id === contentId) {
      const { control, over } = this.#transfer;
      this.#transfer = undefined;
      control.abort();
      this.#set(IDLE);
      // A last piece that is still being written would bring the folder back.
      await over;
    }
    await this.device.files.removeFolder(contentId).catch((error) => console.error('Error while deleting video', error));
  }

  async #remove(contentId: string) {
    await this.#keep(this.get().downloadsList.filter((item) => item.contentId !== contentId));
    await this.#discard(contentId);
    this.#next();
  }

  async #clear() {
    const items = this.get().downloadsList;
    this.#set({ downloadsList: [] });
    for (const { contentId } of items) await this.#discard(contentId);
    await this.device.keys.removeItem(KEY);
  }

  async #dropExpired() {
    for (const { contentId, video, expiryDate } of this.get().downloadsList) {
      if (!expiryDate || expiryDate >= this.device.now()) continue;
      await this.#remove(contentId);
      setTimeout(() => this.device.say(`Validity expired for ${video.title}`, true), PAUSE);
    }
  }

  #tryAgain() {
    clearTimeout(this.#rest);
    this.#failed.clear();
    this.#next();
  }

  /** Fetches the next film unless one is on its way: first what was interrupted, then what waits. */
  #next() {
    if (this.#transfer) return;
    const waits = (status: DownloadItem['downloadingStatus']) =>
      this.get().downloadsList.find((item) => item.downloadingStatus === status && !this.#failed.has(item.contentId));
    const item = waits('downloading') ?? waits('queued');
    if (!item) return this.#restAWhile();
    const control = new AbortController();
    this.#transfer = { id: item.contentId, control, over: this.#fetch(item, control.signal) };
  }

  #restAWhile() {
    if (!this.#failed.size) return;
    clearTimeout(this.#rest);
    this.#rest = setTimeout(
      () => void this.#inTurn(async () => this.#tryAgain()),
      Math.min(FIRST_REST * 2 ** this.#triesInVain, LONGEST_REST),
    );
    this.#triesInVain += 1;
  }

  async #fetch(item: DownloadItem, signal: AbortSignal) {
    const { contentId, video } = item;
    this.#set({ currentlyDownloadingId: contentId, progress: 0 });
    try {
      await this.#change(contentId, { downloadingStatus: 'downloading' });
      const fileSize = await this.#bring(item, signal);
      if (signal.aborted) return;
      await this.#change(contentId, { downloadingStatus: 'downloaded', fileSize });
      this.#triesInVain = 0;
      this.device.say(`${video.title} Downloaded`);
    } catch (error) {
      // Whoever ended it goes on with the list.
      if (signal.aborted) return;
      console.error('Error while saving video', error);
      this.#failed.add(contentId);
    }
    this.#transfer = undefined;
    this.#set(IDLE);
    this.#next();
  }

  /** Resolves with the size of the film. */
  async #bring(item: DownloadItem, signal: AbortSignal): Promise<number> {
    const { files, sourceOf } = this.device;
    const picture = picturePath(item);
    if (picture) {
      await files.fetch({ ...picture, signal }).catch((error) => console.error('Err while saving image', error));
    }
    const address = await sourceOf(item.video);
    if (!address || signal.aborted) throw new Error('The film can not be had now.');

    const path = filmPath(item);
    let size = 0;
    await files.fetch({
      address,
      path,
      signal,
      onProgress: (here, total) => {
        size = total || here;
        const progress = total ? Math.floor((here / total) * 100) : 0;
        if (!signal.aborted && progress !== this.get().progress) this.#set({ progress });
      },
    });
    if (await files.isText(path)) {
      await files.removeFolder(item.contentId);
      throw new Error('The server sent a page in place of the film.');
    }
    return size;
  }
}
