/*
 * Stands in for outside services by handing product, bill and payment requests to the shop and
 * answering the store lookup, country and server map with constants. The PhonePe route gives a
 * redirect to the hosted checkout once its header and its body agree on the order. The charge
 * route sits in a table of its own, apart from the others.
 */
import { readJson } from '../http/readBody';
import { Reply, RequestError } from '../http/reply';
import type { Routes } from '../http/router';

const regions = { None: { 'None/None': 'DOMAIN' } };
const appStoreEntry = { version: '1.0.0', trackViewUrl: 'https://apps.apple.com/' };

/** What the app asks of others than its back end: gateways, stores, and whoever tells where somebody is. They know no envelope. */
export const elsewhere: Routes = {
  'GET gateway/products/:id': ({ shop, params, query }) => shop.product(params.id!, query.get('currency') ?? undefined),
  'GET gateway/bills/:id': ({ shop, params }) => shop.gateways.bill(params.id!),
  'POST gateway/bills/:id': ({ shop, params, body }) => ({ id: shop.gateways.pay(params.id!, body) }),

  'POST gateway/phonepe': ({ shop, headers, body, origin }) => {
    // The header holds the key of the bill, which also ends up in the checkout address.
    const key = String(headers['x-verify']);
    const signed: unknown = readJson(Buffer.from(String(body.request), 'base64').toString());
    // Object() turns null or a plain value into an object, so a payload without the field reaches
    // the comparison instead of failing on property access.
    if (Object(signed).merchantTransactionId !== shop.gateways.bill(key).hrId) throw new RequestError(401, 'This is not what was signed');
    return { success: true, data: { instrumentResponse: { redirectInfo: { url: `${origin}/hosted/checkout/${key}`, method: 'GET' } } } };
  },

  'GET country': () => new Reply(200, 'India\nIN\n', 'text/plain'),
  'GET ip': ({ address }) => ({ ip: address }),
  'GET lookup': () => ({ resultCount: 1, results: [appStoreEntry] }),
  'GET DevOps/manifests/regional-servers-v0.1.map.json': () => regions,
};

/** Pays without money. */
export const forTests: Routes = {
  'POST gateway/charges': ({ shop, body }) => ({ id: shop.charge(body) }),
};
