/** What the sender attached to a notification, for the app and not for the eye. */
export type NotificationData = Record<string, unknown>;

export interface PushListeners {
  /** A notification reached the running app. */
  onReceived(data: NotificationData | undefined): void;
  /** The user tapped a notification, maybe before the app was running. */
  onOpened(data: NotificationData | undefined): void;
  /** Under which id the cloud reaches this phone. */
  onId(id: { userId: string }): void;
}

/** Brings notifications to this phone while the app is closed, too. */
export interface Push {
  /** Returns what ends the listening. */
  listen(listeners: PushListeners): () => void;
  /**
   * Asks the user for the permission when there is none yet. Resolves with whether notifications come from now on.
   * Android's settings show the name.
   */
  setSubscription(isOn: boolean, name?: string): Promise<boolean>;
  /** Has the id told to `onId`, as soon as there is one. */
  reportId(): void;
}
