/** Of the player while it is closed. */
export const PLAYER_BAR_HEIGHT = 78;
