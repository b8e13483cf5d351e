import { connection } from '@/connection';

/** Only the user's own entry is sent: the hub keeps those of the other members. */
export function ownShortcut(isFavourite: boolean) {
  const flag = isFavourite ? '1' : '0';
  return { shortcut: flag, shortcut_by_user: { [String(connection._currentUserid)]: flag } } as const;
}
