import type { BillingAddress } from '../../services/records';

export type AddressText = Required<BillingAddress>;

export interface AddressField {
  name: keyof AddressText;
  label: string;
  placeholder: string;
  /** Browsers and phones fill it in by themselves. */
  autoComplete: 'name' | 'tel' | 'address-line1' | 'address-line2' | 'postal-code' | 'country' | 'off';
  longest?: number;
  /** Removed while it is typed. */
  refused?: RegExp;
}

const NOT_DIGITS = /\D/g;
const NOT_LETTERS = /[^a-z\s/-]/gi;

const PHONE_FIELDS: AddressField[] = [
  { name: 'name', label: 'Name', placeholder: 'Name', autoComplete: 'name' },
  { name: 'mobile', label: 'Mobile', placeholder: 'Mobile Number', autoComplete: 'tel', longest: 10 },
  { name: 'streetAdd1', label: 'Street Address', placeholder: 'House number and street name', autoComplete: 'address-line1' },
  { name: 'streetAdd2', label: '', placeholder: 'Apartment, Suite, Unit etc. (Optional)', autoComplete: 'address-line2' },
  { name: 'city', label: 'Town / City', placeholder: 'City', autoComplete: 'off' },
  { name: 'state', label: 'State / Country', placeholder: 'State', autoComplete: 'off' },
  { name: 'zipCode', label: 'Postcode / Zipcode', placeholder: 'Zipcode', autoComplete: 'postal-code' },
  { name: 'country', label: 'Country', placeholder: 'Country', autoComplete: 'country' },
];

const DESKTOP_FIELDS: AddressField[] = [
  { name: 'name', label: 'Name*', placeholder: 'Name', autoComplete: 'name', refused: NOT_LETTERS },
  { name: 'mobile', label: 'Mobile*', placeholder: 'Mobile Number', autoComplete: 'tel', longest: 10, refused: NOT_DIGITS },
  { name: 'streetAdd1', label: 'Street Address*', placeholder: 'Address line 1', autoComplete: 'address-line1' },
  { name: 'streetAdd2', label: '', placeholder: 'Address line 2', autoComplete: 'address-line2' },
  { name: 'city', label: 'Town / City*', placeholder: 'City', autoComplete: 'off', refused: NOT_LETTERS },
  { name: 'state', label: 'State*', placeholder: 'State', autoComplete: 'off', refused: NOT_LETTERS },
  { name: 'zipCode', label: 'Postcode / Zipcode*', placeholder: 'Zipcode', autoComplete: 'postal-code', longest: 6, refused: NOT_DIGITS },
  { name: 'country', label: 'Country*', placeholder: 'Country', autoComplete: 'country', refused: NOT_LETTERS },
];

export const addressFields = (isDesktop: boolean) => (isDesktop ? DESKTOP_FIELDS : PHONE_FIELDS);

/** Every field a text, so that a form can show it and nothing is missing unseen. */
export const toAddressText = (address: BillingAddress | null | undefined) =>
  Object.fromEntries(PHONE_FIELDS.map(({ name }) => [name, String(address?.[name] ?? '')])) as AddressText;

export const isComplete = (address: BillingAddress) =>
  PHONE_FIELDS.every(({ name }) => name === 'streetAdd2' || Boolean(address[name]?.trim()));
