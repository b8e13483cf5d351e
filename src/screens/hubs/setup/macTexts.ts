const DIGITS = 12;

export const MAC_LENGTH = 17;

/**
 * Puts the colons between the pairs while a MAC is typed. What belongs to none can't be typed. While a digit within it
 * is corrected, all others keep their places, or the cursor would jump to the end.
 */
export function maskMac(typed: string, before = ''): string {
  const others = typed.replace(/[a-f\d:]/gi, '');
  const isCorrection =
    // A whole MAC that is pasted over another one may have dashes.
    others.length <= 1 &&
    Math.abs(typed.length - before.length) <= 1 &&
    !typed.startsWith(before) &&
    !before.startsWith(typed);
  if (isCorrection) return typed.replace(/[^a-f\d:]/gi, '');
  return typed
    .replace(/[^a-f\d]/gi, '')
    .slice(0, DIGITS)
    .replace(/(..)(?=.)/g, '$1:');
}

/** The label of a hub reads "…MAC_00:00:00:00:00:00". */
export function macOfCode(text: string): string | undefined {
  const mac = text.split('MAC_')[1];
  return mac?.length === MAC_LENGTH ? mac.toLowerCase() : undefined;
}
