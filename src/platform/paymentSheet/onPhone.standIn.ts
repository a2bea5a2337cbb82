import { absoluteAddress } from '../../base/settings';
import type { StorePurchase } from '../storeBilling/contract';
import type { SheetEnd } from './contract';
import { loadScript } from './loadScript';

interface DemoGateways {
  pay(key: string): Promise<Exclude<SheetEnd['result'], 'unavailable'>>;
  buy(productId: string): Promise<StorePurchase | 'refused' | 'closed'>;
}

/** The demo back end brings the checkouts of every gateway. */
export async function demoGateways(): Promise<DemoGateways> {
  await loadScript(absoluteAddress('/hosted/gateways.js'));
  return (window as unknown as { demoGateways: DemoGateways }).demoGateways;
}

/** A phone's own checkout, opened by what the gateway has given for it. */
export const payOnPhone = async (key: string): Promise<SheetEnd> => ({ result: await (await demoGateways()).pay(key) });
