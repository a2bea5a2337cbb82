import { expect, test, vi } from 'vitest';

const steps = vi.hoisted((): string[] => []);
vi.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    async takeEarlierTransfers() {
      await Promise.resolve();
      steps.push('emptied');
      return [];
    },
  }),
}));
vi.mock('expo-file-system', () => ({
  UploadType: {},
  File: class {
    async upload() {
      steps.push('sent');
      return { status: 200 };
    }
  },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

test('a file is sent only when the session of all transfers has been emptied, which would end it', async () => {
  const { fileTransfer } = (await import(PHONE)) as typeof import('./index');
  const request = { address: 'https://storage.example/film', file: 'file:///film.mp4', headers: {} };
  await fileTransfer.put(request);
  await fileTransfer.put(request);
  expect(steps).toEqual(['emptied', 'sent', 'sent']);
});
