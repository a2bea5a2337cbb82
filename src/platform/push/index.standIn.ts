import type { OpenedNotification, PushNotifications } from './contract';

/** Opens a notification when the page is sent the event "vantor:push" with it as its detail. */
export const push: PushNotifications = {
  start: async (_appId, onOpened) =>
    window.addEventListener('vantor:push', (event) => onOpened((event as CustomEvent<OpenedNotification>).detail)),
  askPermission: async () => undefined,
  identify: async () => undefined,
};
