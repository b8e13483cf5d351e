import { readToken } from './services/token';
import type { ConfigState } from './slices/config';

/** Each tab has its own. */
const OF_TAB = ['orientation', 'current_home_id'] as const;
const OF_SESSION = ['autoLogin', 'user', 'userInfo', 'token', 'homes', 'notificationDevice'] as const;

/** Whose session the next start goes on with. Nobody's in the demo, or when the user isn't to be remembered. */
const keptSession = (config?: ConfigState): unknown => {
  if (!config?.autoLogin || !config.token) return undefined;
  const { userid, isDemo } = readToken(config.token);
  return isDemo ? undefined : (userid ?? config.token);
};
const isPassing = (config: ConfigState): boolean => !!config.token && keptSession(config) === undefined;

/**
 * What another tab has changed in the stored settings since they were last read or written here. Undefined when somebody
 * has signed in or out there: then this tab has to start anew. A session that isn't kept is no business of other tabs.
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
 * What this tab stores: its settings, and the session that the next start goes on with. That one is replaced only by
 * another that is to be kept, and ended only by a tab that had it.
 */
export function settingsToStore(own: ConfigState, last?: ConfigState, stored?: ConfigState): ConfigState {
  const isOwn = keptSession(own) !== undefined || keptSession(last) !== undefined;
  if (isOwn || !stored || keptSession(stored) === undefined) return own;
  const session = [...OF_TAB, ...OF_SESSION].map((field) => [field, stored[field]]);
  return { ...own, ...Object.fromEntries(session) };
}
