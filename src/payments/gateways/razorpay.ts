/*
 * Builds the request for Razorpay's checkout. A package that renews itself gets a plan and then a
 * subscription to it; another purchase uses the gateway order already stored on its record. A
 * contribution outside the native app has such an order created first. The key is found before any
 * of this, and since there is no `verdictOn`, the outcome is read from the order.
 */
import { AppConstants } from '../../base/AppConstants';
import { PlatformUtility } from '../../base/PlatformUtility';
import { DataContext } from '../../core/context/DataContext';
import { razorpay as checkout } from '../../platform/razorpay';
import type { RazorpayRequest } from '../../platform/razorpay/contract';
import type { PackageRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { toMinorUnits } from '../money';
import { PaymentFailure, payments, type DuePayment, type GatewayAdapter } from './GatewayAdapter';

/** From its shortest validity on: the period, its days, and how many of them make thirty years. */
const PERIODS = [
  { days: 365, period: 'yearly', total: 30 },
  { days: 90, period: 'quarterly', total: 120 },
  { days: 30, period: 'monthly', total: 360 },
  { days: 7, period: 'weekly', total: 1560 },
];

/** How a package that renews itself is charged: every so many periods, so many times. */
export function determineAutoPayPeriodAndInterval(validity = 0) {
  // The list runs from the longest period down, so the first match is the longest that fits. Below
  // seven days, or with no validity, nothing matches: the charge comes every 7 days, 1565 times
  // (10950 / 7 rounded up).
  const fitting = PERIODS.find(({ days }) => validity >= days);
  // Seven is the shortest interval that the gateway takes for days.
  if (!fitting) return { period: 'daily', interval: 7, total_count: Math.ceil(10950 / 7) };
  // Rounding up keeps a charge from coming before the validity is over: 45 days are monthly with
  // an interval of 2, so 360 / 2 = 180 charges.
  const interval = Math.ceil(validity / fitting.days);
  return { period: fitting.period, interval, total_count: Math.ceil(fitting.total / interval) };
}

async function getApiKey({ order, isContribution }: DuePayment): Promise<string> {
  // A contribution is paid with the receiver's own key, other orders with the one the back end
  // hands out. A failed request becomes undefined, so the buyer gets the words of the
  // `PaymentFailure` below.
  const key = isContribution
    ? 'orderDetails' in order && order.orderDetails?.contributionContent?.gatewayCredentials?.key
    : await payments()
        .getRazorPayKey()
        .catch(() => undefined);
  if (typeof key === 'string' && key) return key;
  throw new PaymentFailure('Apps creds not available');
}

/**
 * The plan fixes amount and rhythm, the subscription how often it is charged. The notes carry the
 * package and the order along with the payment.
 */
async function subscribe(payment: DuePayment, KEY: string) {
  const { order, amount, currency } = payment;
  const { _id, validity, name = '', description = '' } = payment.item as PackageRecord;
  const { period, interval, total_count } = determineAutoPayPeriodAndInterval(validity);
  const plan = await payments().createRzpPlan({
    KEY,
    amount: toMinorUnits({ amount, currency }),
    currency,
    billingFrequency: interval,
    period,
    planName: name,
    planDescription: description,
    purchasingPkgId: _id,
  });
  if (!plan.id) throw new Error('There is no plan.');
  const { id } = await payments().createRzpSubscription({ KEY, planId: plan.id, numberOfBillingCycles: total_count });
  if (!id) throw new Error('There is no subscription.');
  return { subscription_id: id, notes: { purchasingPkgId: _id, hrId: order.hrId } };
}

/** The gateway's side of an order. Without one nobody could tell what the money was for. */
async function gatewayOrder({ order, item, amount, currency, isContribution }: DuePayment): Promise<string> {
  // An order without a gateway id yields an empty string here, which `prepare` turns into an
  // error.
  if (!isContribution || PlatformUtility.isNative()) return order.transaction?.payment?.orderId || '';
  const { configuration } = DataContext.get();
  const { id } = await new SDKFactory().create('contribution').createContributionRzpOrder({
    amount: toMinorUnits({ amount, currency }),
    currency,
    yoxId: configuration?._id ?? '',
    templeId: item._id,
    _id: order._id,
    hrId: order.hrId,
  });
  return id;
}

export const razorpay: GatewayAdapter<RazorpayRequest> = {
  async prepare(payment) {
    const { amount, currency, item, user, isContribution } = payment;
    const { configuration, colorPallete } = DataContext.get();
    const key = await getApiKey(payment);
    const isRenewing = !isContribution && 'autoPayment' in item && item.autoPayment;
    const order = isRenewing ? await subscribe(payment, key) : { order_id: await gatewayOrder(payment) };
    // Only the branch with `order_id` needs this check; `subscribe` has already thrown if it got
    // no id.
    if ('order_id' in order && !order.order_id) throw new Error('The gateway knows no such order.');
    // The spread adds either `order_id` or `subscription_id` with its notes, never both.
    return {
      key,
      ...order,
      amount: toMinorUnits({ amount, currency }),
      currency,
      name: configuration?.displayAppName || configuration?.appName || AppConstants.displayName,
      description: '',
      image: configuration?.logoUrl,
      prefill: { email: user?.email ?? '', contact: user?.mobile ?? '' },
      theme: { color: colorPallete?.backgroundColor ?? '' },
      yoxId: configuration?._id,
      ...(isContribution && { templeId: item._id }),
    };
  },
  open: (request, _payment, { signal }) => checkout.pay(request, signal),
  says: { unprepared: 'Payment Failed, Please try again', refused: 'Payment Failed, Please try again', closed: '' },
};
