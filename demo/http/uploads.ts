/*
 * Takes files from viewers in two steps and serves them back. `sign` registers an entry and hands
 * out an address with a one-time signature; `handle` accepts the PUT to it, streams the body to a
 * temporary folder and later answers reads of the same path. The map of entries, the byte total
 * and the folder are shared state that must change together: `taken` is always the sum of the
 * sizes in the map. Limits on one file and on all files are enforced while the bytes arrive.
 */
import { randomBytes } from 'node:crypto';
import { createWriteStream, mkdtempSync, rmSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { RequestError } from './reply';
import { sendFile } from './sendFile';

const megabyte = 1024 * 1024;
const mostPicture = 10 * megabyte;
const mostFilm = 500 * megabyte;
const mostTogether = 1000 * megabyte;
const mostFiles = 5000;

interface Upload {
  type: string;
  /** Opens the address for one PUT. */
  signature?: string;
  /** Bytes that have come. */
  size: number;
}

const tooLarge = (most: number) => new RequestError(413, `A file may have ${most / megabyte} MB at most`);

/** Files that viewers send, kept until the demo ends. Of more than there is `room` for, in bytes, the oldest go. */
export class Uploads {
  /**
   * A Map keeps the order of insertion, so its first key is the file that was signed first,
   * whenever its bytes came.
   */
  private files = new Map<string, Upload>();
  private folder?: string;
  /** Bytes of all files. */
  private taken = 0;

  constructor(private readonly room = mostTogether) {}

  reset(): void {
    this.files.clear();
    this.taken = 0;
    if (this.folder) rmSync(this.folder, { recursive: true, force: true });
    this.folder = undefined;
  }

  /** Two files of one name never meet: each gets an address of its own. */
  sign(fileName: string, type: string): { signedUrl: string; fileUrl: string } {
    // The type is kept and later sent as the Content-Type of the file, so nothing but these three
    // families gets in.
    if (!/^(image|video|audio)\/[\w.+-]+$/.test(type)) throw new RequestError(400, 'Only pictures, videos and sound can be uploaded');
    const id = randomBytes(12).toString('hex');
    const signature = randomBytes(16).toString('hex');
    this.files.set(id, { type, signature, size: 0 });
    // An address counts from its signing, even if no file ever comes to it.
    if (this.files.size > mostFiles) this.dropOldest();
    const fileUrl = `/uploads/${id}/${encodeURIComponent(fileName.split('/').at(-1) || 'file')}`;
    return { signedUrl: `${fileUrl}?signature=${signature}`, fileUrl };
  }

  async handle(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
    const id = url.pathname.split('/')[2] ?? '';
    const upload = this.files.get(id);
    if (request.method === 'PUT') {
      if (!upload?.signature || upload.signature !== url.searchParams.get('signature')) {
        throw new RequestError(403, 'This upload address is not valid any more');
      }
      const most = upload.type.startsWith('image/') ? mostPicture : mostFilm;
      // Without the header this compares NaN, which is false, and the count in `pass` has to find
      // the excess.
      if (Number(request.headers['content-length']) > most) throw tooLarge(most);
      // Used up before the first await, so a second PUT is refused even while the first is still
      // running. A transfer that fails does not bring it back.
      upload.signature = undefined;
      this.folder ??= this.makeFolder();
      const file = createWriteStream(join(this.folder, id));
      // On failure `drop` takes back the bytes counted so far and removes the partial file. It
      // does no harm if the entry has already been dropped to make room.
      await pipeline(request, (chunks: AsyncIterable<Buffer>) => this.pass(id, most, chunks), file).catch((failure: unknown) => {
        this.drop(id);
        throw failure;
      });
      response.writeHead(200).end();
      return;
    }
    // A drawing may hold scripts, which must not run as ours.
    response.setHeader('Content-Security-Policy', 'sandbox');
    response.setHeader('X-Content-Type-Options', 'nosniff');
    const sent = upload && this.folder && (await sendFile(request, response, join(this.folder, id), { type: upload.type }));
    if (!sent) throw new RequestError(404, 'Not found');
  }

  /**
   * Counts each chunk before passing it on to the disk. The entry is looked up anew every time
   * because making room, for this upload or another, may have removed it since the last chunk; the
   * sender then gets 507. The loop ends at the latest when the map is empty, since `taken` is then
   * 0.
   */
  private async *pass(id: string, most: number, chunks: AsyncIterable<Buffer>): AsyncGenerator<Buffer> {
    for await (const chunk of chunks) {
      const upload = this.files.get(id);
      if (!upload) throw new RequestError(507, 'There is no room for this file');
      upload.size += chunk.length;
      this.taken += chunk.length;
      if (upload.size > most) throw tooLarge(most);
      while (this.taken > this.room) this.dropOldest();
      yield chunk;
    }
  }

  private dropOldest(): void {
    this.drop(this.files.keys().next().value!);
  }

  private drop(id: string): void {
    // The size must be read before the entry is deleted, or the total would never shrink.
    this.taken -= this.files.get(id)?.size ?? 0;
    this.files.delete(id);
    if (this.folder) rmSync(join(this.folder, id), { force: true });
  }

  private makeFolder(): string {
    const folder = mkdtempSync(join(tmpdir(), 'vantor-demo-'));
    // Work in an exit handler has to be synchronous, hence rmSync. After a reset the next upload
    // makes a new folder, with a handler of its own.
    process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
    return folder;
  }
}
