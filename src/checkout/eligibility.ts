import { isRental, type PurchaseOption } from '../payments/PurchaseOption';
import type { ContentRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { isPurchased } from './packages/offers';

const user = () => new SDKFactory().create('user');

/**
 * True only when the back end says so: it does not for whoever holds a bigger package. Nothing when it refused to say, as it
 * does to somebody who has proved an account too long ago.
 */
export async function canPurchase(option: PurchaseOption): Promise<boolean | undefined> {
  if (isRental(option)) return true;
  const answer = await user().PackageCanPurchase(option._id);
  return answer && Boolean(answer.canPurchase);
}

/** Whether the buyer has it: a title by whatever opens it, a package by itself, a plan by its region. */
export async function isHeld(option?: PurchaseOption, content?: ContentRecord, regionId?: string): Promise<boolean> {
  if (content?.playable) return true;
  if (!option || isRental(option)) return false;
  const held = await user().getHeldPackages();
  const hasRegion = Boolean(regionId) && held.some((each) => each.pkgId === option._id && each.regionId === regionId);
  return hasRegion || isPurchased(option, held);
}
