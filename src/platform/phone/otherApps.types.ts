interface OtherApp {
  /** A URL that only the other app handles. */
  address: string;
  androidPackage: string;
  appStoreId: string;
}

/** Opens another app, or its page in the store if it isn't installed. */
export type OpenApp = (app: OtherApp) => Promise<void>;
