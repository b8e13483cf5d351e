/** Back to the page that the user came from, if there is one. */
export const exitApp = (): void => window.history.back();
