/*
 * Checks which message `checkContribution` gives for an amount with or without certificate
 * details, and which texts `readsAsAmount` lets into the field.
 */
import { expect, it } from 'vitest';
import { checkContribution, readsAsAmount, type CertificateDetails } from './checkContribution';

const donor = { name: 'Asha', email: 'asha@example.com', PAN: 'ABCDE1234F' };
const outOfRange = 'Amount should be greater than 0 less than 500000';

// No details means no certificate is wanted, while `{}` asks for one with the donor's valid
// details. Two faults in one row fix the order of the checks: 199.99 with an empty PAN reports the
// empty field, not the amount.
it.each<[string, Partial<CertificateDetails> | undefined, string | undefined]>([
  ['150.5', undefined, undefined],
  ['12.', undefined, undefined],
  ['500000', undefined, undefined],
  ['500000.01', undefined, outOfRange],
  ['0', undefined, outOfRange],
  ['12.345', undefined, 'Amount can have a maximum of 2 digits after the decimal point.'],
  ['', undefined, 'All fields are required.'],
  ['12,50', undefined, 'Please Enter Valid Amount'],
  ['200', {}, undefined],
  ['199.99', {}, 'Amount should be greater than 200 as per 80G Certificate requirement'],
  ['199.99', { PAN: '' }, 'All fields are required.'],
  ['200', { name: '' }, 'All fields are required.'],
  ['200', { email: '' }, 'All fields are required.'],
  ['200', { email: 'asha@example' }, 'Enter Valid Email.'],
  ['200', { PAN: 'abcde1234f' }, 'Enter Valid PAN.'],
])('%s with %o', (amount, change, message) => {
  expect(checkContribution(amount, change && { ...donor, ...change })).toBe(message);
});

it('takes figures only', () => {
  const taken = ['', '5', '5.', '5.25'];
  // The empty text is taken so that the field can be cleared, though it can not be paid.
  expect([...taken, '.', '5a', '-5', '5 0', '5.2.5', '1e5'].filter(readsAsAmount)).toEqual(taken);
});
