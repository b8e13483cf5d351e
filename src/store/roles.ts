/** A user's role in a home, as in `homeStatus.role`. */
export const ROLE = { ADMIN: 1, USER: 0 } as const;

/** What kind of member a plain user is. */
export const USER_TYPE = { USER: 0, GUEST: 1, SUPPORTER: 2 } as const;
