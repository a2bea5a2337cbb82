/*
 * Checks the order and the arguments of uploads on the phone. The imitated native module and file
 * system both write to `steps`, so one list shows whether the session was emptied before the first
 * file went out. The imitated server always answers 403, which must reach the caller as a status
 * and not as an error.
 */
import { expect, test, vi } from 'vitest';

interface Options {
  headers: object;
  signal?: AbortSignal;
  onProgress(news: { bytesSent: number; totalBytes: number }): void;
}

const steps = vi.hoisted((): unknown[] => []);
vi.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    async takeEarlierTransfers() {
      // The extra turn lets an upload that did not wait get into the list before "emptied".
      await Promise.resolve();
      steps.push('emptied');
      return [];
    },
  }),
}));
vi.mock('expo-file-system', () => ({
  UploadType: {},
  File: class {
    exists: boolean;
    constructor(readonly uri: string) {
      // Only the encoded URI exists, so a plain path with a space is found only if it was encoded
      // on the way.
      this.exists = uri === 'file:///my%20film.mp4';
    }
    async upload(_address: string, { headers, signal, onProgress }: Options) {
      signal?.throwIfAborted();
      steps.push([this.uri, headers]);
      onProgress({ bytesSent: 3, totalBytes: 4 });
      return { status: 403 };
    }
  },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

test('a file is sent only when the session of all transfers has been emptied, which would end it', async () => {
  const { fileTransfer } = (await import(PHONE)) as typeof import('./index');
  const onProgress = vi.fn();
  const headers = { 'Content-Type': 'video/mp4' };
  const request = { address: 'https://storage.example/film', headers, onProgress };
  // A refusal is the caller's to read.
  expect(await fileTransfer.put({ ...request, file: '/my film.mp4' })).toEqual({ status: 403 });
  await fileTransfer.put({ ...request, file: 'file:///film.mp4' });
  // "emptied" stands there once for two uploads. The plain path has become a URI, and the address
  // that was one already is unchanged.
  expect(steps).toEqual(['emptied', ['file:///my%20film.mp4', headers], ['file:///film.mp4', headers]]);
  expect(onProgress).toHaveBeenCalledWith(3, 4);
  // The imitated upload throws on an ended signal, so this fails only if `put` hands the signal
  // on.
  await expect(fileTransfer.put({ ...request, file: '/my film.mp4', signal: AbortSignal.abort() })).rejects.toThrow('abort');
  expect([await fileTransfer.exists('/my film.mp4'), await fileTransfer.exists('/gone.mp4')]).toEqual([true, false]);
});
