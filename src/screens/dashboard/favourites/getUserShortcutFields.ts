import { connection } from '@/connection';

/** Returns the fields that set or clear a favourite of the current user. Favourites of other members stay. */
export function getUserShortcutFields(isFavourite: boolean) {
  const flag = isFavourite ? '1' : '0';
  return { shortcut: flag, shortcut_by_user: { [String(connection._currentUserid)]: flag } } as const;
}
