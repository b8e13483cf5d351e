const DIGITS = 12;

/** Puts the colons between the pairs while a MAC is typed. What belongs to none can't be typed. */
export const maskMac = (text: string): string =>
  text
    .replace(/[^a-z\d]/gi, '')
    .slice(0, DIGITS)
    .replace(/(..)(?=.)/g, '$1:');

const MAC_LENGTH = 17;

/** The label of a hub reads "…MAC_00:00:00:00:00:00". */
export function macOfCode(text: string): string | undefined {
  const mac = text.split('MAC_')[1];
  return mac?.length === MAC_LENGTH ? mac.toLowerCase() : undefined;
}
