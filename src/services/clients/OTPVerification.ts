import type { Reply } from '../base/reply';
import { SDK } from '../base/SDK';

/** Proves that an e-mail address or a phone number is its owner's, before there is an account. */
export class OTPVerification extends SDK {
  constructor() {
    super('users/otp-verification');
  }

  /** Code 400 when the address belongs to a user already. */
  sendOTP = (to: { phone: string } | { email: string }) =>
    this.request<Reply<{ token: string }>>({ verb: 'post', path: 'send-otp', body: to });

  verifyOTP = (typed: { token: string; otp: string }) =>
    this.request<Reply<{ verified: boolean }>>({ verb: 'post', path: 'verify-otp', body: typed });
}
