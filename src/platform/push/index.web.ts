import type { PushNotifications } from './contract';

/** The app sends no notifications to browsers. */
const none: PushNotifications = { start: async () => undefined, identify: async () => undefined };

export const push: PushNotifications = process.env.EXPO_PUBLIC_DEVICE ? require('./standIn').push : none;
