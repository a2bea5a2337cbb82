/*
 * Checks how the upload hook sends, retries, waits and stops, with the toast, the network and the
 * transfer replaced by one shared fake. A test begins a hook, ends its newest transfer by hand or
 * changes the connection, lets time pass and then reads the state. Time must be moved with the
 * helpers, since the pause between tries runs on fake timers and the hook is drawn again only
 * after a wait.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { drawHook } from '../../../tests/unit/draw';
import { Refusal } from '../../services/base/reply';
import { useUpload } from './useUpload';

/**
 * Hoisted because the mock factories below are moved above the imports and need it by then. Each
 * test refills this same object, for the mocks hold on to it.
 */
const phone = vi.hoisted(() => ({
  isConnected: true,
  told: [] as string[],
  /** The transfers, each until it ends. */
  sent: [] as { signal: AbortSignal; arrive: (address: string) => void; fail: (error: Error) => void }[],
  // Replaced by the newest hook that watches, so with two hooks only the later one hears of a
  // change.
  change: (_isConnected: boolean) => {},
}));
vi.mock('../../base/Toast', () => ({ Toast: { showWarning: (text: string) => phone.told.push(text) } }));
vi.mock('../../platform/network', () => ({
  network: {
    isConnected: async () => phone.isConnected,
    watch(listener: typeof phone.change) {
      phone.change = (isConnected) => listener((phone.isConnected = isConnected));
      // Tells the present state while subscribing, which the hook relies on: it decides right
      // afterwards whether to begin sending.
      listener(phone.isConnected);
      return () => void (phone.change = () => {});
    },
  },
}));
vi.mock('../../core/utilities/FileUploadUtility', () => ({
  FileUploadUtility: {
    uploadOwnFile: (_file: object, { signal }: { signal: AbortSignal }) =>
      new Promise((arrive, fail) => void phone.sent.push({ signal, arrive, fail })),
  },
}));

const film = { name: 'kites.mp4', uri: 'file:kites', type: 'video/mp4', size: 9 };

function begin() {
  const { now: upload, draw, leave } = drawHook(() => ({ reason: undefined, ...useUpload(film) }));
  draw({});
  // Even a wait of 0 lets pending promises finish before the hook is drawn again.
  const wait = async (time = 0) => {
    await vi.advanceTimersByTimeAsync(time);
    draw({});
  };
  // Waits just as long as the hook pauses between tries, so a retry that is due has begun when
  // this returns.
  const fail = (error = new Error('500')) => {
    phone.sent.at(-1)!.fail(error);
    return wait(1500);
  };
  return { upload, leave, wait, fail };
}

beforeEach(() => {
  Object.assign(phone, { isConnected: true, told: [], sent: [] });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => void vi.useRealTimers());

it('a film whose transfer fails is sent again by itself, twice, and then when its viewer wants it', async () => {
  const { upload, wait, fail } = begin();
  await fail();
  await fail();
  // The first transfer and its two retries make three; the next failure finds no retry left.
  expect([phone.sent.length, upload.state]).toEqual([3, 'sending']);
  await fail();
  expect([phone.sent.length, upload.state, upload.videoUrl]).toEqual([3, 'failed', '']);
  upload.again();
  phone.sent.at(-1)!.arrive('');
  await wait();
  // A transfer that ends without an address counts as failed, and no retry is planned for it.
  expect(upload.state).toBe('failed');
  upload.again();
  phone.sent.at(-1)!.arrive('/uploads/kites.mp4');
  await wait();
  expect([phone.sent.length, upload.state, upload.videoUrl, upload.progress]).toEqual([5, 'sent', '/uploads/kites.mp4', 100]);
});

it('it waits for a lost connection, and says so once', async () => {
  const { upload, wait, fail } = begin();
  phone.change(false);
  await fail();
  // The loss is noticed twice, by the watcher and by the failed transfer, yet there is one
  // message.
  expect([upload.state, phone.told]).toEqual(['offline', ['You are not connected to internet']]);
  phone.change(true);
  await wait();
  expect([upload.state, phone.sent.length]).toEqual(['sending', 2]);
});

it('a film that has arrived, or was refused, is not sent again after a lost connection', async () => {
  const { upload, wait } = begin();
  phone.sent.at(-1)!.arrive('/uploads/kites.mp4');
  await wait();
  // Neither losing the connection nor getting it back may touch an upload that is over.
  for (const isConnected of [false, true]) {
    phone.change(isConnected);
    await wait();
    expect([upload.state, upload.videoUrl, phone.sent.length]).toEqual(['sent', '/uploads/kites.mp4', 1]);
  }
  const other = begin();
  await other.fail(new Refusal('Too long'));
  for (const isConnected of [false, true]) phone.change(isConnected);
  await other.wait();
  // Two transfers in all, one for each hook.
  expect([other.upload.state, phone.sent.length]).toEqual(['refused', 2]);
});

it('what is not accepted is not sent again, and nothing is for who has left', async () => {
  const { upload, leave, fail } = begin();
  await fail(new Refusal('Too long'));
  expect([upload.state, upload.reason, phone.sent.length]).toEqual(['refused', 'Too long', 1]);
  upload.again();
  leave();
  // Trying again has aborted the first transfer, and leaving aborts the second.
  expect(phone.sent.map(({ signal }) => signal.aborted)).toEqual([true, true]);

  // Nor between two tries.
  const other = begin();
  // Failed directly, because the helper would also wait out the pause, and leaving has to fall
  // within it.
  phone.sent.at(-1)!.fail(new Error('500'));
  await other.wait();
  other.leave();
  await vi.advanceTimersByTimeAsync(1500);
  // Two transfers came from the first hook and one from this; its planned retry was cancelled.
  expect(phone.sent).toHaveLength(3);
});
