/** Progress of an over-the-air update, as kept in the Redux store. */
export const UPDATE_STATUS = {
  checking: 0,
  downloading: 1,
  installing: 2,
  upToDate: 3,
  /** Downloaded. The new version runs after the next restart. */
  installed: 4,
  failed: 5,
} as const;

export type UpdateStatus = (typeof UPDATE_STATUS)[keyof typeof UPDATE_STATUS];
