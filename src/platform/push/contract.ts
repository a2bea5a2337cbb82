/** What a viewer opened: the notification itself, or one of its buttons. */
export interface OpenedNotification {
  launchURL?: string;
  actionId?: string;
}

export interface PushNotifications {
  /** Asks for permission and shows notifications from here on, also while the app is open. */
  start(appId: string, onOpened: (opened: OpenedNotification) => void): Promise<void>;
  /** Whose notifications this installation gets; nobody's own without an id. */
  identify(userId: string | null): Promise<void>;
}
