/** Calls `callback` at once. Waiting for the end of the press is only necessary in browsers. */
export const afterPress = (callback: () => void): void => callback();
