export interface ContributionReceiver {
  _id: string;
  name: string;
  logoUrl?: string;
  city?: string;
  address?: string;
  showTimings?: string;
  historyLinkUrl?: string;
  /** "PaymentTemplate" takes no payment in the app. */
  gateway: 'PaymentTemplate' | 'Stripe' | 'Razorpay' | (string & {});
  isEightyGCertificateChecked?: boolean;
  /** The public key only. */
  gatewayCredentials?: { key?: string };
}
