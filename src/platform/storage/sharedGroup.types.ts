/**
 * Writes JSON that the home-screen widget can read as well. It lies where the secrets are, since the account's token
 * is part of it. Failures never reach the caller.
 */
export type WriteSharedGroup = (group: string, key: string, value: unknown) => void;
