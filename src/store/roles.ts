import type { HomeUser } from './types';

/** A user's role in a home, as in `homeStatus.role`. */
export const ROLE = { ADMIN: 1, USER: 0 } as const;

/** A member's `user_type`. Only relevant for members with the role `USER`. */
export const USER_TYPE = { USER: 0, GUEST: 1, SUPPORTER: 2 } as const;

/**
 * The earliest valid end of access: September 2001, in seconds since 1970. Smaller values in old records, such as -1 or
 * a year, mean that access doesn't end.
 */
const EARLIEST_EXPIRY_S = 1_000_000_000;

/**
 * The end of a member's access, in seconds since 1970. Undefined for members with permanent access, whose records may
 * still contain the date from an earlier time as a guest.
 */
export function getAccessExpiry({ user_type, expire_time }: HomeUser): number | undefined {
  const isTemporary = [USER_TYPE.GUEST, USER_TYPE.SUPPORTER].some((type) => type === Number(user_type));
  const expiry = Number(expire_time);
  return isTemporary && expiry >= EARLIEST_EXPIRY_S ? expiry : undefined;
}
