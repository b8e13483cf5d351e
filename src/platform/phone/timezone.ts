import { getCalendars } from 'expo-localization';

/** The phone's own, as the IANA database calls it. */
export const getTimezone = (): string => getCalendars()[0]?.timeZone ?? 'UTC';
