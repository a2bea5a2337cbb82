import { ValidatorUtility } from '../../core/utilities/ValidatorUtility';
import type { UserRecord } from '../../services/records';
import { dayOf, storedDay } from './birthDate';
import { DEFAULT_COUNTRY_CODE } from './COUNTRY_CODES';

/** What the form shows. */
export interface ProfileFields {
  name: string;
  email: string;
  mobile: string;
  phoneCountryCode: string;
  /** A calendar day. */
  dob: string;
}

/** What the viewer has changed since the form was opened. */
export interface ProfileEdits extends Partial<ProfileFields> {
  /** Was typed as a number and is none: the field does not take it, and saving says so. */
  wrongMobile?: string;
}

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

/** Names are plain letters and digits; anything else empties the field. */
export const typeName = (typed: string): ProfileEdits => ({ name: /^[a-z\d\s]+$/i.test(typed) && !/^\s$/.test(typed) ? typed : '' });

export const typeMobile = (typed: string): ProfileEdits =>
  Number.isNaN(Number(typed)) ? { mobile: '', wrongMobile: typed } : { mobile: typed, wrongMobile: undefined };

/** Whether there is something to save. An emptied name alone is not. */
export function isEdited(user: UserRecord, { wrongMobile, ...edits }: ProfileEdits): boolean {
  const stored = fieldsOf(user);
  const differs = (Object.keys(edits) as (keyof ProfileFields)[]).some(
    (field) => edits[field] !== stored[field] && (field !== 'name' || edits.name),
  );
  return differs || Boolean(wrongMobile);
}

export function problemsOf(user: UserRecord, edits: ProfileEdits): ProfileProblems {
  const { name, email, mobile } = { ...fieldsOf(user), ...edits };
  const locks = locksOf(user);
  const number = edits.wrongMobile ?? mobile;
  return {
    ...(user.name && !name.trim() && { name: 'Name can not be empty' }),
    ...(!locks.email && email && !ValidatorUtility.isValidEmail(email) && { email: 'Invalid email address' }),
    ...(!locks.mobile && number && !ValidatorUtility.validateMobile(number) && { mobile: 'invalid mobile number' }),
  };
}

/** The whole record as it is to be from now on. What is empty is left out, not emptied. */
export function editedUser(user: UserRecord, edits: ProfileEdits): UserRecord {
  const { name, email, mobile, phoneCountryCode, dob } = { ...fieldsOf(user), ...edits };
  const { name: _name, email: _email, mobile: _mobile, token: _token, ...rest } = user;
  return {
    ...rest,
    ...(name.trim() && { name: name.trim() }),
    ...(email.trim() && { email: email.trim() }),
    ...(mobile.trim() && { mobile: mobile.trim() }),
    phoneCountryCode,
    ...(edits.dob !== undefined && { dob: storedDay(dob) }),
  };
}
