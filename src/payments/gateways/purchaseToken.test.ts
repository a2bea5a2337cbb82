import { expect, it } from 'vitest';
import { purchaseToken } from './purchaseToken';

it('writes an order on its purchase in a form that every store takes', async () => {
  const [one, again, other] = await Promise.all(['64b0', '64b0', '64b1'].map(purchaseToken));
  expect(one).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-[1-8][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect([again === one, other === one]).toEqual([true, false]);
});
