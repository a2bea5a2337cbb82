/*
 * Follows a stored list from the start of the app to the sign-out. Each fetch fails, so the queued
 * film stays waiting and every new attempt can be counted.
 */
import { expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import type { Files } from '../platform/files/contract';

const phone = vi.hoisted(() => {
  // Set in the hoisted block so that it is there before any import is evaluated.
  process.env.VANTOR_DEVICE = 'android';
  return { tellConnection: (_isConnected: boolean) => {}, fetched: [] as string[], removed: [] as string[] };
});
vi.mock('../platform/network', () => ({ network: { watch: (listener: () => void) => void (phone.tellConnection = listener) } }));
vi.mock('../platform/files', () => ({
  files: {
    addressOf: async (path) => path,
    async fetch({ path }) {
      phone.fetched.push(path);
      throw new Error('The connection is lost.');
    },
    write: async (path) => path,
    isText: async () => false,
    removeFolder: async (folder) => void phone.removed.push(folder),
  } satisfies Files,
}));

import { eventBus } from '../base/eventBus';
import { NativeStorage } from '../services/store/NativeStorage';

it('films are there when the app starts, are fetched once there is a connection, and go with their viewer', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  await answerWith({});
  await beSignedIn('asha');
  const film = (contentId: string, downloadingStatus: string) => ({
    contentId,
    downloadingStatus,
    video: { _id: contentId, title: contentId, webhookResponse: { sourceUrl: `https://films.example/${contentId}.mp4` } },
  });
  // Stored before the import below, which is dynamic so that the module starts with this list.
  // Only b is queued, so only b is fetched.
  await NativeStorage.setItem('downloadsData', { user: { _id: 'asha' }, downloadsList: [film('a', 'downloaded'), film('b', 'queued')] });
  const { downloads } = await import('./downloads');
  const listed = () => downloads.get().downloadsList.map(({ contentId }) => contentId);
  await vi.waitFor(() => expect([listed(), phone.fetched]).toEqual([['a', 'b'], ['b/b.mp4']]));
  phone.tellConnection(false);
  phone.tellConnection(true);
  // The store's own retry comes after five seconds, longer than waitFor's default second, so this
  // second fetch is due to the connection.
  await vi.waitFor(() => expect(phone.fetched).toHaveLength(2));
  // With nobody signed in, the owner "asha" no longer matches and both folders go, in list order.
  await beSignedIn();
  eventBus.emit('LOGOUT');
  await vi.waitFor(() => expect([listed(), phone.removed]).toEqual([[], ['a', 'b']]));
});
