/** Data that the sender attached to a notification. It isn't shown to the user. */
export type NotificationData = Record<string, unknown>;

export interface PushListeners {
  /** Called when a notification arrives while the app is running. */
  onReceived(data: NotificationData | undefined): void;
  /** Called when the user has tapped a notification, even if that tap started the app. */
  onOpened(data: NotificationData | undefined): void;
  /** Called with the id under which the cloud sends notifications to this phone. */
  onId(id: { userId: string }): void;
}

/** Push notifications. Phones receive them even while the app is closed. */
export interface Push {
  /** Returns a function that removes the listeners. */
  listen(listeners: PushListeners): () => void;
  /**
   * Turns notifications on or off, and asks the user for the permission if necessary. Resolves to false if the user has
   * denied it. `name` is the name of the notification channel in Android's settings.
   */
  setSubscription(isOn: boolean, name?: string): Promise<boolean>;
  /**
   * Asks the user again for the permission, if the system still allows that. Resolves to false if the user has denied
   * it. Undefined in browsers, which receive notifications only while the page is open.
   */
  requestPermission?(): Promise<boolean>;
  /** Calls `onId` with the current id, if there is one. */
  reportId(): void;
}
