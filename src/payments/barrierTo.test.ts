/*
 * Asks barrierTo about one wish at a time, as a browser would. Each runs with both gateway names
 * configured, the rupee one again with none.
 */
import { expect, it } from 'vitest';
import { wear } from '../../tests/unit/wear';
import { packageRecord, receiver } from '../services/records/orders';
import { barrierTo, NO_GATEWAY } from './barrierTo';

const ONLY_PHONES = 'This can only be paid for in the phone app.';
/**
 * The row's currency has to match the wish: otherwise pounds would go to Stripe, which is for
 * phones only.
 */
const byNumber = packageRecord({ _id: 'gold', payments: [{ currency: 'GBP', gateway: 'Tangerine' }] })!;
const shelter = (gateway: string) => receiver({ _id: 'shelter', gateway })!;

it.each<[string, Parameters<typeof barrierTo>[0], string | undefined]>([
  ['rupees, however they are written', { currency: 'inr' }, undefined],
  ['dollars, which another gateway takes', { currency: 'USD' }, ONLY_PHONES],
  ['pounds by a mobile number', { currency: 'GBP', item: byNumber }, undefined],
  ['what is given through a gateway of its own', { currency: 'USD', receiver: shelter('Razorpay') }, undefined],
  ['what is given through one of the phones', { currency: 'INR', receiver: shelter('Stripe') }, ONLY_PHONES],
])('a browser takes %s, or says why not', (_what, wish, barrier) => {
  wear({}, { gatewayName: 'PayU', internationalGatewayName: 'Stripe' });
  expect(barrierTo(wish)).toBe(barrier);
  wear({}, {});
  // 'INR' in capitals is left out here: its receiver brings Stripe whatever is configured.
  if (wish.currency === 'inr') expect(barrierTo(wish)).toBe(NO_GATEWAY);
});
