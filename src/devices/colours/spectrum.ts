/** Black as lights report it. A colour light that is black counts as off. */
export const BLACK_LEVEL = '00:00:00';
/** White as lights report it. Assumed for a colour light that is switched on without a colour. */
export const WHITE_LEVEL = 'ff:ff:ff';

/** Converts "ff:a5:00", as lights report it, to "#ffa500". Lights may report a channel as "0" or "NaN". */
export function getColorFromLevel(colour?: string | null): string {
  if (!colour) return '#000000';
  const channels = String(colour).split(':').slice(0, 3);
  return `#${channels.map((channel) => (channel === '0' || channel === 'NaN' ? '00' : channel)).join('')}`;
}

/** Whether a colour is black, which means that the light is off. Lights and hubs write black in several ways. */
export const isBlack = (colour: unknown): boolean => getColorFromLevel(String(colour)) === '#000000';

/** Converts "#ffa500" to "ff:a5:00". */
export function getLevelFromColor(colour?: string | null): string {
  if (!colour) return BLACK_LEVEL;
  return [colour.slice(1, 3), colour.slice(3, 5), colour.slice(5, 7)].join(':');
}
