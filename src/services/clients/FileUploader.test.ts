/*
 * Runs both upload paths of FileUploader against a faked back end and a faked file transfer, so no
 * bytes leave the test. The back end's answer supplies the signed address, and the spy on put
 * plays the storage by reporting progress and returning a status. Each test then checks what the
 * caller gets and what the storage was handed.
 */
import { expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { fileTransfer } from '../../platform/fileTransfer';
import { Refusal } from '../base/reply';
import { FileUploader } from './FileUploader';

const signed = { signedUrl: 'https://store.example/put', fileUrl: 'https://store.example/a.png' };

it.each([
  ['is there once the storage has it', 200, signed.fileUrl, false],
  ['that is too large is refused for good', 413, 'too large', true],
  ['that the storage can not take now may be sent again', 503, 'status 503', false],
])('a file %s', async (_what, status, outcome, isFinal) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const put = vi.spyOn(fileTransfer, 'put').mockImplementation(async ({ onProgress }) => {
    // One of four bytes is 25 per cent, the figure expected of the progress callback below.
    onProgress?.(1, 4);
    return { status } as never;
  });
  const sent = await answerWith({ 'POST file-upload/gcpStorageSignedURL': signed });
  const [file, { signal }, progress] = [new Blob(['a'], { type: 'image/png' }), new AbortController(), vi.fn()];
  // A rejection is turned into a plain value, so one set of expectations covers success and
  // failure alike.
  const uploaded = await new FileUploader().uploadFileToGCP('a.png', 'faces', 'image/png', file, progress, signal).catch((error) => error);
  expect(String(uploaded)).toContain(outcome);
  // Only a status with its own refusal text ends in a Refusal; 503 has none and gives an ordinary
  // Error.
  expect(uploaded instanceof Refusal).toBe(isFinal);
  expect(sent[0]!.body).toEqual({ fileName: 'faces/a.png', contentType: 'image/png' });
  // Whoever goes away ends it.
  expect(put).toHaveBeenCalledWith(expect.objectContaining({ address: signed.signedUrl, file, signal }));
  expect(progress).toHaveBeenCalledWith(25);
});

it('a file of an iPhone is sent if it is still there, and done when the storage says so', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  await answerWith({ 'POST file-upload/gcpStorageSignedURL': signed });
  const exists = vi.spyOn(fileTransfer, 'exists').mockResolvedValue(false);
  // The reset drops earlier calls, which the check that nothing was sent relies on.
  const put = vi.spyOn(fileTransfer, 'put').mockReset();
  put.mockImplementation(async ({ onProgress }) => {
    onProgress?.(4, 4);
    return { status: 200 } as never;
  });
  const progress = vi.fn();
  const upload = () => new FileUploader().uploadIosFileToGCP('a.png', 'faces', '', '/a.png', progress);
  await expect(upload()).rejects.toThrow('does not exist');
  expect(put).not.toHaveBeenCalled();
  exists.mockResolvedValue(true);
  expect(await upload()).toContain(`${signed.fileUrl}?v=`);
  expect(put.mock.calls[0]![0]).toMatchObject({ address: signed.signedUrl, file: '/a.png' });
  // Four of four bytes would be 100 per cent but is held at 99; 100 follows once put has resolved.
  expect(progress.mock.calls.flat()).toEqual([99, 100]);
  put.mockResolvedValue({ status: 403 } as never);
  await expect(upload()).rejects.toThrow('403');
});
