import type { PlatformName } from '../platform/target';
import type { ConfigurationRecord, PriceRow } from '../services/records';

export type GatewayName = 'Store' | 'Razorpay' | 'Cashfree' | 'Stripe' | 'Easebuzz' | 'PayU' | 'PhonePe' | 'Tangerine';

interface Sold {
  productIdAndroid?: string;
  productIdIos?: string;
  payments?: PriceRow[];
}

/** What the phone's own store calls it, when it is sold there. */
export function storeProductId(item: Sold, platform: PlatformName): string | undefined {
  if (platform === 'android') return item.productIdAndroid || undefined;
  return platform === 'ios' ? item.productIdIos || undefined : undefined;
}

const FOR_RUPEES: GatewayName[] = ['Razorpay', 'Cashfree', 'Stripe', 'Easebuzz', 'PayU', 'PhonePe'];
const FOR_OTHERS: GatewayName[] = ['Razorpay', 'Cashfree', 'Stripe', 'PayU'];

/** Their checkouts for web pages need a back end that speaks another way. */
const ON_PHONES: GatewayName[] = ['Stripe', 'Cashfree', 'PhonePe'];
export const isOnPhonesOnly = (gateway: GatewayName): boolean => ON_PHONES.includes(gateway);

const named = (gateways: GatewayName[], name = '') => gateways.find((gateway) => gateway.toLowerCase() === name.toLowerCase());

/** Sold in this currency as a subscription that is charged through a mobile number. */
export const isByNumber = ({ payments }: Pick<Sold, 'payments'>, currency: string): boolean =>
  Boolean(payments?.some((row) => row.gateway?.toLowerCase() === 'tangerine' && row.currency === currency));

interface Due {
  platform: PlatformName;
  /** In which the order is paid. */
  currency: string;
  item: Sold;
  configuration: Pick<ConfigurationRecord, 'gatewayName' | 'internationalGatewayName'> | null | undefined;
  /** Somebody who is given money takes it through a gateway of their own. */
  receiver?: { gateway?: string };
}

/** Who takes the money; nothing when nobody does. */
export function chooseGateway({ platform, currency, item, configuration, receiver }: Due): GatewayName | undefined {
  if (storeProductId(item, platform)) return 'Store';
  if (receiver) return receiver.gateway === 'Stripe' ? 'Stripe' : 'Razorpay';
  if (platform === 'ios') return undefined;
  if (currency === 'INR') return named(FOR_RUPEES, configuration?.gatewayName);
  return isByNumber(item, currency) ? 'Tangerine' : named(FOR_OTHERS, configuration?.internationalGatewayName);
}
