const LENGTH = 12;

/** Puts the colons between the pairs while a MAC is typed. What belongs to none can't be typed. */
export const maskMac = (text: string): string =>
  text
    .replace(/[^a-z\d]/gi, '')
    .slice(0, LENGTH)
    .replace(/(..)(?=.)/g, '$1:');
