/** Calls `act` at once. On phones a press stays with the view it began on, even if another view covers it meanwhile. */
export const afterPress = (act: () => void): void => act();
