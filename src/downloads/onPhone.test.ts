/*
 * Runs the shared store as on an Android phone, where it listens to the connection and the
 * session. A fetch that fails must wait for the connection instead of trying again by itself, and
 * signing out must empty the list and remove the film's folder.
 */
import { expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { eventBus } from '../base/eventBus';
import { files } from '../platform/files';
import type { ContentRecord } from '../services/records';
import { downloads } from './downloads';

// Vitest lifts this above the imports. It has to come first, because `downloads` decides just
// once, while it is loaded, whether to listen at all.
vi.mock('../platform/target', async (load) => ({ ...(await load<object>()), platformName: 'android' }));
vi.spyOn(console, 'error').mockImplementation(() => undefined);

it('a phone goes on as soon as it is connected again, and keeps no films of whoever has signed out', async () => {
  await answerWith({ 'GET drives/videos/a/src': { videoUrl: 'https://a/a.mp4' } });
  await beSignedIn('asha');
  const fetched = vi.spyOn(files, 'fetch').mockRejectedValue(new Error('offline'));
  await downloads.add({ _id: 'a', title: 'Film' } as ContentRecord);
  await vi.waitFor(() => expect(fetched).toHaveBeenCalledTimes(1));
  window.dispatchEvent(new Event('offline'));
  // That nothing happens can't be waited for with `waitFor`, which would pass at once; a short
  // pause gives a wrong second fetch time to show.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(fetched).toHaveBeenCalledTimes(1);
  window.dispatchEvent(new Event('online'));
  await vi.waitFor(() => expect(fetched).toHaveBeenCalledTimes(2));

  const removed = vi.spyOn(files, 'removeFolder').mockResolvedValue();
  // The session changes before the event is sent, since LOGOUT merely makes the store reload.
  await beSignedIn();
  eventBus.emit('LOGOUT');
  await vi.waitFor(() => expect(removed).toHaveBeenCalledWith('a'));
  expect(downloads.get().downloadsList).toEqual([]);
});
