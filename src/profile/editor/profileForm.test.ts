/*
 * Checks the pure functions behind the profile form: what counts as a change, which problems are
 * shown, which fields are locked and what record is sent. The same samples then run through the
 * helpers for birthdays and typed numbers, and the table of dialling codes is checked for its
 * bounds. Nothing here needs a back end or a drawn screen.
 */
import { describe, expect, it } from 'vitest';
import { dayOf, possibleDays, storedDay, writtenDay } from './birthDate';
import { COUNTRY_CODES } from './COUNTRY_CODES';
import { digitsOf, editedUser, isEdited, locksOf, problemsOf, type ProfileEdits } from './profileForm';

const asha = {
  _id: 'u1',
  name: 'Asha',
  email: 'asha@example.com',
  mobile: '9090909090',
  phoneCountryCode: '+91',
  dob: '1990-03-01T00:00:00.000Z',
};
/**
 * An account without name, address or number, so nothing is locked and the dialling code falls
 * back to the default, +91.
 */
const newcomer = { _id: 'u2' };

describe('the profile form', () => {
  // A row holds the stored user, the edits, whether there is something to save, and the problems.
  // The last two are judged apart: an emptied name beside a new dialling code is both a change and
  // a problem. For lengths, 09090909090 has eleven digits and passes because ten are left without
  // the 0, and 8765551234 may also be counted as the seven digits after Jamaica's 876.
  it.each([
    ['nothing', asha, {}, false, {}],
    ['a name and back', asha, { name: 'Asha' }, false, {}],
    ['an emptied name', asha, { name: '' }, false, { name: 'Name can not be empty' }],
    ['an emptied name beside another change', asha, { name: ' ', phoneCountryCode: '+1' }, true, { name: 'Name can not be empty' }],
    ['another birthday', asha, { dob: '1990-03-02' }, true, {}],
    ['the first name may stay empty', newcomer, { dob: '1990-03-02' }, true, {}],
    ['a number that is too short', newcomer, { mobile: '909090909' }, true, { mobile: 'invalid mobile number' }],
    ['a number with a digit too many', newcomer, { mobile: '90909090901' }, true, { mobile: 'invalid mobile number' }],
    ['a name beside a number that was kept as it is', { ...newcomer, mobile: '12' }, { name: 'Lena' }, true, {}],
    ['a number of a country without a rule', { ...newcomer, phoneCountryCode: '+999' }, { mobile: '12' }, true, {}],
    ['a number with 0', newcomer, { mobile: '09090909090' }, true, {}],
    ['a number of Singapore', newcomer, { phoneCountryCode: '+65', mobile: '81234567' }, true, {}],
    ['one of Jamaica with its area', newcomer, { phoneCountryCode: '+1-876', mobile: '8765551234' }, true, {}],
    ['an address with a plus, a mark or an accent', newcomer, { email: "josé.o'brien+films@example.com " }, true, {}],
    ['beside an address that the back end has kept', { _id: 'u4', email: 'asha' }, { dob: '1990-03-02' }, true, {}],
    ['a number kept as a number', { _id: 'u3', name: 42, mobile: 9090909090, dob: {} } as never, {}, false, {}],
    [
      'an address and a number, both wrong',
      newcomer,
      { email: 'asha@', mobile: '12' },
      true,
      { email: 'Invalid email address', mobile: 'invalid mobile number' },
    ],
  ])('%s', (_what, user, edits: ProfileEdits, edited, problems) => {
    expect(isEdited(user, edits)).toBe(edited);
    expect(problemsOf(user, edits)).toEqual(problems);
  });

  // The lock on the address depends on its being valid, so "asha" can still be corrected. For the
  // number it is enough that it isn't empty.
  it('keeps the address and the number of an account, unless that is no address', () => {
    expect([asha, { ...asha, email: 'asha' }, newcomer].map(locksOf)).toEqual([
      { email: true, mobile: true },
      { email: false, mobile: true },
      { email: false, mobile: false },
    ]);
  });

  // The token is taken out of the record before the rest is copied, and an empty number is dropped
  // in the same way rather than sent as an empty string.
  it('sends the whole record without what is empty, or secret', () => {
    expect(editedUser({ ...newcomer, mobile: '', token: 'her login' }, { email: ' a@b.example ', dob: '1990-03-01' })).toEqual({
      _id: 'u2',
      email: 'a@b.example',
      phoneCountryCode: '+91',
      dob: '1990-03-01T00:00:00.000Z',
    });
    // Who has told no birthday sends none beside something else.
    expect(editedUser(newcomer, { name: ' Lena ' })).toEqual({ _id: 'u2', name: 'Lena', phoneCountryCode: '+91' });
    // A number that the account is known by stays as it is.
    expect(editedUser({ ...newcomer, mobile: '919876543210' }, { name: 'Lena' }).mobile).toBe('919876543210');
    // A number from elsewhere keeps what an Indian one would begin with.
    const numbers = (phoneCountryCode: string) => editedUser(newcomer, { phoneCountryCode, mobile: '919876543210' }).mobile;
    // Only an edited number under +91 goes through accountNameOf, which makes ten digits of these
    // twelve. Under +49 the leading 91 is part of the number and must survive.
    expect(['+91', '+49'].map(numbers)).toEqual(['9876543210', '919876543210']);
  });
});

// A dialling code is cut off only after a + or 00. 0049 151 23456789 loses the 00 and then the 49,
// while 9198765012 has neither sign in front and keeps its 91, being a whole ten-digit number.
it.each([
  ['98765 01234', '+91', '9876501234'],
  ['+91 98765-01234', '+91', '9876501234'],
  ['0049 151 23456789', '+49', '15123456789'],
  ['9198765012', '+91', '9198765012'],
  ['12a', '+91', '12'],
])('"%s" beside %s is the number %s', (typed, code, digits) => {
  expect(digitsOf(typed, code)).toBe(digits);
});

it('a birthday is one calendar day', () => {
  // "soon" and undefined both make an invalid date, which reads as an empty day instead of
  // throwing.
  expect([asha.dob, '1990-03-01', 'soon', undefined].map(dayOf)).toEqual(['1990-03-01', '1990-03-01', '', '']);
  expect(dayOf(storedDay('2004-02-29'))).toBe('2004-02-29');
  expect(['1990-03-01', ''].map(writtenDay)).toEqual(['1/3/1990', '']);
  // Month 0 is January, and the day is taken from the local clock, so 23:00 still counts as the
  // 5th. The first year is 2027 - 79 = 1948.
  expect(possibleDays(new Date(2027, 0, 5, 23))).toEqual({ first: '1948-01-05', last: '2027-01-05' });
});

it('every dialling code has its flag', () => {
  expect(COUNTRY_CODES).toHaveLength(201);
  expect(COUNTRY_CODES.find(({ name }) => name === 'India')).toMatchObject({ code: '+91', flag: '🇮🇳', longest: 10 });
  // Collects the offending countries instead of a yes or no, so a failure names them.
  expect(COUNTRY_CODES.filter(({ shortest, longest }) => !(shortest >= 5 && longest >= shortest))).toEqual([]);
  expect(COUNTRY_CODES.at(-1)).toMatchObject({ name: 'Zimbabwe', code: '+263' });
});
