import type { SmsCode } from './contract';

/** Browsers fill the code in by themselves. */
export const smsCode = { getOtp: async () => undefined } satisfies SmsCode;
