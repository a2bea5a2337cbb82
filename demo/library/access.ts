import { validUntil } from '../../src/base/validity';
import type { UserPackage } from '../../src/services/records';
import type { SeedContent, SeedSeries, SeedUser } from '../seed';
import type { DemoState } from '../state';

export interface Viewer {
  user?: SeedUser;
  /** Name of the country that the request comes from. */
  country?: string;
}

/** A title as it is sold: an episode or track goes with its series or album. */
export type SoldTitle = SeedContent | SeedSeries;

function isRented(title: SoldTitle): boolean {
  return Boolean(title.TVOD?.price) || Boolean(title.geoTvodPayments?.length);
}

export function isFree(title: SoldTitle): boolean {
  if (title.isVideoFree || title.isMediaFree) return true;
  return !title.SVOD && !title.isFolderPaid && !title.isTagPaid && !isRented(title);
}

/** Packages that open a title. An item that names none opens with each of them. */
export function packagesThatOpen(state: DemoState, title: SoldTitle): string[] {
  if (!title.SVOD && !title.isFolderPaid && !title.isTagPaid) return [];
  const named = title.packageIds ?? [];
  return state.records.packages
    .filter(({ _id, contentAccessType }) => contentAccessType === 0 || !named.length || named.includes(_id))
    .map(({ _id }) => _id);
}

export function mayPlay(state: DemoState, { user, country }: Viewer, title: SoldTitle): boolean {
  if (isFree(title)) return true;
  if (!user) return false;
  const opening = packagesThatOpen(state, title);
  const held = state.packagesOf(user).filter(({ pkgId }) => opening.includes(pkgId));
  return held.some((held) => coversCountry(state, held, country)) || rentalEnd(state, user._id, title._id) > Date.now();
}

/** A package bought for one region plays in the countries of that region. */
function coversCountry(state: DemoState, held: UserPackage, country?: string): boolean {
  if (!held.regionId || held.regionId === 'global') return true;
  const region = state.find('packages', held.pkgId)?.payments?.find(({ regionId }) => regionId === held.regionId);
  if (!region || region.regionType === 'global' || !country) return true;
  return region.countries?.includes(country) ?? true;
}

/** When the latest paid rental of a title ends; 0 when there is none. */
export function rentalEnd(state: DemoState, userId: string, titleId: string): number {
  const title = state.find('content', titleId) ?? state.find('series', titleId);
  const starts = state.records.orders
    .filter((order) => order.senderId === userId && order.videoId === titleId && order.status === 'payment_verified')
    .filter(({ type }) => type === 'ppv' || type === 'ppv-credit')
    .map(({ updatedAt, createdAt }) => Date.parse(updatedAt ?? createdAt));
  // A rental without a length lasts a day.
  return starts.length ? validUntil(Math.max(...starts), title?.TVOD?.validity || 1).getTime() : 0;
}
