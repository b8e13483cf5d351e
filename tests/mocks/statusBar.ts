/**
 * Accepts requests to change the status bar and ignores them.
 */
export const showStatusBar = () => {};
