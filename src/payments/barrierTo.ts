import { DataContext } from '../core/context/DataContext';
import { platformName } from '../platform/target';
import type { ContributionReceiver } from '../services/records';
import { chooseGateway, isOnPhonesOnly } from './chooseGateway';

export const NO_GATEWAY = 'Not a working payment gateway!';

interface Wish {
  /** What is bought, where that matters to a gateway. */
  item?: object;
  currency: string;
  receiver?: ContributionReceiver;
}

/** Why nobody takes the money on this device; nothing when somebody does. A buyer reads it before anything is typed. */
export function barrierTo({ item = {}, currency, receiver }: Wish): string | undefined {
  const { configuration } = DataContext.get();
  const gateway = chooseGateway({ platform: platformName, currency: currency.toUpperCase(), item, configuration, receiver });
  if (!gateway) return NO_GATEWAY;
  return platformName === 'web' && isOnPhonesOnly(gateway) ? 'This can only be paid for in the phone app.' : undefined;
}
