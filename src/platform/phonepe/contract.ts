import type { OpenSheet } from '../paymentSheet/contract';

export interface PhonePeRequest {
  merchantId: string;
  /** The request that the back end has made, and its checksum. */
  body: string;
  checksum: string;
  /** Id of this app, which the gateway's app comes back to. */
  packageName: string;
  isTest: boolean;
}

export interface PhonePe {
  pay: OpenSheet<PhonePeRequest>;
}
