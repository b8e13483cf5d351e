/** Only iPhones have it. */
export const useVoiceOver = (): boolean => false;
