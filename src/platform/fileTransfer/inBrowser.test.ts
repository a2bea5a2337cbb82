/*
 * Runs the browser's upload against an imitated `XMLHttpRequest`. `put` sets its handlers on the
 * request, and the tests then call them in the browser's place to report progress, a reply or a
 * lost connection. `request` is the latest one made, so each new `put` replaces it.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { fileTransfer } from '.';

/** A request that the test ends. */
class Request {
  upload = {} as { onprogress(news: object): void };
  status = 0;
  headers: Record<string, string> = {};
  sent?: Blob;
  onload = () => undefined as void;
  onerror = () => undefined as void;
  onabort = () => undefined as void;
  open = (...how: string[]) => void Object.assign(this, { how });
  setRequestHeader = (name: string, value: string) => void (this.headers[name] = value);
  send = (content: Blob) => void (this.sent = content);
  /**
   * A browser also answers `abort` with the abort event, which is what makes the upload fail.
   */
  abort = () => this.onabort();
}
let request: Request;
const file = new Blob(['film']);
const put = (more: object = {}) =>
  fileTransfer.put({ address: 'https://storage.example/film', file, headers: { 'Content-Type': 'video/mp4' }, ...more } as never);

beforeEach(() => {
  // An arrow function can't be called with `new`. The object returned here takes the place of the
  // one that `new` makes.
  vi.stubGlobal('XMLHttpRequest', function () {
    return (request = new Request());
  });
});

it('a file arrives whole, and its sender hears how far it is and what the server says', async () => {
  const onProgress = vi.fn();
  const sent = put({ onProgress });
  await vi.waitFor(() => expect(request.sent).toBe(file));
  expect(request).toMatchObject({ how: ['PUT', 'https://storage.example/film'], headers: { 'Content-Type': 'video/mp4' } });
  request.upload.onprogress({ loaded: 1, total: 4, lengthComputable: true });
  // Without a computable length the total is unknown, and the caller hears 0.
  request.upload.onprogress({ loaded: 2, total: 0, lengthComputable: false });
  expect(onProgress.mock.calls).toEqual([
    [1, 4],
    [2, 0],
  ]);
  // A refusal still counts as a reply, so the promise resolves with its status.
  request.status = 403;
  request.onload();
  expect(await sent).toEqual({ status: 403 });
});

it('a lost connection is a failure, and whoever changes their mind sends nothing more', async () => {
  const lost = put();
  await vi.waitFor(() => expect(request.sent).toBe(file));
  request.onerror();
  await expect(lost).rejects.toThrow('failed');

  const control = new AbortController();
  const left = put({ signal: control.signal });
  await vi.waitFor(() => expect(request.sent).toBe(file));
  control.abort();
  await expect(left).rejects.toThrow('cancelled');
  // A signal that has ended already fires no further event. `put` must look at it directly, fail,
  // and leave the new request without content.
  await expect(put({ signal: control.signal })).rejects.toThrow('cancelled');
  expect(request.sent).toBeUndefined();
});
