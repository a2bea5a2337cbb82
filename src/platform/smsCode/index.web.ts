import type { SmsCode } from './contract';

/** Browsers fill the code in by themselves. */
export const smsCode: SmsCode = { getOtp: async () => undefined };
