/*
 * Reads the signed-in user's notifications fifteen at a time, and gives a guest an empty page
 * without asking the back end.
 */
import { DataContext } from '../core/context/DataContext';
import type { PagesQuery } from '../core/data/usePages';
import type { NotificationRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

const PAGE_SIZE = 15;

/** What was sent to the signed-in user; nobody else has any. */
export const notifications: PagesQuery<NotificationRecord> = {
  key: ['notifications'],
  async readPage(page) {
    if (!DataContext.get().isUserAuthorized) return [];
    const sent = await new SDKFactory().create('notifications').getNotifications(page, PAGE_SIZE);
    // Throwing keeps a refusal, such as a 403, from passing for an empty list.
    if (!Array.isArray(sent)) throw new Error('No list of notifications came.');
    return sent;
  },
  size: PAGE_SIZE,
  fresh: 0,
};
