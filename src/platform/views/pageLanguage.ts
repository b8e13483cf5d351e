/** Only browsers need this. A phone's screen reader uses the phone's language. */
export const setPageLanguage = (_language: string): void => {};
