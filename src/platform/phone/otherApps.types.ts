interface OtherApp {
  /** An address that only this app takes. */
  address: string;
  androidPackage: string;
  appStoreId: string;
}

/** Brings another app to the front; a phone that doesn't have it shows it in its store. */
export type OpenApp = (app: OtherApp) => Promise<void>;
