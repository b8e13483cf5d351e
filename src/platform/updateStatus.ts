/** What the service for updates of the app's own code is doing, as the store keeps it. */
export const UPDATE_STATUS = {
  checking: 0,
  downloading: 1,
  installing: 2,
  upToDate: 3,
  /** Used from the next restart on. */
  installed: 4,
  failed: 5,
} as const;

export type UpdateStatus = (typeof UPDATE_STATUS)[keyof typeof UPDATE_STATUS];
