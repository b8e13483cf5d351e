import { decodeToken } from './services/token';
import type { ConfigState } from './slices/config';

/** Settings that each browser tab keeps for itself. */
const OF_TAB = ['orientation', 'current_home_id'] as const;
const OF_SESSION = ['autoLogin', 'user', 'userInfo', 'token', 'homes', 'notificationDevice'] as const;

/**
 * Identifies the user whose session continues at the next start. Undefined in demo mode, and for a user who isn't to be
 * remembered.
 */
const keptSession = (config?: ConfigState): unknown => {
  if (!config?.autoLogin || !config.token) return undefined;
  const { userid, isDemo } = decodeToken(config.token);
  return isDemo ? undefined : (userid ?? config.token);
};
const isPassing = (config: ConfigState): boolean => !!config.token && keptSession(config) === undefined;

/**
 * Returns what another tab has changed in the stored settings since this tab last read or wrote them. Returns undefined
 * if a user has signed in or out there, because this tab must then restart. Sessions that don't continue at the next
 * start don't affect other tabs.
 */
export function changesOfOtherTab(
  own: ConfigState,
  before: ConfigState,
  stored: ConfigState,
): Partial<ConfigState> | undefined {
  const [mine, theirs, last] = [own, stored, before].map((config) => keptSession(config));
  const isApart = isPassing(own) || isPassing(stored);
  if (!isApart && theirs !== mine && theirs !== last) return undefined;
  const kept: string[] = [...OF_TAB, ...(isApart || theirs !== mine ? OF_SESSION : [])];
  const isChanged = ([field, value]: [string, unknown]) =>
    !kept.includes(field) && JSON.stringify(value) !== JSON.stringify(before[field as keyof ConfigState]);
  return Object.fromEntries(Object.entries(stored).filter(isChanged));
}

/**
 * Returns what this tab should store: its settings, and the session for the next start. The stored session is replaced
 * only by another one that continues at the next start, and removed only by a tab that was signed in with it.
 */
export function settingsToStore(own: ConfigState, last?: ConfigState, stored?: ConfigState): ConfigState {
  const isOwn = keptSession(own) !== undefined || keptSession(last) !== undefined;
  if (isOwn || !stored || keptSession(stored) === undefined) return own;
  const session = [...OF_TAB, ...OF_SESSION].map((field) => [field, stored[field]]);
  return { ...own, ...Object.fromEntries(session) };
}
