/** Spaces, invisible characters, dashes, brackets and dots, as in "+1 (555) 010-0009". */
const SEPARATORS = /[\s\p{Cf}\p{Pd}().]/gu;

/**
 * Returns the number with its calling code. A number copied from the contacts may already have one, perhaps followed by
 * the zero for calls within the country, as in "+44 (0)20 7946 0018".
 */
export function getPhonenumber(number: string, callingCode: string): string {
  const local = getLocalNumber(number, callingCode);
  return local.startsWith('+') ? local : `+${callingCode}${local.replace(/^0/, '')}`;
}

/** Returns the number without its calling code, as users type it into the field behind the code. */
export function getLocalNumber(number: string, callingCode: string): string {
  const digits = number.replace(SEPARATORS, '');
  return digits.startsWith(`+${callingCode}`) ? digits.slice(callingCode.length + 1) : digits;
}
