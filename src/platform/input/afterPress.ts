/** Calls `callback` at once, because a phone completes a press even if `callback` covers the pressed view. */
export const afterPress = (callback: () => void): void => callback();
