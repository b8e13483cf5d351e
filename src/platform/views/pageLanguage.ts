/** Only a browser asks: a phone's screen reader follows the phone. */
export const setPageLanguage = (_language: string): void => {};
