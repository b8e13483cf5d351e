/** Height of the player while it is collapsed to a bar. */
export const PLAYER_BAR_HEIGHT = 78;
