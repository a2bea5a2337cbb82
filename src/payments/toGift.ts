import type { OrderedThing } from './keptPayments';

/** What somebody is given: another sum is another gift, and is ordered by itself. */
export const toGift = (
  kind: 'donation' | 'contribution',
  receiver: { _id?: string; name?: string },
  amount: number | string,
  certificate?: object,
): OrderedThing => ({
  kind,
  buys: receiver._id ?? '',
  name: receiver.name ?? '',
  terms: String(Number(amount)),
  papers: certificate && JSON.stringify(certificate),
});
