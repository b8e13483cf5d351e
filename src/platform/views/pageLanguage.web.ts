/**
 * Sets the page's language. Screen readers choose their voice by it, and browsers decide whether to offer a
 * translation.
 */
export const setPageLanguage = (language: string): void => {
  document.documentElement.lang = language;
};
