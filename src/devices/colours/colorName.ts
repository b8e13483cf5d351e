import { deviceStrings } from '@/strings';
import { hex2Hsv } from './hsv';

/** Each hue's upper limit in degrees, with its name. */
const HUES = [
  [15, 'red'],
  [45, 'orange'],
  [70, 'yellow'],
  [165, 'green'],
  [200, 'cyan'],
  [260, 'blue'],
  [290, 'purple'],
  [345, 'pink'],
] as const;
const MIN_COLOUR_SATURATION = 15;

/** Returns the name of a colour ("#rrggbb"), for screen readers. */
export function getColorName(color: string): string {
  const { h, s, v } = hex2Hsv(color);
  if (v === 0) return deviceStrings.black;
  if (s < MIN_COLOUR_SATURATION) return deviceStrings.white;
  return deviceStrings[HUES.find(([maxHue]) => h < maxHue)?.[1] ?? 'red'];
}
