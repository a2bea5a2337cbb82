/*
 * Changes the box from one text to another and checks what it then holds and which message comes
 * with it.
 */
import { expect, it } from 'vitest';
import { checkAmount } from './checkAmount';

const [wrong, most, least] = [
  'Please enter correct donation amount.',
  'Maximum donation amount is ₹500,000.',
  'Minimum donation amount is ₹1.',
];

// A lone point passes the pattern, but Number('.') is NaN, which shares the branch and the message
// of too large an amount.
it.each([
  ['150', '15', '150', undefined],
  ['1.5', '1.', '1.5', undefined],
  ['10.005', '10.00', '10.00', 'Amount can have a maximum of 2 digits after the decimal point.'],
  ['500000', '50000', '500000', undefined],
  ['5000000', '500000', '500000', most],
  ['.', '', '', most],
  ['12a', '12', '', wrong],
  ['-5', '', '', wrong],
  ['1 000', '1 ', '', wrong],
  ['1.2.3', '1.2', '', wrong],
  ['1', '', '1', undefined],
  ['0.5', '0.', '0.5', least],
  ['0', '', '0', least],
  ['', '1', '', least],
])('"%s" after "%s"', (text, before, kept, error) => {
  expect(checkAmount(text, before, '₹')).toEqual({ text: kept, ...(error && { error }) });
});
