/*
 * Checks a partner's registration and verifies an address with a code. Registration looks at the
 * required fields first and at the agreements second. For an address, send-otp returns a token
 * that verify-otp needs together with the code.
 */
import { refused } from '../http/reply';
import type { Routes } from '../http/router';

const required = ['name', 'channelName', 'email', 'phone'];
const agreements = ['termsAgreed', 'infoAccuracyAgreed', 'deliveryGuidelinesAgreed', 'exclusiveRightsAgreed'];
const optional = ['channelUserName', 'shortDescription', 'logo', 'companyName', 'website', 'legalName', 'address', 'gstNumber'];
const aboutContent = ['panNumber', 'contentTypes', 'contentAmount', 'contentLanguage', 'originalContent', 'otherInformation'];
/**
 * The names become part of the route key below, which expects them separated by spaces. A field
 * added to one of the lists is thereby accepted by the route as well.
 */
const fields = [...required, ...optional, ...aboutContent, ...agreements].join(' ');

/** Registration of content partners, with the proof of their addresses. */
export const partners: Routes = {
  [`POST users/org/:orgId/users/content-partner ${fields}`]: (call) => {
    // Blanks count as missing. The search stops at the first gap, so the answer names one field at
    // a time, in the order of the list.
    const missing = required.find((field) => !call.text(field).trim());
    if (missing) return refused(`Please fill in ${missing}`);
    // Each agreement must be the boolean true; a text such as "true" does not count.
    if (agreements.some((field) => call.body[field] !== true)) return refused('Please accept all agreements');
    return { received: true };
  },
  'POST users/otp-verification/send-otp email phone': (call) => {
    // When both are sent, the e-mail address is used and the phone number ignored.
    const address = call.text('email') || call.text('phone');
    if (!address) return refused('Enter an e-mail address or a phone number');
    // Only a verified address is taken; one that belongs to an unverified account can still be
    // checked.
    if (call.accounts.named(address)?.verified) return refused('This address already belongs to a user');
    return { token: call.accounts.startAddressCheck(address) };
  },
  'POST users/otp-verification/verify-otp token otp': (call) =>
    call.accounts.checkAddress(call.text('token'), call.body.otp, call.address)
      ? { verified: true }
      : refused('Wrong OTP', { verified: false }),
};
