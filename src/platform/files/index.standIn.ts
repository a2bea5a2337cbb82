/*
 * Keeps files in the browser's origin private file system and gives them out as object URLs. A
 * path is one folder and one name, such as "films/a.mp4". A fetch goes on from what an earlier one
 * has left, and appends to it piece by piece. The map of addresses lives only as long as the page,
 * so writing and removing have to keep it in step with the disk.
 */
import type { Files } from './contract';

/** Written to the disk in such pieces: what came before a reload is then still there. */
const PIECE = 65536;

async function folderOf(path: string, create = false) {
  const [folder = '', name = ''] = path.split('/');
  const root = await navigator.storage.getDirectory();
  return { folder: await root.getDirectoryHandle(folder, { create }), name };
}

async function open(path: string): Promise<File | undefined> {
  try {
    const { folder, name } = await folderOf(path);
    return await (await folder.getFileHandle(name)).getFile();
  } catch {
    // A missing folder or file ends up here as well, so callers see "not there" instead of an
    // error.
    return undefined;
  }
}

async function write(path: string, position: number, data: Blob) {
  const { folder, name } = await folderOf(path, true);
  const file = await folder.getFileHandle(name, { create: true });
  // Bytes reach the file only when the stream is closed, so each piece opens one of its own.
  // Position 0 starts from an empty file, and thereby drops what an earlier one held.
  const stream = await file.createWritable({ keepExistingData: position > 0 });
  await stream.write({ type: 'write', position, data });
  await stream.close();
}

/** Addresses that players and pictures already have. */
const addresses = new Map<string, string>();

/** The phone's files, in the part of the disk that the browser gives to the page. They outlive a reload. */
export const files: Files = {
  async addressOf(path) {
    const known = addresses.get(path);
    if (known) return known;
    const file = await open(path);
    if (!file) return undefined;
    const address = URL.createObjectURL(file);
    addresses.set(path, address);
    return address;
  },

  async fetch({ address, path, onProgress, signal }) {
    const part = (await open(path))?.size ?? 0;
    const ask = (from: number) => fetch(address, { signal, headers: from ? { Range: `bytes=${from}-` } : {} });
    let reply = await ask(part);
    // Nothing follows the bytes that are here, so the whole is asked for, without a range.
    if (reply.status === 416) reply = await ask(0);
    if (!reply.ok || !reply.body) throw new Error(`HTTP ${reply.status}`);

    // With 65536 bytes here, a 206 brings the rest and is written from 65536. A 200 brings the
    // whole, which replaces them from 0.
    let here = reply.status === 206 ? part : 0;
    const total = here + Number(reply.headers.get('Content-Length'));
    const reader = reply.body.getReader();
    let held: Uint8Array<ArrayBuffer>[] = [];
    let size = 0;
    for (let isDone = false; !isDone;) {
      const { done, value } = await reader.read();
      isDone = done;
      if (value) {
        held.push(value);
        size += value.length;
      }
      // The last round passes even when it holds less than a piece, or nothing.
      if (size < PIECE && !isDone) continue;
      await write(path, here, new Blob(held));
      here += size;
      [held, size] = [[], 0];
      onProgress?.(here, total);
    }
  },

  async write(path, text) {
    await write(path, 0, new Blob([text]));
    // The known address belongs to the content before this write.
    addresses.delete(path);
    return (await files.addressOf(path))!;
  },

  // A missing or empty file gives an empty string, which is no text.
  isText: async (path) => /^[<{#]/.test((await (await open(path))?.slice(0, 1).text()) ?? ''),

  async removeFolder(name) {
    const root = await navigator.storage.getDirectory();
    for (const [path, address] of addresses) {
      // The slash keeps "film" from taking "films/a.mp4" along.
      if (!path.startsWith(`${name}/`)) continue;
      URL.revokeObjectURL(address);
      addresses.delete(path);
    }
    await root.removeEntry(name, { recursive: true }).catch(() => undefined);
  },
};
