/** On phones a press belongs to where it began, whatever comes in between. */
export const afterPress = (act: () => void): void => act();
