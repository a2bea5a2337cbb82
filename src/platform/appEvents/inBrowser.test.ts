/*
 * Checks that a purchase becomes one pixel command, and that without `fbq` on the window it passes
 * silently.
 */
import { expect, it, vi } from 'vitest';
import { appEvents } from '.';

it('the adverts of a page hear what was bought, where there are any', async () => {
  await appEvents.purchase(199, 'INR');
  const fbq = vi.fn();
  Object.assign(window, { fbq });
  await appEvents.purchase(199, 'INR');
  expect(fbq.mock.calls).toEqual([['track', 'Purchase', { value: 199, currency: 'INR' }]]);
});
