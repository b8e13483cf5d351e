const MAC_DIGITS = 12;

export const MAC_LENGTH = 17;

/**
 * Formats a MAC address while it is typed: adds the colons and removes invalid characters. While a digit in the middle
 * is corrected, the others stay in place. Otherwise the cursor would jump to the end.
 */
export function formatMacInput(typed: string, previous = ''): string {
  const invalidCharacters = typed.replace(/[a-f\d:]/gi, '');
  const isCorrection =
    // Several invalid characters mean that a MAC address with dashes was pasted.
    invalidCharacters.length <= 1 &&
    Math.abs(typed.length - previous.length) <= 1 &&
    !typed.startsWith(previous) &&
    !previous.startsWith(typed);
  if (isCorrection) return typed.replace(/[^a-f\d:]/gi, '');
  return typed
    .replace(/[^a-f\d]/gi, '')
    .slice(0, MAC_DIGITS)
    .replace(/(..)(?=.)/g, '$1:');
}

/** Returns the MAC address in a hub's QR code, which reads "…MAC_00:00:00:00:00:00". */
export function parseMacFromQrCode(text: string): string | undefined {
  const mac = text.split('MAC_')[1];
  return mac?.length === MAC_LENGTH ? mac.toLowerCase() : undefined;
}
