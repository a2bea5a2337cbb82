import { DataContext } from '../../core/context/DataContext';
import { orderOnce, type Ordered } from '../../payments/orderOnce';
import type { ContributionOrder, ContributionReceiver } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import type { CertificateDetails } from './checkContribution';

export type PayableContribution = ContributionOrder & { products: [ContributionReceiver & { locationCurrency: string }] };

/**
 * The order that a gateway then pays, in the currency of the donor: a new one, or that which was begun before for the same
 * sum. It fails unless there is one.
 */
export async function createContribution(
  amount: string,
  receiver: ContributionReceiver,
  certificateDetails?: CertificateDetails,
): Promise<Ordered<PayableContribution>> {
  const userId = DataContext.get().user?._id;
  if (!userId) throw new Error('Nobody is signed in.');
  const locationCurrency = (await new SDKFactory().create('location-currency').getCurrency()) || 'INR';
  const contributions = new SDKFactory().create('contribution');
  const payable = (order: ContributionOrder): PayableContribution => ({ ...order, products: [{ ...receiver, locationCurrency }] });

  return orderOnce({
    kind: 'contribution',
    buys: receiver._id,
    name: receiver.name,
    terms: String(Number(amount)),
    papers: certificateDetails && JSON.stringify(certificateDetails),
    price: { amount: Number(amount), currency: locationCurrency },
    async make() {
      const order = await contributions.initiatePaymentOrder({
        userId,
        orderDetails: {
          contributionContent: receiver,
          donorId: userId,
          gateway: receiver.gateway,
          amount,
          timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
          ...(certificateDetails && { certificateDetails }),
        },
      });
      if (!order?._id) throw new Error('The back end has made no order.');
      return payable(order);
    },
    async read(id) {
      const order = await contributions.getOrderById(id);
      return order && payable(order);
    },
  });
}
