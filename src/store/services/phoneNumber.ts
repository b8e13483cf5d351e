export const getPhonenumber = (number: string, callingCode: string): string =>
  `+${callingCode}${number.replace(/^0/, '')}`;
