import { DataContext } from '../../core/context/DataContext';
import type { PagesQuery } from '../../core/data/usePages';
import type { RecordQuery } from '../../core/data/useRecord';
import { isUnderWay, keptPayments } from '../../payments/keptPayments';
import type { ListedOrder } from '../../services/records';
import type { OrderType } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';

const PAGE_SIZE = 10;

/** An order as it was listed, and how many there were in all when it came. */
export type Counted<Order> = Order & { count: number };

/** Pages of a list that tells its whole length with each of them. */
export const countedPages = <Order extends { _id: string }>(
  name: string,
  read: (page: number) => Promise<{ orders: Order[]; count: number } | undefined>,
): PagesQuery<Counted<Order>> => ({
  key: ['history', DataContext.get().user?._id, name],
  async readPage(page) {
    if (!DataContext.get().isUserAuthorized) return [];
    const answer = await read(page);
    return answer?.orders.map((order) => ({ ...order, count: answer.count }));
  },
  size: PAGE_SIZE,
  fresh: 0,
});

export const purchases = (type: OrderType | ''): PagesQuery<Counted<ListedOrder>> =>
  countedPages(`purchases ${type}`, (page) => new SDKFactory().create('orders').getUserOrderDetails(page, type));

/** Orders of this device whose payment is being confirmed: the back end can't tell them from those that nobody has paid. */
export const waitingOrders = (): RecordQuery<ReadonlySet<string>> => ({
  key: ['waiting orders', DataContext.get().user?._id],
  read: async () => new Set((await keptPayments.list()).filter(isUnderWay).map(({ orderId }) => orderId)),
});

/**
 * Ids of the packages that can be bought now, on whatever platform. An answer without any is none: an app that sells
 * nothing has no history.
 */
export const offeredPackages: RecordQuery<ReadonlySet<string>> = {
  key: ['offered packages'],
  async read() {
    const packages = await new SDKFactory().create('packages').getPkgs();
    if (!packages.length) throw new Error('The packages on offer did not come.');
    return new Set(packages.filter(({ status }) => status === 1).map(({ _id }) => _id));
  },
};
