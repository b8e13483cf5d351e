/** The height of the closed player. */
export const PLAYER_BAR_HEIGHT = 78;
