import { getCalendars } from 'expo-localization';

/** The phone's time zone as an IANA name. */
export const getTimezone = (): string => getCalendars()[0]?.timeZone ?? 'UTC';
