/** What a viewer opened: the notification itself, or one of its buttons. */
export interface OpenedNotification {
  launchURL?: string;
  actionId?: string;
}

export interface PushNotifications {
  /**
   * Tells of every notification that is opened, also of the one that started the app, and shows those that come while the
   * app is open. Asks nobody for anything.
   */
  start(appId: string, onOpened: (opened: OpenedNotification) => void): Promise<void>;
  /** Asks the viewer whether notifications may come. Only after `start`. */
  askPermission(): Promise<void>;
  /** Whose notifications this installation gets; nobody's own without an id. */
  identify(userId: string | null): Promise<void>;
}
