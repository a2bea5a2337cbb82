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

interface Upload {
  type: string;
  /** Opens the address for one PUT. */
  signature?: string;
}

const tooLarge = (most: number) => new RequestError(413, `A file may have ${most / megabyte} MB at most`);

async function* passAtMost(most: number, chunks: AsyncIterable<Buffer>): AsyncGenerator<Buffer> {
  let size = 0;
  for await (const chunk of chunks) {
    size += chunk.length;
    if (size > most) throw tooLarge(most);
    yield chunk;
  }
}

/** Files that viewers send, kept until the demo ends. */
export class Uploads {
  private files = new Map<string, Upload>();
  private folder?: string;

  reset(): void {
    this.files.clear();
    if (this.folder) rmSync(this.folder, { recursive: true, force: true });
    this.folder = undefined;
  }

  /** Two files of one name never meet: each gets an address of its own. */
  sign(fileName: string, type: string): { signedUrl: string; fileUrl: string } {
    if (!/^(image|video|audio)\/[\w.+-]+$/.test(type)) throw new RequestError(400, 'Only pictures, videos and sound can be uploaded');
    const id = randomBytes(12).toString('hex');
    const signature = randomBytes(16).toString('hex');
    this.files.set(id, { type, signature });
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
      if (Number(request.headers['content-length']) > most) throw tooLarge(most);
      upload.signature = undefined;
      this.folder ??= this.makeFolder();
      const file = join(this.folder, id);
      await pipeline(request, (chunks: AsyncIterable<Buffer>) => passAtMost(most, chunks), createWriteStream(file)).catch(
        (failure: unknown) => {
          rmSync(file, { force: true });
          throw failure;
        },
      );
      response.writeHead(200).end();
      return;
    }
    // A drawing may hold scripts, which must not run as ours.
    response.setHeader('Content-Security-Policy', 'sandbox');
    response.setHeader('X-Content-Type-Options', 'nosniff');
    const sent = upload && this.folder && (await sendFile(request, response, join(this.folder, id), { type: upload.type }));
    if (!sent) throw new RequestError(404, 'Not found');
  }

  private makeFolder(): string {
    const folder = mkdtempSync(join(tmpdir(), 'vantor-demo-'));
    process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
    return folder;
  }
}
