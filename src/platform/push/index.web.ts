import type { PushNotifications } from './contract';

/** The app sends no notifications to browsers. */
export const push: PushNotifications = { start: async () => undefined, identify: async () => undefined };
