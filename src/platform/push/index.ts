import type { NotificationClickEvent, NotificationWillDisplayEvent } from 'react-native-onesignal';
import type { PushNotifications } from './contract';

/** The service takes a user only once it knows the app, which may be after the sign-in. */
let started = false;
let owner: string | null = null;

export const push = {
  async start(appId, onOpened) {
    const { OneSignal } = await import('react-native-onesignal');
    OneSignal.initialize(appId);
    started = true;
    if (owner) OneSignal.login(owner);
    OneSignal.Notifications.addEventListener('click', ({ notification, result }: NotificationClickEvent) =>
      onOpened({ launchURL: notification.launchURL, actionId: result.actionId }),
    );
    OneSignal.Notifications.addEventListener('foregroundWillDisplay', (event: NotificationWillDisplayEvent) =>
      event.getNotification().display(),
    );
  },

  async askPermission() {
    const { OneSignal } = await import('react-native-onesignal');
    // With true, whoever has refused would be sent to the phone's settings at every start.
    await OneSignal.Notifications.requestPermission(false);
  },

  async identify(userId) {
    owner = userId;
    if (!started) return;
    const { OneSignal } = await import('react-native-onesignal');
    if (userId) OneSignal.login(userId);
    else OneSignal.logout();
  },
} satisfies PushNotifications;
