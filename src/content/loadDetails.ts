import type { ContentDetailsReply } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { storedUser } from '../services/store/session';

/** What a content key stands for, as the viewer of this device may see it. */
export async function loadDetails(key: string): Promise<ContentDetailsReply | undefined> {
  const user = await storedUser();
  return new SDKFactory().create('zemblo').getContentDetails(key, user?._id ?? '');
}
