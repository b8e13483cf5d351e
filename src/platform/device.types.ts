/** Facts about the phone or browser that the app runs on, read once at start. */
export interface HostInfo {
  /** The platform whose look the app follows. Browsers count as Android. */
  os: 'android' | 'ios';
  /** The platform that the app runs on. It determines the API key and the request ids that are sent to the cloud. */
  platform: 'android' | 'ios' | 'web';
  isTablet: boolean;
  /** Whether this is an iPhone with a notch, which has a home indicator instead of a home button. */
  isNotched: boolean;
  phoneName: string;
  appVersion: string;
  statusBarHeight: number;
}
