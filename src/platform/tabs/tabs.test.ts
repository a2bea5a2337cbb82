/*
 * Checks that a task still runs, and that its result or its own error arrives, without locks or a
 * channel.
 */
import { afterEach, expect, it, vi } from 'vitest';

afterEach(() => void vi.unstubAllGlobals());

it('goes without other tabs where a browser refuses pages all that lasts', async () => {
  const refuse = function () {
    throw new DOMException('The operation is insecure.', 'SecurityError');
  };
  // Must come before the import, since the module opens its channel while it loads.
  vi.stubGlobal('BroadcastChannel', refuse);
  vi.stubGlobal('navigator', { locks: { request: async () => refuse() } });
  const { tabs } = await import('./index.web');
  tabs.tell();
  expect(await tabs.inTurn('outbox', async () => 'sent')).toBe('sent');
  await expect(tabs.inTurn('outbox', () => Promise.reject(new Error('lost')))).rejects.toThrow('lost');
});
