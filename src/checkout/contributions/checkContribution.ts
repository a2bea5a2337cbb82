import { ValidatorUtility } from '../../core/utilities/ValidatorUtility';

export interface CertificateDetails {
  name: string;
  email: string;
  PAN: string;
}

export const NO_DETAILS: CertificateDetails = { name: '', email: '', PAN: '' };

const MOST = 500000;
/** Below this the law knows no deduction. */
const LEAST_FOR_CERTIFICATE = 200;
const PAN = /^[A-Z]{5}[0-9]{4}[A-Z]$/;

/** What the amount field takes: digits with one point between or after them. */
export const readsAsAmount = (text: string) => /^(\d+\.?\d*)?$/.test(text);

/** What is wrong with a contribution; nothing when it can be paid. `certificate` is missing when none is wanted. */
export function checkContribution(amountText: string, certificate?: CertificateDetails): string | undefined {
  const amount = Number(amountText);
  if (!amountText) return 'All fields are required.';
  if (Number.isNaN(amount)) return 'Please Enter Valid Amount';
  if ((amountText.split('.')[1] ?? '').length > 2) return 'Amount can have a maximum of 2 digits after the decimal point.';
  if (amount <= 0 || amount > MOST) return 'Amount should be greater than 0 less than 500000';
  if (!certificate) return undefined;
  if (!certificate.name || !certificate.email || !certificate.PAN) return 'All fields are required.';
  if (amount < LEAST_FOR_CERTIFICATE) return 'Amount should be greater than 200 as per 80G Certificate requirement';
  if (!ValidatorUtility.isValidEmail(certificate.email)) return 'Enter Valid Email.';
  return PAN.test(certificate.PAN) ? undefined : 'Enter Valid PAN.';
}
