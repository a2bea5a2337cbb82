import { ValidatorUtility } from '../../core/utilities/ValidatorUtility';
import type { UserRecord } from '../../services/records';
import { accountNameOf } from '../../session/accountName';
import { dayOf, storedDay } from './birthDate';
import { COUNTRY_CODES, DEFAULT_COUNTRY_CODE } from './COUNTRY_CODES';

/** What the form shows. */
interface ProfileFields {
  name: string;
  email: string;
  mobile: string;
  phoneCountryCode: string;
  /** A calendar day. */
  dob: string;
}

/** What the viewer has changed since the form was opened. */
export type ProfileEdits = Partial<ProfileFields>;

export type ProfileProblems = Partial<Record<'name' | 'email' | 'mobile', string>>;

/** Back ends have been seen to keep a number as a number. */
const text = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

export const fieldsOf = (user: UserRecord): ProfileFields => ({
  name: text(user.name),
  email: text(user.email),
  mobile: text(user.mobile),
  phoneCountryCode: text(user.phoneCountryCode) || DEFAULT_COUNTRY_CODE,
  dob: dayOf(user.dob),
});

/** An account's address and number are its keys: once set they stay. */
export function locksOf(user: UserRecord) {
  const { email, mobile } = fieldsOf(user);
  return { email: ValidatorUtility.isValidEmail(email), mobile: Boolean(mobile) };
}

/** The digits of a number that was typed or filled in, without the dialling code that stands beside it. */
export function digitsOf(typed: string, phoneCountryCode: string): string {
  const digits = typed.replace(/\D/g, '');
  const code = phoneCountryCode.replace(/\D/g, '');
  const international = typed.trim().startsWith('+') ? digits : digits.startsWith('00') ? digits.slice(2) : '';
  return international.startsWith(code) ? international.slice(code.length) : digits;
}

/** Whether it is as long as its country's numbers are. */
function isPhoneNumber(digits: string, phoneCountryCode: string): boolean {
  const country = COUNTRY_CODES.find(({ code }) => code === phoneCountryCode);
  if (!country) return true;
  // People also write the 0 that they dial at home, and islands the area that their code ends with.
  const area = phoneCountryCode.split('-')[1];
  return ['', '0', area].some((extra) => {
    if (extra === undefined || !digits.startsWith(extra)) return false;
    const length = digits.length - extra.length;
    return length >= country.shortest && length <= country.longest;
  });
}

/** Whether there is something to save. An emptied name alone is not. */
export function isEdited(user: UserRecord, edits: ProfileEdits): boolean {
  const stored = fieldsOf(user);
  return (Object.keys(edits) as (keyof ProfileFields)[]).some(
    (field) => edits[field] !== stored[field] && (field !== 'name' || edits.name),
  );
}

export function problemsOf(user: UserRecord, edits: ProfileEdits): ProfileProblems {
  const { name, mobile, phoneCountryCode } = { ...fieldsOf(user), ...edits };
  const locks = locksOf(user);
  // What the back end has kept so far is none of the form's business.
  const email = edits.email !== fieldsOf(user).email && edits.email;
  return {
    ...(user.name && !name.trim() && { name: 'Name can not be empty' }),
    ...(email && !ValidatorUtility.isValidEmail(email.trim()) && { email: 'Invalid email address' }),
    ...(!locks.mobile && mobile && !isPhoneNumber(mobile, phoneCountryCode) && { mobile: 'invalid mobile number' }),
  };
}

/** The whole record as it is to be from now on. What is empty is left out, not emptied. */
export function editedUser(user: UserRecord, edits: ProfileEdits): UserRecord {
  const { name, email, mobile, phoneCountryCode, dob } = { ...fieldsOf(user), ...edits };
  const number = edits.mobile && phoneCountryCode === DEFAULT_COUNTRY_CODE ? accountNameOf(mobile) : mobile.trim();
  const { name: _name, email: _email, mobile: _mobile, token: _token, ...rest } = user;
  return {
    ...rest,
    ...(name.trim() && { name: name.trim() }),
    ...(email.trim() && { email: email.trim() }),
    ...(number && { mobile: number }),
    phoneCountryCode,
    ...(edits.dob !== undefined && { dob: storedDay(dob) }),
  };
}
