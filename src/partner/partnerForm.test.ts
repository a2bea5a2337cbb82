/*
 * Runs errorsOf on small forms laid over EMPTY_FORM and compares the whole result, so a message
 * too many fails a case as surely as one too few. Two more tests count the messages of an
 * untouched first step and try numbers against the pattern for codes.
 */
import { expect, it } from 'vitest';
import { EMPTY_FORM, errorsOf, SENDABLE, type PartnerForm } from './partnerForm';

const proved = { email: true, phone: true };
const legal = { legalName: 'Asha Films', address: 'Kochi', panNumber: 'ABCDE1234F' };
const agreed = { termsAgreed: true, infoAccuracyAgreed: true, deliveryGuidelinesAgreed: true, exclusiveRightsAgreed: true };

it.each<[what: string, step: number, form: Partial<PartnerForm>, errors: object]>([
  [
    'an address without its proof',
    0,
    { email: 'a@b.example', phone: '090', name: 'A', channelName: 'A', channelUserName: 'a', logo: '/a.png' },
    { email: '*Please verify your email', phone: '*Phone is not valid' },
  ],
  [
    'nothing about the company',
    1,
    {},
    {
      panNumber: '*PAN number can not be empty',
      address: '*Address can not be empty',
      legalName: '*Legal Company/Individual Name  can not be empty',
    },
  ],
  ['no tax number is fine', 1, legal, {}],
  [
    'a wrong one is not',
    1,
    { ...legal, gstNumber: '27ABCDE1234F1X5', panNumber: 'xxABCDE1234F' },
    { gstNumber: '*GST number is not valid', panNumber: '*PAN number is not valid' },
  ],
  ['a right one', 1, { ...legal, gstNumber: '27ABCDE1234F1Z5' }, {}],
  ['one agreement is missing', 3, { ...agreed, termsAgreed: false }, { error: '*Please accept all above conditions' }],
  ['all agreed', 3, agreed, {}],
])('%s', (_what, step, form, errors) => {
  // Step 0 is falsy and gets an unproved email, so a well-formed address reaches the proof rule;
  // '090' stops at the pattern although its phone counts as proved. Later steps get both proofs.
  expect(errorsOf(step, { ...EMPTY_FORM, ...form }, step ? proved : { email: false, phone: true })).toEqual(errors);
});

it('an empty first step names six fields', () => {
  // The empty email breaks two rules, as does the phone, but each gives one key.
  expect(Object.keys(errorsOf(0, EMPTY_FORM, { email: false, phone: false }))).toHaveLength(6);
});

it('codes go to Indian mobiles, with or without 0', () => {
  expect(['9090909090', '09090909090', '1090909090'].map((number) => SENDABLE.phone.test(number))).toEqual([true, true, false]);
});
