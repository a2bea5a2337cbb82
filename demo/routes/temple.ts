import type { ContributionDetails, ContributionOrder } from '../../src/services/records';
import type { Call } from '../http/call';
import { counted, found, refused } from '../http/reply';
import type { Routes } from '../http/router';
import { newId } from '../newId';
import { clientSecret, placeOf } from './payment';

function ownOrder(call: Call): ContributionOrder {
  const order = found(call.state.contributionOrders.find(({ _id }) => _id === call.params.id));
  call.self(order.userId);
  return order;
}

export const temple: Routes = {
  'GET temple': (call) => call.page(call.state.records.contributions, 'pageNum', 'pageSize', 10),
  'GET temple/page': ({ state }) => [{ content: state.records.contributionPage }],

  'POST temple/orders': (call) => {
    const donor = call.self(call.body.userId);
    const details = Object(call.body.orderDetails) as ContributionDetails;
    return call.shop.contribute(donor, details, placeOf(details.timeZone).currency);
  },
  'GET temple/orders/user': (call) => {
    const own = call.state.contributionOrders.filter(({ userId }) => userId === call.user._id);
    return counted(call.page(own, 'currentPage', 'pageSize', 10), own.length);
  },
  'GET temple/orders/invoice/:id': (call) => `/hosted/invoices/${ownOrder(call)._id}.pdf`,
  'GET temple/orders/:id': ownOrder,
  'PUT temple/orders/:id': (call) => {
    const order = ownOrder(call);
    return order.status === 'payment_verified' ? order : refused('This contribution has not been paid');
  },

  'POST temple/stripe/createClientSecret': clientSecret,
  'POST temple/stripe/checkoutSession': () => refused('The demo does not take payments this way'),
  'POST temple/razorpay/createRazorpayOrder': (call) => {
    found(call.state.find('contributions', call.text('templeId')));
    const own = ({ _id, userId }: ContributionOrder) => _id === call.body._id && userId === call.user._id;
    const order = found(call.state.contributionOrders.find(own));
    const asked = { amount: Number(call.body.amount) / 100, currency: call.body.currency };
    return { id: call.shop.bill(order, 'Razorpay', asked, `order_${newId()}`) };
  },
  'GET temple/:id': ({ state, params }) => found(state.find('contributions', params.id)),
};
