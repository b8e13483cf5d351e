/** The service that brings messages to this phone while the app is closed. */
export const push = {
  /** Whether messages are to come at all. No service is linked yet, so none come either way. */
  setSubscription(_isOn: boolean): void {},
};
