import type { RentalStatus } from '../../services/clients/Orders';
import type { ContentRecord, UserPackage } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { storedUser } from '../../services/store/session';

type Sold = Pick<ContentRecord, '_id' | 'packageIds' | 'TVOD' | 'geoTvodPayments'>;

const create: SDKFactory['create'] = (key) => new SDKFactory().create(key);

/** Whether the item can be rented at all. */
export const isTVOD = (content: Pick<Sold, 'TVOD' | 'geoTvodPayments'> | null | undefined) =>
  Boolean(content?.TVOD?.price || content?.geoTvodPayments?.length);

/** The first of the item's packages that the signed-in user holds. */
async function heldPackage({ packageIds = [] }: Sold): Promise<UserPackage | undefined> {
  if (!packageIds.length) return undefined;
  const held = await create('user').getUserPackages();
  return packageIds.map((id) => held.find(({ pkgId }) => pkgId === id)).find(Boolean);
}

/** The signed-in user's rental of the item. */
async function rental(content: Sold): Promise<RentalStatus | undefined> {
  return isTVOD(content) ? create('orders').isAlreadyPurchasedVideo(content._id, content.TVOD?.validity) : undefined;
}

const later = (dates: (string | undefined)[]) =>
  dates
    .filter(Boolean)
    .sort((a, b) => Date.parse(a!) - Date.parse(b!))
    .at(-1);

/** Whether the signed-in user may play the item, by one of its packages or by a rental that still runs, and until when. */
export async function getPurchaseStatusAndExpiry(content: Sold): Promise<{ purchased: boolean; expiration?: string }> {
  if (!(await storedUser())) return { purchased: false };
  const [held, rented] = await Promise.all([heldPackage(content), rental(content)]);
  const rentedUntil = rented?.isPurchased ? (rented.expiresAt ?? rented.expiration) : undefined;
  return { purchased: Boolean(held || rented?.isPurchased), expiration: later([held?.expiresAt, rentedUntil]) };
}

export const isContentPurchased = async (content: Sold) => (await getPurchaseStatusAndExpiry(content)).purchased;

export const isGlobalPackagePurchased = async (userId: string) => Boolean(await create('user').isGlobalPackagePurchased(userId));
