import { readToken } from './services/token';
import type { ConfigState } from './slices/config';

/** Each tab has its own. */
const OF_TAB = ['orientation', 'current_home_id'];
const OF_SESSION = ['autoLogin', 'user', 'userInfo', 'token', 'homes', 'notificationDevice'];

/** Whose session the next start goes on with. Nobody's in the demo, or when the user isn't to be remembered. */
const keptSession = ({ autoLogin, token }: ConfigState): unknown => {
  if (!autoLogin || !token) return undefined;
  const { userid, isDemo } = readToken(token);
  return isDemo ? undefined : (userid ?? token);
};
const isPassing = (config: ConfigState): boolean => !!config.token && keptSession(config) === undefined;

/**
 * What another tab has changed in the settings since they were last the same here. Undefined when somebody has signed
 * in or out there: then this tab has to start anew. A session that isn't kept is no business of other tabs.
 */
export function changesOfOtherTab(
  own: ConfigState,
  last: ConfigState,
  stored: ConfigState,
): Partial<ConfigState> | undefined {
  const [mine, theirs, before] = [own, stored, last].map(keptSession);
  const isApart = isPassing(own) || isPassing(stored);
  if (!isApart && theirs !== mine && theirs !== before) return undefined;
  const kept = isApart || theirs !== mine ? [...OF_TAB, ...OF_SESSION] : OF_TAB;
  const isChanged = ([field, value]: [string, unknown]) =>
    !kept.includes(field) && JSON.stringify(value) !== JSON.stringify(last[field as keyof ConfigState]);
  return Object.fromEntries(Object.entries(stored).filter(isChanged));
}
