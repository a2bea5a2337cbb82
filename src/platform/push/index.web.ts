import type { PushNotifications } from './contract';

/** The app sends no notifications to browsers. */
export const push: PushNotifications = {
  start: async () => undefined,
  askPermission: async () => undefined,
  identify: async () => undefined,
};
