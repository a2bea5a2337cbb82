import { ValidatorUtility } from '../core/utilities/ValidatorUtility';

const INTERNATIONAL_MOBILE = /^0?[1-9]\d{8,14}$/;

/** What people dial before a number. */
const PREFIX = /^(?:(?:\+|00)?91)?0?(?=[6-9]\d{9}$)/;

/**
 * The account that was meant. Browsers fill a number in as "+91 90909 09090", people write "090909 09090", and what was
 * copied may carry marks that nobody sees; accounts are known by the bare number or address.
 */
export function accountNameOf(typed: string): string {
  const text = typed.replace(/[\s\p{Cf}]/gu, '');
  return text.includes('@') ? text : text.replace(/[^+\w]/g, '').replace(PREFIX, '');
}

/** Some back ends keep a number with the 0 that is dialled before it: how an account may be known, the likeliest first. */
export function accountNamesOf(typed: string): string[] {
  const name = accountNameOf(typed);
  return typed.startsWith('0') && name !== typed ? [name, `0${name}`] : [name];
}

const lowerCased = (text: unknown, test: (text: string) => boolean) => {
  try {
    return test((text as string).toLowerCase());
  } catch (error) {
    console.error('facing error in validating email or mobile number ', error);
    return false;
  }
};

export const validateEmail = (text: unknown) => ValidatorUtility.isValidEmail(String(text));
export const validateMobile = (text: unknown) => ValidatorUtility.validateMobile(String(text));
export const validateInternationalMobile = (text: unknown) => lowerCased(text, (name) => INTERNATIONAL_MOBILE.test(name));
export const checkValidity = (text: unknown) => lowerCased(text, (name) => validateEmail(name) || validateMobile(name));
