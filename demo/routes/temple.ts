/*
 * Takes contributions to receivers: a donor makes an order, has it billed, and reads it back to
 * learn whether it was paid. Orders are kept in `state.contributionOrders`, and the order routes
 * here tie each one to the signed-in user before they answer.
 */
import type { ContributionDetails, ContributionOrder } from '../../src/services/records';
import type { Call } from '../http/call';
import { counted, found, refused } from '../http/reply';
import type { Routes } from '../http/router';
import { withKey } from '../library/playKeys';
import { newId } from '../newId';
import { clientSecret, placeOf } from './payment';

/**
 * Finds the order named in the path. `call.self` is called for its check alone, so callers need
 * not compare the donor again.
 */
function ownOrder(call: Call): ContributionOrder {
  const order = found(call.state.contributionOrders.find(({ _id }) => _id === call.params.id));
  call.self(order.userId);
  return order;
}

/** An order as it is told: whose it is says its donor alone, and rupees go without saying. */
const told = (order: ContributionOrder) => ({
  ...order,
  userId: undefined,
  currency: order.currency === 'INR' ? undefined : order.currency,
});

export const temple: Routes = {
  'GET temple ?pageNum ?pageSize': (call) => call.page(call.state.records.contributions, 'pageNum', 'pageSize', 10),
  'GET temple/page': ({ state }) => [{ content: state.records.contributionPage }],

  'POST temple/orders userId orderDetails': (call) => {
    const donor = call.self(call.body.userId);
    const details = Object(call.body.orderDetails) as ContributionDetails;
    // The currency follows from the time zone in the details. `Object` lets missing details
    // through as an empty record, so reading `timeZone` does not throw.
    return told(call.shop.contribute(donor, details, placeOf(details.timeZone).currency));
  },
  'GET temple/orders/user ?pageSize ?currentPage': (call) => {
    const own = call.state.contributionOrders.filter(({ userId }) => userId === call.user._id);
    // The total is taken before paging, so it counts all of the donor's orders and not just this
    // page.
    return counted(call.page(own, 'currentPage', 'pageSize', 10).map(told), own.length);
  },
  'GET temple/orders/invoice/:id': (call) => withKey(`/hosted/invoices/${ownOrder(call)._id}.pdf`),
  'GET temple/orders/:id': (call) => told(ownOrder(call)),
  'PUT temple/orders/:id status donorId': (call) => {
    const order = ownOrder(call);
    // The status in the body is not believed: only the kept order says whether it is paid.
    return order.status === 'payment_verified' ? told(order) : refused('This contribution has not been paid');
  },

  'POST temple/stripe/createClientSecret amount currency hrId description name country countryCode appId templeId': clientSecret,
  'POST temple/stripe/checkoutSession *': () => refused('The demo does not take payments this way'),
  'POST temple/razorpay/createRazorpayOrder amount currency yoxId templeId _id hrId': (call) => {
    found(call.state.find('contributions', call.text('templeId')));
    // Id and user must both match, so somebody else's order is simply not found.
    const own = ({ _id, userId }: ContributionOrder) => _id === call.body._id && userId === call.user._id;
    const order = found(call.state.contributionOrders.find(own));
    // The amount arrives in hundredths: 50000 is billed as 500.
    const asked = { amount: Number(call.body.amount) / 100, currency: call.body.currency };
    return { id: call.shop.bill(order, 'Razorpay', asked, `order_${newId()}`) };
  },
  'GET temple/:id': ({ state, params }) => found(state.find('contributions', params.id)),
};
