const CODE_LENGTH = 6;

/** Removes the spaces and dashes that a verification code may contain if the user has pasted it. */
export const cleanCode = (text: string): string => text.replace(/\W/g, '').slice(0, CODE_LENGTH);
