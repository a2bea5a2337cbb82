import type { BillingAddress } from '../../services/records';
import { accountNameOf } from '../../session/accountName';

export type AddressText = Required<BillingAddress>;

export interface AddressField {
  name: keyof AddressText;
  label: string;
  placeholder: string;
  /** Browsers and phones fill it in by themselves. */
  autoComplete: 'name' | 'tel' | 'address-line1' | 'address-line2' | 'postal-code' | 'country' | 'off';
  longest?: number;
  /** What is left of a text that was typed, pasted or filled in. Only that counts towards the longest. */
  clean?: (text: string) => string;
}

const digits = (text: string) => text.replace(/\D/g, '');
const letters = (text: string) => text.replace(/[^a-z\s/-]/gi, '');

const PHONE_FIELDS: AddressField[] = [
  { name: 'name', label: 'Name', placeholder: 'Name', autoComplete: 'name' },
  { name: 'mobile', label: 'Mobile', placeholder: 'Mobile Number', autoComplete: 'tel', longest: 10, clean: accountNameOf },
  { name: 'streetAdd1', label: 'Street Address', placeholder: 'House number and street name', autoComplete: 'address-line1' },
  { name: 'streetAdd2', label: '', placeholder: 'Apartment, Suite, Unit etc. (Optional)', autoComplete: 'address-line2' },
  { name: 'city', label: 'Town / City', placeholder: 'City', autoComplete: 'off' },
  { name: 'state', label: 'State / Country', placeholder: 'State', autoComplete: 'off' },
  { name: 'zipCode', label: 'Postcode / Zipcode', placeholder: 'Zipcode', autoComplete: 'postal-code' },
  { name: 'country', label: 'Country', placeholder: 'Country', autoComplete: 'country' },
];

const DESKTOP_FIELDS: AddressField[] = [
  { name: 'name', label: 'Name*', placeholder: 'Name', autoComplete: 'name', clean: letters },
  {
    name: 'mobile',
    label: 'Mobile*',
    placeholder: 'Mobile Number',
    autoComplete: 'tel',
    longest: 10,
    clean: (text) => digits(accountNameOf(text)),
  },
  { name: 'streetAdd1', label: 'Street Address*', placeholder: 'Address line 1', autoComplete: 'address-line1' },
  { name: 'streetAdd2', label: '', placeholder: 'Address line 2', autoComplete: 'address-line2' },
  { name: 'city', label: 'Town / City*', placeholder: 'City', autoComplete: 'off', clean: letters },
  { name: 'state', label: 'State*', placeholder: 'State', autoComplete: 'off', clean: letters },
  { name: 'zipCode', label: 'Postcode / Zipcode*', placeholder: 'Zipcode', autoComplete: 'postal-code', longest: 6, clean: digits },
  { name: 'country', label: 'Country*', placeholder: 'Country', autoComplete: 'country', clean: letters },
];

export const addressFields = (isDesktop: boolean) => (isDesktop ? DESKTOP_FIELDS : PHONE_FIELDS);

/** Every field a text, so that a form can show it and nothing is missing unseen. */
export const toAddressText = (address: BillingAddress | null | undefined) =>
  Object.fromEntries(PHONE_FIELDS.map(({ name }) => [name, String(address?.[name] ?? '')])) as AddressText;

export const isComplete = (address: BillingAddress) =>
  PHONE_FIELDS.every(({ name }) => name === 'streetAdd2' || Boolean(address[name]?.trim()));

/** As it is kept: without stray blanks, and with a pin code that was written "400 001" in the form in which its state is known. */
export function tidyAddress(address: AddressText): AddressText {
  const texts = Object.entries(address).map(([name, text]) => [name, text.trim()]);
  const tidy = Object.fromEntries(texts) as AddressText;
  return { ...tidy, zipCode: tidy.zipCode.replace(/^(\d{3})\s+(\d{3})$/, '$1$2') };
}
