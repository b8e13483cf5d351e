/** Hue in degrees, saturation and brightness from 0 to 100. */
export interface HsvColor {
  h: number;
  s: number;
  v: number;
}

/** Returns "#rrggbb" in lower case. Negative hues wrap around. */
export function hsv2Hex({ h, s, v }: HsvColor): string {
  const channel = (offset: number) => {
    const sector = (((offset + h / 60) % 6) + 6) % 6;
    const lack = (s / 100) * Math.max(0, Math.min(sector, 4 - sector, 1));
    return Math.round((255 * v * (1 - lack)) / 100)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${channel(5)}${channel(3)}${channel(1)}`;
}

/** Returns whole numbers. An invalid colour counts as black. */
export function hex2Hsv(hex: string): HsvColor {
  const value = Number.parseInt(hex.slice(1), 16) || 0;
  const [r, g, b] = [value >> 16, (value >> 8) & 255, value & 255];
  const max = Math.max(r, g, b);
  const span = max - Math.min(r, g, b);
  return {
    h: Math.round(hueOf(r, g, b, max, span)),
    s: max && Math.round((100 * span) / max),
    v: Math.round((100 * max) / 255),
  };
}

function hueOf(r: number, g: number, b: number, max: number, span: number): number {
  if (!span) return 0;
  if (max === r) return 60 * ((g - b) / span + (g < b ? 6 : 0));
  return 60 * (max === g ? (b - r) / span + 2 : (r - g) / span + 4);
}
