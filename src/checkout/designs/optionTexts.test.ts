/*
 * Checks the two texts about an option's length side by side, for subscriptions and for rentals:
 * with both validity and days set, validityOf takes validity and getTitle takes days.
 */
import { expect, it } from 'vitest';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import { getTitle, validityOf } from './optionTexts';

it.each([
  [{ _id: 'p1', name: 'Gold', validity: 30 }, 'Validity : 30 Days', 'Gold | 30Days'],
  [{ _id: 'p1', name: 'Gold', validity: 30, days: 7 }, 'Validity : 30 Days', 'Gold | 7Days'],
  [{ _id: 'p1', name: 'Gold', days: 7 }, 'Validity : 7 Days', 'Gold | 7Days'],
  [{ _id: 'p1', name: 'Gold' }, 'Validity : N/A Days', 'Gold'],
  // Its length has its own words.
  [{ _id: 'tvod', validity: '2 Days 5 Hrs.' }, 'Validity : 2 Days 5 Hrs.', 'Midnight Train to Anywher... | 2 Days 5 Hrs.'],
  [{ _id: 'tvod', validity: '' }, 'Validity : N/A', 'Midnight Train to Anywher...'],
])('%j lasts as long as it says', (option, validity, title) => {
  // The title has 31 characters, so rows without a name show its first 25 and three dots.
  const content = { _id: 'c1', title: 'Midnight Train to Anywhere Else' };
  expect(validityOf(option as PurchaseOption)).toBe(validity);
  expect(getTitle(option as PurchaseOption, content as never, 'Days')).toBe(title);
});
