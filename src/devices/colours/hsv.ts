/** Hue in degrees, saturation and brightness from 0 to 100. */
export interface HsvColor {
  h: number;
  s: number;
  v: number;
}

/** Returns "#rrggbb" in lower case. Negative hues wrap around. */
export function hsv2Hex({ h, s, v }: HsvColor): string {
  const toChannelHex = (offset: number) => {
    const sector = (((offset + h / 60) % 6) + 6) % 6;
    const reduction = (s / 100) * Math.max(0, Math.min(sector, 4 - sector, 1));
    return Math.round((255 * v * (1 - reduction)) / 100)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${toChannelHex(5)}${toChannelHex(3)}${toChannelHex(1)}`;
}

/** Returns whole numbers. An invalid colour counts as black. */
export function hex2Hsv(hex: string): HsvColor {
  const value = Number.parseInt(hex.slice(1), 16) || 0;
  const [r, g, b] = [value >> 16, (value >> 8) & 255, value & 255];
  const max = Math.max(r, g, b);
  const chroma = max - Math.min(r, g, b);
  return {
    h: Math.round(getHue(r, g, b, max, chroma)),
    s: max && Math.round((100 * chroma) / max),
    v: Math.round((100 * max) / 255),
  };
}

function getHue(r: number, g: number, b: number, max: number, chroma: number): number {
  if (!chroma) return 0;
  if (max === r) return 60 * ((g - b) / chroma + (g < b ? 6 : 0));
  return 60 * (max === g ? (b - r) / chroma + 2 : (r - g) / chroma + 4);
}
