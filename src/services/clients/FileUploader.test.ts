import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import type { FileUpload } from '../../platform/fileTransfer/contract';
import { FileUploader } from './FileUploader';

const phone = vi.hoisted(() => ({ os: '', status: 200, put: [] as object[] }));
vi.mock('../../base/PlatformUtility', async (real) => {
  const { PlatformUtility } = await real<typeof import('../../base/PlatformUtility')>();
  const is = (os: string) => () => phone.os === os;
  return {
    ...(await real<object>()),
    PlatformUtility: { ...PlatformUtility, isIOS: is('ios'), isAndroid: is('android'), isWeb: is('web') },
  };
});
vi.mock('../../platform/fileTransfer', () => ({
  fileTransfer: {
    exists: async (path: string) => path.endsWith('.png'),
    async put({ address, file, headers, onProgress }: FileUpload) {
      phone.put.push({ address, file, headers });
      for (const total of [0, 1000]) onProgress?.(996, total);
      return { status: phone.status };
    },
  },
}));

const upload = async (file: Blob | string, told: number[] = []) =>
  new FileUploader().uploadFileToGCP('me.png', 'folder', 'image/png', file, (percent) => void told.push(percent));

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  Object.assign(phone, { status: 200, put: [] });
  await answerWith({
    'POST file-upload/gcpStorageSignedURL': { signedUrl: 'https://store.example/put', fileUrl: 'https://store.example/me.png' },
  });
});

it.each([
  ['android', { 'x-ms-blob-type': 'BlockBlob' }, 'file:///my%20picture.png', /me\.png$/],
  // Its pictures keep their address, under which an earlier one may still be shown.
  ['ios', {}, 'file:///my picture.png', /me\.png\?v=\d+$/],
])('a file goes from %s into the store as it lies on the phone', async (os, headers, file, address) => {
  phone.os = os;
  const told: number[] = [];
  expect(await upload('file:///my%20picture.png', told)).toMatch(address);
  expect(phone.put).toEqual([{ address: 'https://store.example/put', file, headers: { 'Content-Type': 'image/png', ...headers } }]);
  expect(told).toEqual([100, 100]);
});

it('what the store does not take is told, and nothing else counts as stored', async () => {
  phone.os = 'android';
  for (const [status, reason] of [
    [413, 'This file is too large.'],
    [415, 'Files of this kind are not taken.'],
    [500, 'status 500'],
  ] as const) {
    phone.status = status;
    await expect(upload('file:///a.png')).rejects.toThrow(reason);
  }
  phone.os = 'web';
  await expect(upload('file:///a.png')).rejects.toThrow('Invalid file');
});
