import { Directory, DownloadTask, File, FileMode, Paths } from 'expo-file-system';
import { platformName } from '../target';
import type { Fetch, Files } from './contract';

const fileAt = (path: string) => new File(Paths.document, ...path.split('/'));

/** "<" of a page, "{" of a message, "#" of a stream's list of parts. */
const TEXT_BEGINNINGS = [60, 123, 35];

/** iOS lays a file down only when it is whole, so what lies there is no beginning to go on from. */
const leavesParts = platformName === 'android';

async function transfer({ address, path, onProgress, signal }: Fetch, from: number): Promise<void> {
  const file = fileAt(path);
  const options = {
    signal,
    onProgress: ({ bytesWritten, totalBytes }: { bytesWritten: number; totalBytes: number }) =>
      onProgress?.(bytesWritten, Math.max(totalBytes, 0)),
  };
  if (from) {
    // The library asks for the rest, and takes the whole where the server sends that.
    const state = { url: address, fileUri: file.uri, isDirectory: false, resumeData: String(from) };
    await DownloadTask.fromSavable(state, options).resumeAsync();
    return;
  }
  if (file.exists) file.delete();
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  await File.createDownloadTask(address, file, options).downloadAsync();
}

export const files = {
  async addressOf(path) {
    const file = fileAt(path);
    return file.exists ? file.uri : undefined;
  },

  async fetch(request) {
    const file = fileAt(request.path);
    const from = leavesParts && file.exists ? file.size : 0;
    try {
      await transfer(request, from);
    } catch (error) {
      // There is nothing behind what lies here: it is whole, or of another file.
      if (!from || !String(error).includes('416')) throw error;
      await transfer(request, 0);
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
