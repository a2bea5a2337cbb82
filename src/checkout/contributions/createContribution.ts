import { DataContext } from '../../core/context/DataContext';
import { orderOnce, type Ordered } from '../../payments/orderOnce';
import { toGift } from '../../payments/toGift';
import type { ContributionOrder, ContributionReceiver } from '../../services/records';
import { contributionOrder } from '../../services/records/orders';
import { SDKFactory } from '../../services/SDKFactory';
import type { CertificateDetails } from './checkContribution';

export type PayableContribution = ContributionOrder & { products: [ContributionReceiver & { locationCurrency: string }] };

/**
 * The order that a gateway then pays, in its own currency: a new one, or that which was begun before for the same sum and
 * with the same papers. It fails unless there is one.
 */
export async function createContribution(
  amount: string,
  receiver: ContributionReceiver,
  certificateDetails?: CertificateDetails,
): Promise<Ordered<PayableContribution>> {
  const userId = DataContext.get().user?._id;
  if (!userId) throw new Error('Nobody is signed in.');
  const contributions = new SDKFactory().create('contribution');
  const payable = (order: ContributionOrder): PayableContribution => ({
    ...order,
    products: [{ ...receiver, locationCurrency: order.currency }],
  });

  return orderOnce({
    ...toGift('contribution', receiver, amount, certificateDetails),
    // A certificate is written for an order: with other details it is another one.
    isAnew: true,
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
      return payable(order);
    },
    async read(id) {
      const order = contributionOrder(await contributions.getOrderById(id));
      return order && payable(order);
    },
  });
}
