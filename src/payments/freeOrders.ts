import { PlatformUtility } from '../base/PlatformUtility';
import { appEvents } from '../platform/appEvents';
import { Refusal } from '../services/base/reply';
import type { ListedOrder } from '../services/records';
import { order as readOrder } from '../services/records/orders';
import { SDKFactory } from '../services/SDKFactory';
import { decisionOn } from './decisionOn';
import type { Verdict } from './gateways/GatewayAdapter';

const create: SDKFactory['create'] = (key) => new SDKFactory().create(key);

export const findOrder = async (id: string) => readOrder(await create('orders').getOrderDetailsById(id));

/**
 * The back end checks for itself that the order owes nothing; what it doesn't confirm is not bought. It may have done so
 * although its answer was lost. Where nobody has decided, as while the page is being closed, it can be asked again.
 */
export async function settleFree({ _id }: Pick<ListedOrder, '_id'>): Promise<Verdict> {
  const answer = await create('orders')
    .updateOrder({ status: 'payment_verified' }, _id)
    .catch((error: Error) => error);
  const order = answer instanceof Error ? await findOrder(_id).catch(() => undefined) : answer;
  if (order?.status === 'payment_verified') return 'paid';
  return answer instanceof Refusal ? 'refused' : undefined;
}

export async function givePackage({ products = [] }: Pick<ListedOrder, 'products'>, regionId?: string) {
  const { _id: pkgId = '', days, validity = 0, price = 0, currency = 'INR' } = products[0] ?? {};
  if (!PlatformUtility.isIOS()) appEvents.purchase(price, currency).catch((error) => console.error('Error in givePackage', error));
  await create('user').setUserPackage({ pkgId, validity: days || Number(validity), ...(regionId && { regionId }) });
}

/** Whoever closed the page in between gets what their order buys. No gateway would tell of one that owes nothing. */
export async function finishFree(order: ListedOrder): Promise<Verdict> {
  const decision = decisionOn(order);
  const verdict = decision ?? (await settleFree(order));
  if (verdict !== 'paid') return verdict;
  const [product] = order.products ?? [];
  const coupon = order.coupon ?? product?.coupon;
  // Of one that was settled before, it may have been counted too.
  if (!decision && coupon) void create('coupon').useCoupon(coupon._id);
  if (order.type || !product?._id) return verdict;
  const { regionId, total } = product.geoRestrictedData ?? {};
  const held = await create('user').getHeldPackages();
  const isHeld = held.some((each) => each.pkgId === product._id && (!regionId || each.regionId === regionId));
  if (!isHeld) await givePackage(order, regionId ?? (total === undefined ? undefined : 'global'));
  return verdict;
}
