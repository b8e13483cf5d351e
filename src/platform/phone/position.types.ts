export type Position = { coords: { latitude: number; longitude: number } };

/** Where the phone is, roughly. Rejects without the permission, and when no position is found in time. */
export type GetPosition = () => Promise<Position>;

export const POSITION_TIMEOUT_MS = 10_000;
