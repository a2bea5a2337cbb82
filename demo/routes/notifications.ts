/*
 * Returns one page of the notifications, newest first, after passing the subscriber's id through
 * the check of the caller.
 */
import type { Routes } from '../http/router';

export const notifications: Routes = {
  'GET push-notification-configs/:appId/push-notifications ?pageNum ?pageSize ?subscriberId': (call) => {
    call.self(call.query.get('subscriberId'));
    // Sorting works in place, so a copy is sorted and the stored order stays. The dates are
    // compared as text.
    const newestFirst = [...call.state.records.notifications].sort((a, b) => b.createdAt.localeCompare(a.createdAt));
    return call.page(newestFirst, 'pageNum', 'pageSize', 15);
  },
};
