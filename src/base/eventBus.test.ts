/*
 * Runs the shared event bus and then the toasts against lists that record what arrives, in order.
 * Both objects live as long as the module, so what one step subscribes or puts into `TOASTER_REF`
 * still holds in the next.
 */
import { expect, it, vi } from 'vitest';
import { eventBus } from './eventBus';
import { Toast, TOASTER_REF } from './Toast';

it('news reach everybody who still listens, also behind one who fails', () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const heard: string[] = [];
  const end = eventBus.on('SESSION_OVER', (reason) => heard.push(`first: ${reason}`));
  // Stands between the two recorders: a Set keeps the order of insertion, so "last" is called
  // after this throw.
  eventBus.on('SESSION_OVER', () => {
    throw new Error('lost');
  });
  eventBus.on('SESSION_OVER', (reason) => heard.push(`last: ${reason}`));
  eventBus.emit('SESSION_OVER', 'closed');
  end();
  eventBus.emit('SESSION_OVER', 'again');
  expect(heard).toEqual(['first: closed', 'last: closed', 'last: again']);
});

it('a message that tells of trouble looks like it, and without a toaster nothing fails', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  // The ref holds no toaster yet, so this message must be missing from `shown` below.
  Toast.showError('Too early');
  const shown: string[][] = [];
  TOASTER_REF.current = { current: { show: (...toast) => shown.push(toast), hide: () => shown.pop() } };
  Toast.showInfo('Saved');
  Toast.showWarning('Not saved');
  Toast.showError('Lost');
  // `hide` takes the newest entry off the list, so three messages leave two.
  Toast.close();
  expect(shown).toEqual([
    ['Saved', 'success'],
    ['Not saved', 'error'],
  ]);
  Toast.showError('Lost');
  expect(shown.at(-1)).toEqual(['Lost', 'error']);
});
