import type { HomeUser } from './types';

/** A user's role in a home, as in `homeStatus.role`. */
export const ROLE = { ADMIN: 1, USER: 0 } as const;

/** What kind of member a plain user is. */
export const USER_TYPE = { USER: 0, GUEST: 1, SUPPORTER: 2 } as const;

/** In 2001. What old records have as a last day before that, such as -1 or a year, is none. */
const FIRST_LAST_DAY_S = 1_000_000_000;

/** When a member's access ends, in seconds. Who isn't a guest any more may still have the last day of that time. */
export function lastDayOf({ user_type, expire_time }: HomeUser): number | undefined {
  const isTimed = [USER_TYPE.GUEST, USER_TYPE.SUPPORTER].some((type) => type === Number(user_type));
  const last = Number(expire_time);
  return isTimed && last >= FIRST_LAST_DAY_S ? last : undefined;
}
