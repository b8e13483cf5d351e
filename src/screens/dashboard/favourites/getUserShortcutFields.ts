import { connection } from '@/connection';

/** Fields that set or clear a favourite of the current user. The hub keeps the entries of other members. */
export function getUserShortcutFields(isFavourite: boolean) {
  const flag = isFavourite ? '1' : '0';
  return { shortcut: flag, shortcut_by_user: { [String(connection._currentUserid)]: flag } } as const;
}
