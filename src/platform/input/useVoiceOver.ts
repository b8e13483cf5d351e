/** Only iPhones have VoiceOver. */
export const useVoiceOver = (): boolean => false;
