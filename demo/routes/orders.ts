/*
 * Places orders through the shop, lists them and lets their buyers read and settle them. The
 * routes for placing only establish who the sender is and leave the rest to the shop. Reading goes
 * by the order number for invoices and transactions, and by the record id for the order itself. In
 * both cases the sender of the order is checked before anything of it is returned.
 */
import type { OrderRecord } from '../../src/services/records';
import { rentalEnd } from '../library/access';
import { withKey } from '../library/playKeys';
import type { Call } from '../http/call';
import { found, refused, RequestError } from '../http/reply';
import type { Routes } from '../http/router';

/**
 * Looks the order up first and compares the owner afterwards, so an unknown order and somebody
 * else's order end in different errors. Callers pass the test, which lets them choose the field to
 * search by.
 */
function ownOrder({ state, user }: Call, test: (order: OrderRecord) => boolean): OrderRecord {
  const order = found(state.records.orders.find(test));
  if (order.senderId !== user._id) throw new RequestError(403, 'This belongs to somebody else');
  return order;
}

/**
 * Builds the test that ownOrder expects, for finding an order by its number and not by its _id.
 */
const numbered = (hrId: string | undefined) => (order: OrderRecord) => order.hrId === hrId;

/** Rentals are listed under the second of their two names. */
function isOfType(order: OrderRecord, type: string): boolean {
  // An empty type keeps all orders. "svod" stands for orders that have no type at all, and
  // anything starting with "ppv" matches every type with that beginning, so asking for "ppv-debit"
  // also finds "ppv-credit".
  if (!type) return true;
  if (type === 'svod') return !order.type;
  if (type.startsWith('ppv')) return Boolean(order.type?.startsWith('ppv'));
  return order.type === type;
}

function listed(order: OrderRecord, { library }: Call): OrderRecord {
  // An order without products gets a single one made of its own currency, so the list entry has at
  // least that to show. The default applies only to undefined; an empty list stays empty.
  const { currency, products = [{ currency, locationCurrency: currency }] } = order;
  if (!order.type?.startsWith('ppv')) return { ...order, products };
  // The type is replaced in a copy, so the stored order keeps its own name. It comes after the
  // spread because it would otherwise be overwritten.
  return { ...order, products, type: 'ppv-credit', videoDetails: library.card(order.videoId ?? '') };
}

export const orders: Routes = {
  'POST orders ?inapp receiverId appId senderId currency gateway products validity': (call) =>
    call.shop.orderPackage(call.selfAtTheDoor(call.body.senderId), call.body),
  'POST orders/ppv ?inapp amount senderId receiverId appId videoId contentType contentUserId currency transaction type status gateway geoRestrictedData coupon':
    (call) => call.shop.orderRental(call.self(call.body.senderId), call.body),
  'POST orders/donation appId senderId currency name description image donationId gateway products type amount': (call) =>
    call.shop.orderDonation(call.self(call.body.senderId), call.body),

  'GET orders/video/:id ?validity': (call) => {
    // A guest gets 0, which lies in the past and so reads as not purchased; call.user is not
    // touched in that case.
    const end = call.library.viewer.user ? rentalEnd(call.state, call.user._id, call.params.id!) : 0;
    return end > Date.now() ? { isPurchased: true, expiresAt: new Date(end).toISOString() } : { isPurchased: false };
  },
  'GET orders/video/:id/getUsers': ({ state, params }) =>
    state.records.orders
      .filter(({ donationId, status }) => donationId === params.id && status === 'payment_verified')
      .sort((a, b) => a.createdAt.localeCompare(b.createdAt))
      .map(({ _id, senderId, amount }) => ({ orderId: _id, userName: state.find('users', senderId)?.name ?? 'Anonymous', amount })),
  'GET orders/:userId/getOrdersByOttUser ?pagesize ?currentpage ?type': (call) => {
    const type = call.query.get('type') ?? '';
    // The filter runs before paging, so count is the number of matching orders and not the length
    // of the page.
    const own = call.state.ordersOf(call.self(call.params.userId)._id).filter((order) => isOfType(order, type));
    return { orders: call.page(own, 'currentpage', 'pagesize', 10).map((order) => listed(order, call)), count: own.length };
  },
  'GET orders/:hrId/invoice ?hrId': (call) => withKey(`/hosted/invoices/${ownOrder(call, numbered(call.params.hrId))._id}.pdf`),
  'GET orders/:hrId/moreInfo ?hrId': (call) => ({ transaction: ownOrder(call, numbered(call.params.hrId)).transaction }),
  'GET orders/:id': (call) => {
    const order = found(call.state.find('orders', call.params.id));
    call.selfAtTheDoor(order.senderId);
    return order;
  },
  'PUT orders/:id status': (call) => {
    // The app may say that an order is settled; it is so when nothing is due or a gateway has reported the money.
    const order = found(call.state.find('orders', call.params.id));
    call.selfAtTheDoor(order.senderId);
    if (call.body.status !== 'payment_verified') return refused('Nothing to change');
    // Only an order of amount 0 whose coupon is not spent is settled here. With an amount of 199
    // this step is skipped, and the status must have been set earlier.
    if (order.amount === 0 && !call.shop.isCouponSpent(order)) call.shop.settle(order);
    // The status is read again after settling, so a free order just settled is returned, while an
    // unpaid one is refused.
    return order.status === 'payment_verified' ? order : refused('This order has not been paid');
  },
};
