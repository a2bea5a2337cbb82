import { expect, it } from 'vitest';
import { purchaseToken } from './purchaseToken';

it('writes an order on its purchase in a form that every store takes', async () => {
  const [one, again, other] = await Promise.all(['64b0', '64b0', '64b1'].map(purchaseToken));
  expect(one).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-[1-8][0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect([again === one, other === one]).toEqual([true, false]);
  // An app of another version knows its own purchases by it.
  expect(one).toBe('97663068-9734-826d-807a-a5d5b8d8db13');
});
