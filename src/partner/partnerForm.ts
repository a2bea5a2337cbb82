/*
 * Holds the questions of the partner application and the rules its answers must meet. STEPS lists
 * the fields to ask for, RULES the demands on them, and errorsOf finds the rules by the index of
 * the step, so both lists have to keep the same order. The index just past STEPS belongs to the
 * agreements, which are checked on their own. A rule is a tuple built by one of three small
 * makers, and errorsOf turns the broken ones into messages keyed by field.
 */
import { ValidationPatterns } from '../core/utilities/ValidationPatterns';
import type { ContentPartnerForm, PartnerAgreement, PartnerText } from '../services/clients/ContentPartner';

export type Address = 'email' | 'phone';

/** What the applicant has entered: texts, and what was agreed to. */
export type PartnerForm = Record<PartnerText, string> & Record<PartnerAgreement, boolean>;

/** A message for the field of the same name, or one for the whole step. */
export type PartnerErrors = Partial<Record<PartnerText | 'error' | 'globalError' | 'validationFailed', string>>;

/**
 * The keys double as the list that errorsOf checks, so an agreement added here is required from
 * then on.
 */
export const AGREEMENTS: Record<PartnerAgreement, string> = {
  termsAgreed: "I agree that I have read and will comply with the OTT platform's terms and conditions.",
  infoAccuracyAgreed: 'I agree to provide accurate and complete information about my content.',
  deliveryGuidelinesAgreed: "I agree to deliver my content according to the platform's guidelines.",
  exclusiveRightsAgreed: 'I agree to grant the platform exclusive rights to my content.',
};
/**
 * Object.keys gives plain strings, hence the cast; the Record type above ensures that no agreement
 * is left out.
 */
const AGREED = Object.keys(AGREEMENTS) as PartnerAgreement[];

/**
 * Texts start as '' and agreements as false, never undefined, so rules can test a value without
 * asking whether it is there. The closing satisfies also holds the object to the type the service
 * expects.
 */
export const EMPTY_FORM: PartnerForm = {
  name: '',
  channelName: '',
  channelUserName: '',
  shortDescription: '',
  logo: '',
  companyName: '',
  email: '',
  phone: '',
  website: '',
  legalName: '',
  address: '',
  gstNumber: '',
  panNumber: '',
  contentTypes: '',
  contentAmount: '',
  contentLanguage: '',
  originalContent: '',
  otherInformation: '',
  termsAgreed: false,
  infoAccuracyAgreed: false,
  deliveryGuidelinesAgreed: false,
  exclusiveRightsAgreed: false,
} satisfies ContentPartnerForm;

export interface PartnerField {
  key: PartnerText;
  placeholder: string;
  /** Where the other is too long. */
  short?: string;
  /**
   * In STEPS 'verified' marks email and phone, the two fields that also have an unproved rule.
   */
  kind?: 'logo' | 'verified';
}

/** The steps that only ask; the last one has its own look. */
export const STEPS: readonly (readonly PartnerField[])[] = [
  [
    { key: 'name', placeholder: 'Name' },
    { key: 'channelName', placeholder: 'Channel Name' },
    { key: 'channelUserName', placeholder: 'Channel Username' },
    { key: 'shortDescription', placeholder: 'Short Description' },
    { key: 'logo', placeholder: 'Upload channel logo', kind: 'logo' },
    { key: 'companyName', placeholder: 'Company Name (if applicable)' },
    { key: 'email', placeholder: 'Email Address', kind: 'verified' },
    { key: 'phone', placeholder: 'Phone Number', kind: 'verified' },
    { key: 'website', placeholder: 'Website (if applicable)' },
  ],
  [
    { key: 'legalName', placeholder: 'Legal Company/Individual Name' },
    { key: 'address', placeholder: 'Company/Individual Address' },
    { key: 'gstNumber', placeholder: 'GST Number (if applicable)' },
    { key: 'panNumber', placeholder: 'PAN Number' },
  ],
  [
    {
      key: 'contentTypes',
      placeholder: 'Type of Content (Movies, TV Shows, Web Series, Music, etc.)',
      short: 'Type of Content (Movies, TV Shows etc)',
    },
    { key: 'contentAmount', placeholder: 'Amount of Content (EX: videos:20, audios:10)' },
    { key: 'contentLanguage', placeholder: 'Content Language (Hindi, English, Bengali etc)' },
    {
      key: 'originalContent',
      placeholder: 'Original Content (If yes, how much?) (EX: videos:20, audios:10)',
      short: 'Original Content (If yes) (EX: videos:20..)',
    },
  ],
];

/** What a code can be sent to. */
export const SENDABLE: Record<Address, RegExp> = { email: ValidationPatterns.EMAIL, phone: ValidationPatterns.MOBILE };

type Verified = Record<Address, boolean>;
/**
 * isWrong answers true when the rule is broken. Each rule is handed the proofs too, though only
 * those made by unproved read them.
 */
type Rule = [field: PartnerText, message: string, isWrong: (form: PartnerForm, verified: Verified) => boolean];

const empty = (field: PartnerText, name: string): Rule => [field, `*${name} can not be empty`, (form) => !form[field]];
/**
 * An empty text passes, so an optional field such as gstNumber may stay blank, while a required
 * one needs an empty rule as well. '27ABCDE1234F1X5' is refused because its fourteenth character
 * has to be Z.
 */
const unlike = (field: PartnerText, name: string, pattern: RegExp): Rule => [
  field,
  `*${name} is not valid`,
  (form) => Boolean(form[field]) && !pattern.test(form[field]),
];
/**
 * Looks at the proof and not at the text, so it is broken for a blank address too. It therefore
 * stands after the other two rules of its field, whose messages say more.
 */
const unproved = (field: Address): Rule => [field, `*Please verify your ${field}`, (_, verified) => !verified[field]];

/** Of each field the first broken rule counts. */
const RULES: readonly Rule[][] = [
  [
    empty('email', 'Email'),
    unlike('email', 'Email', SENDABLE.email),
    unproved('email'),
    empty('phone', 'Phone'),
    unlike('phone', 'Phone', SENDABLE.phone),
    unproved('phone'),
    empty('name', 'Name'),
    empty('channelName', 'Channel Name'),
    empty('channelUserName', 'Channel User Name'),
    empty('logo', 'Channel logo'),
  ],
  [
    empty('panNumber', 'PAN number'),
    unlike('panNumber', 'PAN number', /^[A-Z]{5}\d{4}[A-Z]$/),
    unlike('gstNumber', 'GST number', /^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[\dA-Z]$/),
    empty('address', 'Address'),
    empty('legalName', 'Legal Company/Individual Name '),
  ],
  [empty('contentTypes', 'Content Types'), empty('contentAmount', 'Content Amount'), empty('contentLanguage', 'Content Language')],
];

/** What keeps the applicant from going on from this step. */
export function errorsOf(step: number, form: PartnerForm, verified: Verified): PartnerErrors {
  // STEPS has three entries, so step 3 lands here. One missing agreement is enough for the
  // message, which goes under 'error' because it belongs to no single field.
  if (step === STEPS.length) return AGREED.every((agreement) => form[agreement]) ? {} : { error: '*Please accept all above conditions' };
  const errors: PartnerErrors = {};
  // A step without rules gives an empty object, which means that nothing is wrong.
  for (const [field, message, isWrong] of RULES[step] ?? []) {
    // The first message stays: a blank, unproved email breaks its first and third rule and reports
    // '*Email can not be empty'.
    if (isWrong(form, verified)) errors[field] ??= message;
  }
  return errors;
}
