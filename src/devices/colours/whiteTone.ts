const COLDEST_KELVIN = 6500;
const WARMEST_KELVIN = 2700;
const KELVIN_RANGE = COLDEST_KELVIN - WARMEST_KELVIN;

const clampByte = (value: number) => Math.min(255, Math.max(0, value));

/** Approximates the colour of a black body at a temperature in kelvin. */
export function colorTemperatureToRGB(kelvin: number): { r: number; g: number; b: number } {
  const t = kelvin / 100;
  if (t > 66) {
    return {
      r: clampByte(329.698727446 * (t - 60) ** -0.1332047592),
      g: clampByte(288.1221695283 * (t - 60) ** -0.0755148492),
      b: 255,
    };
  }
  return {
    r: 255,
    g: clampByte(99.4708025861 * Math.log(t) - 161.1195681661),
    b: t <= 19 ? 0 : clampByte(138.5177312231 * Math.log(t - 10) - 305.0447927307),
  };
}

/** Returns the white tone for a temperature: 255 is warm, 0 is cold. */
export function getColdWarmColor(kelvin: number): number {
  return 255 - clampByte(Math.round((255 * (kelvin - WARMEST_KELVIN)) / KELVIN_RANGE));
}

/**
 * Returns the colour temperature in kelvin for a tone from 0 (warmest) to 255 (coldest). `getColdWarmColor` uses the
 * opposite order.
 */
export function getTempFromColdWarmColor(tone: number): number {
  return Math.round((KELVIN_RANGE * tone) / 255) + WARMEST_KELVIN;
}
