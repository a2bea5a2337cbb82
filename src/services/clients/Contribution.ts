import { Refusal, type Reply } from '../base/reply';
import { SDK } from '../base/SDK';
import type { ContributionDetails, ContributionOrder, ContributionReceiver, ListedContribution } from '../records';
import { contributionOrder, listedContribution, receiver } from '../records/orders';
import { list, text } from '../records/readers';
import type { StripeClientSecret, StripeRequest } from './Payment';

interface NewContribution {
  userId: string;
  orderDetails: ContributionDetails & { contributionContent: ContributionReceiver };
}

interface GatewayRequest {
  /** In the smallest unit of the currency. */
  amount: number;
  currency: string;
  yoxId: string;
  templeId: string;
  _id: string;
  hrId: string;
}

const report = (error: unknown) => void console.error('error in the contributions service: ', error);

/** Voluntary payments to the receivers that the app's operator lists. */
export class Contribution extends SDK {
  constructor() {
    super('temple');
  }

  getContributionReceivers = (pageNum = 0, pageSize = 10) => this.read({ query: { pageNum, pageSize } }, list(receiver)).catch(report);

  getContributionReceiverById = (id: string) => this.read({ path: [id] }, receiver);

  /** The operator's own page: its HTML is the first entry's `content`. */
  getEditorTemplate = () => this.request<Reply<{ content: string }[]>>({ path: 'page' });

  // Orders

  /** Fails unless there is an order that can be paid. */
  async initiatePaymentOrder(contribution: NewContribution): Promise<ContributionOrder> {
    const order = contributionOrder(await this.write({ verb: 'post', path: 'orders', body: contribution }));
    if (!order) throw new Error('The back end has made no order.');
    return order;
  }

  /** The order's status is what tells whether it was paid. Fails without an answer: that would not mean that there is none. */
  getOrderById = (id: string) => this.read({ path: ['orders', id] }, listedContribution);

  /** Only a hint: the back end looks for itself whether the money came. */
  updatePaymentOrder = async (id: string, fields: { status: string; donorId: string }) =>
    void (await this.request({ verb: 'put', path: ['orders', id], body: fields }));

  /** Ten orders of the signed-in user a page; `count` beside them tells how many there are. */
  fetchAllContributionOrders = (currentPage = 0) =>
    this.request<Reply<ListedContribution[]>>({ path: 'orders/user', query: { pageSize: 10, currentPage } });

  fetchOrderInvoice = (id: string) => this.read({ path: ['orders', 'invoice', id] }, text);

  // The gateway's side

  createClientSecretForStripe = (request: StripeRequest & { templeId: string }) =>
    this.open<StripeClientSecret>('stripe/createClientSecret', request);

  createStripeSession = (request: object) => this.open('stripe/checkoutSession', request);

  /** `_id` and `hrId` are the contribution order's: they tell what the money is for. Not every back end takes them. */
  createContributionRzpOrder = async ({ _id, hrId, ...request }: GatewayRequest) => {
    const open = (body: object) => this.open<{ id: string }>('razorpay/createRazorpayOrder', body);
    try {
      return await open({ ...request, _id, hrId });
    } catch (error) {
      if (error instanceof Refusal) return open(request);
      throw error;
    }
  };

  private async open<Data = unknown>(path: string, body: object): Promise<Data> {
    const data = await this.write<Data | undefined>({ verb: 'post', path, body });
    if (!data) throw new Error('The payment could not be opened.');
    return data;
  }
}
