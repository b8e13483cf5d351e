import { decodeToken } from './services/token';
import type { ConfigState } from './slices/config';

/** Settings that each browser tab keeps for itself. */
const TAB_FIELDS = ['orientation', 'current_home_id'] as const;
const SESSION_FIELDS = ['autoLogin', 'user', 'userInfo', 'token', 'homes', 'notificationDevice'] as const;

/**
 * Identifies the user whose session continues at the next start. Undefined in demo mode, and for users without
 * "Remember me".
 */
const getRememberedSession = (config?: ConfigState): unknown => {
  if (!config?.autoLogin || !config.token) return undefined;
  const { userid, isDemo } = decodeToken(config.token);
  return isDemo ? undefined : (userid ?? config.token);
};
const isTemporarySession = (config: ConfigState): boolean =>
  !!config.token && getRememberedSession(config) === undefined;

/**
 * Returns the stored settings that another tab has changed since this tab last read or wrote them. Returns undefined if
 * a user has signed in or out in the other tab, because this tab must then restart. Sessions in demo mode or without
 * "Remember me" don't affect other tabs.
 */
export function getOtherTabChanges(
  own: ConfigState,
  before: ConfigState,
  stored: ConfigState,
): Partial<ConfigState> | undefined {
  const [ownSession, storedSession, previousSession] = [own, stored, before].map((config) =>
    getRememberedSession(config),
  );
  const isSeparate = isTemporarySession(own) || isTemporarySession(stored);
  if (!isSeparate && storedSession !== ownSession && storedSession !== previousSession) return undefined;
  const ownFields: string[] = [
    ...TAB_FIELDS,
    ...(isSeparate || storedSession !== ownSession ? SESSION_FIELDS : []),
  ];
  const isChanged = ([field, value]: [string, unknown]) =>
    !ownFields.includes(field) &&
    JSON.stringify(value) !== JSON.stringify(before[field as keyof ConfigState]);
  return Object.fromEntries(Object.entries(stored).filter(isChanged));
}

/**
 * Returns the settings that this tab should store. In demo mode or without "Remember me", they contain the session that
 * another tab has stored, so that the next start restores that session. Signing out of a remembered session removes it
 * from the stored settings.
 */
export function getSettingsToStore(
  own: ConfigState,
  previous?: ConfigState,
  stored?: ConfigState,
): ConfigState {
  const hasRememberedSession =
    getRememberedSession(own) !== undefined || getRememberedSession(previous) !== undefined;
  if (hasRememberedSession || !stored || getRememberedSession(stored) === undefined) return own;
  const session = [...TAB_FIELDS, ...SESSION_FIELDS].map((field) => [field, stored[field]]);
  return { ...own, ...Object.fromEntries(session) };
}
