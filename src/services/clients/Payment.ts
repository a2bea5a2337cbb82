import { PlatformUtility } from '../../base/PlatformUtility';
import { bodyOf, codeOf, dataOf, isRefusal, messageOf, type Reply } from '../base/reply';
import { SDK, type SDKRequest } from '../base/SDK';
import type { FailedReply } from '../records';

export interface Verified {
  status: 'payment_verified';
}

/** A payment that the back end does not confirm has not been made. */
export class PaymentNotVerified extends Error {
  readonly status = 'failed';

  /** `isFinal`: the back end has looked, and said no. Otherwise it may say yes another time. */
  constructor(readonly isFinal = false) {
    super('The payment could not be verified.');
  }
}

/** Public identifiers by gateway. Secrets stay on the back end. */
interface GatewayCredentials {
  credentials?: { Cashfree?: { APPID?: string }; Razorpay?: { APIKEY?: string } };
}

export interface StripeClientSecret {
  paymentIntent: { client_secret: string };
  customer: string;
  ephemeralKey: string;
}

export interface StripeRequest {
  amount: number;
  currency: string;
  hrId: string;
  description?: string;
  name?: string;
  /** IANA name of the device's time zone. */
  country: string;
  countryCode?: string;
  appId: string;
}

/** What a payment is for: the order's number, the app that is paid, the rented title. */
export interface PaidOrder {
  hrId: string;
  appId: string;
  videoId?: string;
}

export interface StorePurchase extends PaidOrder {
  transactionId?: string;
  transactionReceipt?: string;
  [field: string]: unknown;
}

/** Names of an order's payer and content, as most gateways want them. */
export interface GatewayOrder {
  txnid: string;
  amount: number | string;
  productinfo: string;
  firstname: string;
  phone: string;
  email: string;
  appId: string;
}

interface CashfreeOrder {
  customer_details: { customer_id: string; customer_email: string; customer_phone: string };
  /** Two decimals. */
  order_amount: string;
  order_currency: string;
  order_id: string;
  cashFreeAppId: string;
}

interface RazorpayPlan {
  KEY: string;
  /** In the smallest unit of the currency. */
  amount: number;
  currency: string;
  billingFrequency: number;
  period: string;
  planName: string;
  planDescription: string;
  purchasingPkgId: string;
}

/** One step of a subscription that is charged through a mobile number. */
export interface MobileSubscription {
  hrId: string;
  orderId: string;
  planName: string;
  source: 'APP' | 'WEB';
  ip: string;
  number: string;
}

/** That gateway's answers come without an envelope. */
interface MobileSubscriptionReply {
  /** "SUCCESS", or what went wrong. */
  code?: string;
  message?: string;
  providerName?: string;
}

/**
 * Money in flight. The back end opens the gateway's side of an order, and it alone says whether a payment
 * was made: everything here but "payment_verified" means that it was not. Nothing sent or received is logged.
 */
export class Payment extends SDK {
  constructor() {
    super('payment');
  }

  // Public identifiers

  getAppCreds = () => this.demand<GatewayCredentials>({ path: 'credentials' });
  getStripePublishableKey = () => this.demand<string>({ path: 'stripe/v2/publishableKey' });
  getEaseBuzzKey = () => this.demand<string>({ path: 'ease-buzz/key' });
  getRazorPayKey = () => this.demand<string>({ path: 'razorpay/v2/key' });
  getPhonepeMerchantId = () => this.demand<string>({ path: 'phonepe/merchantId' });

  // The phone's store

  verifyInApp = (purchase: StorePurchase) => {
    const { transactionReceipt: receipt, hrId, appId: yoxConfig, videoId } = purchase;
    const platform = PlatformUtility.isAndroid() ? 'android' : 'ios';
    return this.verify('in-app-purchase', { ...purchase, receipt, platform, hrId, yoxConfig, videoId });
  };

  verifyPurchase = (purchase: StorePurchase) => this.verify('in-app-purchase/verify-purchase', { ...purchase, yoxConfig: purchase.appId });

  // Stripe

  createClientSecretForStripe = (request: StripeRequest) => this.open<StripeClientSecret>('stripe/v2/createClientSecret', request);
  createCheckoutSession = (request: object) => this.open('stripe/v2/createCheckoutSession', request);
  verifyStripeOrder = (request: PaidOrder & { intent: StripeClientSecret }) => this.verify('stripe/v2/verifyStripeOrder', request);

  // Easebuzz

  createAccessKeyForEaseBuzz = (order: GatewayOrder) =>
    this.open<{ data: { status: number; data?: string } }>('ease-buzz/createAccessKey', order);
  verifyEaseBuzzPayment = (request: PaidOrder & Pick<GatewayOrder, 'txnid' | 'amount' | 'phone' | 'email'>) =>
    this.verify('ease-buzz/verifyEaseBuzzPayment', request);

  // PayU

  /** Resolves with a page that takes the payment. */
  createTransactionRequest = (order: GatewayOrder) => this.open<string>('payU/createTransactionRequest', order);
  createPayuUrlParamsForApp = (request: object) => this.open('payU/createPayuUrlParamsForApp', request);
  createHashForPayU = (request: object) => this.open('payU/createHashForPayU', request);
  verifyPayUPayment = (request: object) => this.verify('payU/verifyPayUPayment', request);

  // PhonePe

  initPhonepeGateway = (request: object) => this.open('phonepe/initiatePayment', request);
  initPhonepeGatewayForAndroid = (request: { merchantTransactionId: string; amount: number; mobile?: string; appId: string }) =>
    this.open<{ base64Payload: string; finalHash: string }>('phonepe/initiatePaymentForAndroid', request);
  async verifyPhonepePayment(request: object): Promise<Verified> {
    const reply = await this.request<Reply<{ data?: { state?: string; responseCode?: string } }>>({
      verb: 'post',
      path: 'phonepe/checkStatus',
      body: request,
    });
    const { state, responseCode } = dataOf(reply)?.data ?? {};
    return confirm(state === 'COMPLETED' && responseCode === 'SUCCESS');
  }

  // Paytm

  getTxToken = (request: object) => this.open('paytm/getTxToken', request);
  verifyPaytmTxn = ({ appId: yoxConfig, ...order }: PaidOrder & { mid: string; orderId: string }) =>
    this.verify('paytm/fetchTxnStatus', { ...order, yoxConfig });

  // Cashfree

  createOrderForSessionId = async (order: CashfreeOrder) =>
    (await this.open<{ payment_session_id: string }>('cashFree/createOrderForSessionId', order)).payment_session_id;
  verifyCashFreePayment = async ({ appId, hrId, videoId }: PaidOrder): Promise<Verified> =>
    confirm(codeOf(await this.request({ path: 'cashFree/verifyPayment', query: { appId, hrId, videoId } })) === 200);

  // Razorpay

  createRzpOrder = (request: { amount: number; currency: string; yoxId: string }) =>
    this.open<{ id: string }>('razorpay/v2/createRazorpayOrder', request);
  createRzpPlan = (plan: RazorpayPlan) => this.open<{ id: string }>('razorpay/v2/createRzpAutopayPlan', plan);
  createRzpSubscription = (request: { KEY: string; planId: string; numberOfBillingCycles: number }) =>
    this.open<{ id: string }>('razorpay/v2/createRzpAutopaySubscription', request);
  /** A text with "cancellable" says that it was cancelled before. */
  cancelRzpSubscription = (request: { subscriptionId: string; KEY: string }) =>
    this.open<{ status: string } | string>('razorpay/v2/cancelRzpAutopaySubscription', request);

  // Tangerine: a subscription charged through a mobile number

  /** Sends a one-time password to the number. */
  optIn = (request: MobileSubscription) => this.subscribe('optin', request);
  confirmOptIn = (request: MobileSubscription & { providerName?: string; otp: string }) => this.subscribe('confirm', request);
  hasPackage = async (packageId: string): Promise<boolean> =>
    bodyOf(await this.request<{ status?: boolean }>({ verb: 'post', path: 'tangerine/subscription/haspackage', body: { packageId } }))
      ?.status === true;
  deleteSubscription = async (request: { source: 'APP' | 'WEB'; packageId: string }) =>
    this.said(await this.request({ verb: 'delete', path: 'tangerine/subscription/delete', body: request, sending: { retries: 0 } }));

  private subscribe = async (step: string, body: object) =>
    this.said(await this.request({ verb: 'post', path: `tangerine/subscription/${step}`, body }));

  /** A refusal is an answer too; without any this fails. */
  private said(reply: MobileSubscriptionReply | FailedReply | undefined): MobileSubscriptionReply {
    const answer = bodyOf(reply);
    if (!answer) throw new Error(messageOf(reply) ?? 'The payment service gave no answer.');
    return answer as MobileSubscriptionReply;
  }

  /** Asks the back end to open the gateway's side of a payment. */
  private open = <Data = unknown>(path: string, body: object) => this.demand<Data>({ verb: 'post', path, body });

  private async demand<Data>(request: SDKRequest): Promise<Data> {
    const data = await this.write<Data | undefined>(request);
    if (data === undefined || data === null) throw new Error('The payment service gave no answer.');
    return data;
  }

  private async verify(path: string, body: object): Promise<Verified> {
    const code = codeOf(await this.request({ verb: 'post', path, body }));
    return confirm(code === 200, isRefusal(code));
  }
}

function confirm(paid: boolean, isFinal = false): Verified {
  if (!paid) throw new PaymentNotVerified(isFinal);
  return { status: 'payment_verified' };
}
