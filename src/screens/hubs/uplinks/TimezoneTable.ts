export interface Timezone {
  /** The time zone's name as the hub expects it. */
  zone: string;
  /** Only for display, because some offsets are outdated. */
  gmt: string;
  name: string;
}

/** Time zones by offset, from west to east. */
const zones: [gmt: string, zones: string][] = [
  ['(GMT-11:00)', 'Pacific/Midway US/Samoa'],
  ['(GMT-10:00)', 'US/Hawaii'],
  ['(GMT-09:00)', 'US/Alaska'],
  ['(GMT-08:00)', 'US/Pacific America/Tijuana'],
  ['(GMT-07:00)', 'US/Arizona US/Mountain America/Chihuahua America/Mazatlan'],
  ['(GMT-06:00)', 'America/Mexico_City America/Monterrey Canada/Saskatchewan US/Central'],
  ['(GMT-05:00)', 'US/Eastern US/East-Indiana America/Bogota America/Lima'],
  ['(GMT-04:30)', 'America/Caracas'],
  ['(GMT-04:00)', 'Canada/Atlantic America/La_Paz America/Santiago'],
  ['(GMT-03:30)', 'Canada/Newfoundland'],
  ['(GMT-03:00)', 'America/Buenos_Aires Greenland'],
  ['(GMT-02:00)', 'Atlantic/Stanley'],
  ['(GMT-01:00)', 'Atlantic/Azores Atlantic/Cape_Verde'],
  ['(GMT)', 'Africa/Casablanca Europe/Dublin Europe/Lisbon Europe/London Africa/Monrovia'],
  [
    '(GMT+01:00)',
    'Europe/Amsterdam Europe/Belgrade Europe/Berlin Europe/Bratislava Europe/Brussels Europe/Budapest Europe/Copenhagen Europe/Ljubljana Europe/Madrid Europe/Paris Europe/Prague Europe/Rome Europe/Sarajevo Europe/Skopje Europe/Stockholm Europe/Vienna Europe/Warsaw Europe/Zagreb',
  ],
  [
    '(GMT+02:00)',
    'Europe/Athens Europe/Bucharest Africa/Cairo Africa/Harare Europe/Helsinki Europe/Istanbul Asia/Jerusalem Europe/Kiev Europe/Minsk Europe/Riga Europe/Sofia Europe/Tallinn Europe/Vilnius',
  ],
  ['(GMT+03:00)', 'Asia/Baghdad Asia/Kuwait Africa/Nairobi Asia/Riyadh'],
  ['(GMT+03:30)', 'Asia/Tehran'],
  ['(GMT+04:00)', 'Europe/Moscow Asia/Baku Europe/Volgograd Asia/Muscat Asia/Tbilisi Asia/Yerevan'],
  ['(GMT+04:30)', 'Asia/Kabul'],
  ['(GMT+05:00)', 'Asia/Karachi Asia/Tashkent'],
  ['(GMT+05:30)', 'Asia/Kolkata'],
  ['(GMT+05:45)', 'Asia/Kathmandu'],
  ['(GMT+06:00)', 'Asia/Yekaterinburg Asia/Almaty Asia/Dhaka'],
  ['(GMT+07:00)', 'Asia/Novosibirsk Asia/Bangkok Asia/Jakarta'],
  [
    '(GMT+08:00)',
    'Asia/Krasnoyarsk Asia/Chongqing Asia/Hong_Kong Asia/Kuala_Lumpur Australia/Perth Asia/Singapore Asia/Taipei Asia/Ulaanbaatar Asia/Urumqi',
  ],
  ['(GMT+09:00)', 'Asia/Irkutsk Asia/Seoul Asia/Tokyo'],
  ['(GMT+09:30)', 'Australia/Adelaide Australia/Darwin'],
  [
    '(GMT+10:00)',
    'Asia/Yakutsk Australia/Brisbane Australia/Canberra Pacific/Guam Australia/Hobart Australia/Melbourne Pacific/Port_Moresby Australia/Sydney',
  ],
  ['(GMT+11:00)', 'Asia/Vladivostok'],
  ['(GMT+12:00)', 'Asia/Magadan Pacific/Auckland Pacific/Fiji'],
];

/** Display names that differ from the last part of the zone. */
const names: Record<string, string> = {
  'Pacific/Midway': 'Midway Island',
  'US/Pacific': 'Pacific Time (US & Canada)',
  'US/Mountain': 'Mountain Time (US & Canada)',
  'US/Central': 'Central Time (US & Canada)',
  'US/Eastern': 'Eastern Time (US & Canada)',
  'US/East-Indiana': 'Indiana (East)',
  'Canada/Atlantic': 'Atlantic Time (Canada)',
  'Atlantic/Cape_Verde': 'Cape Verde Is.',
};

/** Returns the display name, such as "Mexico City" for "America/Mexico_City". */
const getZoneName = (zone: string): string =>
  names[zone] ?? zone.slice(zone.lastIndexOf('/') + 1).replaceAll('_', ' ');

export const TimezoneTable: readonly Timezone[] = zones.flatMap(([gmt, zoneList]) =>
  zoneList.split(' ').map((zone) => ({ zone, gmt, name: getZoneName(zone) })),
);

const DEFAULT_TIMEZONE = 'Asia/Bangkok';

/** Other names of the hub's zones. Some phones know a zone only by this name. */
const aliases: Record<string, string | undefined> = {
  'US/Hawaii': 'Pacific/Honolulu',
  'US/Alaska': 'America/Anchorage',
  'US/Pacific': 'America/Los_Angeles',
  'US/Arizona': 'America/Phoenix',
  'US/Mountain': 'America/Denver',
  'US/Central': 'America/Chicago',
  'US/Eastern': 'America/New_York',
  'Canada/Saskatchewan': 'America/Regina',
  'Canada/Atlantic': 'America/Halifax',
  'Canada/Newfoundland': 'America/St_Johns',
  'America/Buenos_Aires': 'America/Argentina/Buenos_Aires',
  'Asia/Kolkata': 'Asia/Calcutta',
  'Asia/Kathmandu': 'Asia/Katmandu',
};

/** Returns the time in a zone at the start of a month (0 to 11), or undefined if the phone doesn't know the zone. */
function readClock(timeZone: string, month: number): string | undefined {
  try {
    return new Date(Date.UTC(2026, month)).toLocaleString('en', { timeZone });
  } catch {
    return undefined;
  }
}

/** Returns the zone, or one with the same time if the table lacks it, such as "US/Eastern" for "America/Toronto". */
export function findHubTimezone(timezone: string): string {
  const hubZones = [DEFAULT_TIMEZONE, ...TimezoneTable.map(({ zone }) => zone)];
  const getNames = (zone: string) => [zone, aliases[zone] ?? []].flat();
  const ownZone = hubZones.find((zone) => getNames(zone).includes(timezone));
  if (ownZone) return ownZone;
  const [january, july] = [readClock(timezone, 0), readClock(timezone, 6)];
  // Compares July only if January matches, because phones take milliseconds for each time.
  const hasSameTime = (name: string) => readClock(name, 0) === january && readClock(name, 6) === july;
  return (january && hubZones.find((zone) => getNames(zone).some(hasSameTime))) || DEFAULT_TIMEZONE;
}
