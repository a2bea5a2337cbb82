/*
 * Fetches one page of notifications at a time, with the app's id in the path and the stored user's
 * id as the subscriber to filter by.
 */
import { SDK } from '../base/SDK';
import type { NotificationRecord } from '../records';
import { notification } from '../records/people';
import { list } from '../records/readers';
import { storedUser } from '../store/session';

/** The push notifications that were sent to the signed-in user. */
export class Notifications extends SDK {
  constructor() {
    super('push-notification-configs');
  }

  async getNotifications(pageNum: number, pageSize: number): Promise<NotificationRecord[] | undefined> {
    const user = await storedUser();
    // Without a user there is no subscriber id, so this fails before any request.
    if (!user) throw new Error('Nobody is signed in.');
    const query = { pageNum, pageSize, subscriberId: user._id };
    return this.read({ path: [this.appId, 'push-notifications', ''], query }, list(notification));
  }
}
