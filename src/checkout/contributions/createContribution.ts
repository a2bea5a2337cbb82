import { DataContext } from '../../core/context/DataContext';
import type { ContributionOrder, ContributionReceiver } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import type { CertificateDetails } from './checkContribution';

export type PayableContribution = ContributionOrder & { products: [ContributionReceiver & { locationCurrency: string }] };

/** The order that a gateway then pays, in the currency of the donor. It fails unless the back end has made one. */
export async function createContribution(
  amount: string,
  receiver: ContributionReceiver,
  certificateDetails?: CertificateDetails,
): Promise<PayableContribution> {
  const userId = DataContext.get().user?._id;
  if (!userId) throw new Error('Nobody is signed in.');
  const locationCurrency = (await new SDKFactory().create('location-currency').getCurrency()) || 'INR';
  const order = await new SDKFactory().create('contribution').initiatePaymentOrder({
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
  return { ...order, products: [{ ...receiver, locationCurrency }] };
}
