/** What the app may know of the machine it runs on, read once at start. */
export interface DeviceFacts {
  /** Which look to follow. A browser presents itself as Android. */
  os: 'android' | 'ios';
  /** Which of the cloud's API keys and request ids to use. */
  platform: 'android' | 'ios' | 'web';
  isTablet: boolean;
  /** A phone with a notch and a home bar instead of a button. */
  isNotched: boolean;
  phoneName: string;
  appVersion: string;
  statusBarHeight: number;
}
