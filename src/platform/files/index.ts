import { Directory, DownloadTask, File, FileMode, Paths } from 'expo-file-system';
import { platformName } from '../target';
import type { Fetch, Files } from './contract';
import { keepOutOfBackup, takeEarlierTransfer } from './filmFiles';

const fileAt = (path: string) => new File(Paths.document, ...path.split('/'));

/** "<" of a page, "{" of a message, "#" of a stream's list of parts. */
const TEXT_BEGINNINGS = [60, 123, 35];

/** iOS lays a file down only when it is whole, so what lies there is no beginning to go on from. */
const leavesParts = platformName === 'android';

/** Android's library may stop without a word when it is told to, and whoever waits for it would wait for good. */
const untilEnded = (signal: AbortSignal | undefined) =>
  new Promise<never>((_resolve, reject) => {
    signal?.addEventListener('abort', () => reject(new Error('The transfer was ended.')), { once: true });
  });

/** `beginning` is what the library wants to know of an earlier part: on Android its length. */
async function load({ address, path, onProgress, signal }: Fetch, beginning?: string): Promise<void> {
  const file = fileAt(path);
  const options = {
    signal,
    onProgress: ({ bytesWritten, totalBytes }: { bytesWritten: number; totalBytes: number }) =>
      onProgress?.(bytesWritten, Math.max(totalBytes, 0)),
  };
  if (beginning) {
    // The library asks for the rest, and takes the whole where the server sends that.
    const state = { url: address, fileUri: file.uri, isDirectory: false, resumeData: beginning };
    await DownloadTask.fromSavable(state, options).resumeAsync();
    return;
  }
  if (file.exists) file.delete();
  await File.createDownloadTask(address, file, options).downloadAsync();
}

export const files = {
  async addressOf(path) {
    const file = fileAt(path);
    return file.exists ? file.uri : undefined;
  },

  async fetch(request) {
    const transfer = (beginning?: string) => Promise.race([load(request, beginning), untilEnded(request.signal)]);
    const file = fileAt(request.path);
    file.parentDirectory.create({ intermediates: true, idempotent: true });
    keepOutOfBackup(file.parentDirectory.uri);

    const earlier = await takeEarlierTransfer(request.address);
    if (earlier?.file) {
      await new File(earlier.file).move(file, { overwrite: true });
      request.onProgress?.(file.size, file.size);
      return;
    }
    const part = leavesParts && file.exists ? file.size : 0;
    try {
      await transfer(earlier?.resumeData ?? (part ? String(part) : undefined));
    } catch (error) {
      // There is nothing behind what lies here: it is whole, or of another file.
      if (!part || !String(error).includes('416')) throw error;
      await transfer();
    }
  },

  async write(path, text) {
    const file = fileAt(path);
    file.parentDirectory.create({ intermediates: true, idempotent: true });
    file.write(text);
    return file.uri;
  },

  async isText(path) {
    const handle = fileAt(path).open(FileMode.ReadOnly);
    try {
      const [first] = handle.readBytes(1);
      return TEXT_BEGINNINGS.includes(first ?? 0);
    } finally {
      handle.close();
    }
  },

  async removeFolder(folder) {
    const directory = new Directory(Paths.document, folder);
    if (directory.exists) directory.delete();
  },
} satisfies Files;
