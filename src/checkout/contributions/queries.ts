/*
 * The reads behind the contribution screens, each with the key it is kept under. An SDK client is
 * made for each read, and replies pass through readers before a screen sees them.
 */
import type { RecordQuery } from '../../core/data/useRecord';
import { getCurrency } from '../../payments/options';
import { dataOf, listOf } from '../../services/base/reply';
import type { ContributionReceiver, ListedContribution } from '../../services/records';
import { listedContribution } from '../../services/records/orders';
import { list } from '../../services/records/readers';
import { SDKFactory } from '../../services/SDKFactory';
import { countedPages } from '../history/queries';

const contributions = () => new SDKFactory().create('contribution');

/**
 * Turns a missing answer into a failure, so that the screen can offer another try. An empty list
 * is truthy and passes: nobody takes contributions, which is no failure.
 */
async function answered<Data>(answer: Promise<Data | undefined | void>): Promise<Data> {
  const data = await answer;
  if (!data) throw new Error('The contributions service did not answer.');
  return data;
}

/** What the viewer pays in. */
export const localCurrency: RecordQuery<string> = { key: ['local currency'], read: getCurrency };

/** Those who take contributions, at most ten. */
export const receivers: RecordQuery<ContributionReceiver[]> = {
  key: ['receivers'],
  read: () => answered(contributions().getContributionReceivers()),
};

/**
 * The id is part of the key, so one receiver is never shown for another.
 */
export const receiverById = (id: string): RecordQuery<ContributionReceiver> => ({
  key: ['receiver', id],
  read: () => contributions().getContributionReceiverById(id),
});

/** What receivers without a payment of their own say instead. */
export const receiverPage: RecordQuery<string> = {
  key: ['receiver page'],
  // Only the first template counts; an empty list gives undefined.
  read: async () => listOf(dataOf(await contributions().getEditorTemplate()))[0]?.content,
};

export const contributionOrders = () =>
  countedPages<ListedContribution>('contributions', async (page) => {
    // A count that is missing, 0 or no number gives way to the length of this page: 3 orders with
    // a count of 12 give 12, without one 3.
    const reply = await contributions().fetchAllContributionOrders(page);
    const orders = list(listedContribution)(dataOf(reply));
    return orders && { orders, count: Number((reply as { count?: number }).count) || orders.length };
  });
