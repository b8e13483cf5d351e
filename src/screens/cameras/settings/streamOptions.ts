import type { VideoStream } from '@/store/protocol/cameraConfig';
import { cameraStrings } from '@/strings';

interface Option<Value = number | string> {
  value: Value;
  title: string;
}

const options = <Value extends number | string>(...pairs: [value: Value, title: string][]) =>
  pairs.map(([value, title]): Option<Value> => ({ value, title }));
const createPlainOptions = <Value extends number | string>(...values: Value[]) =>
  values.map((value): Option<Value> => ({ value, title: String(value) }));

export const resolutionOptions = [
  { width: 1920, height: 1080 },
  { width: 1280, height: 960 },
  { width: 1280, height: 720 },
].map((size) => ({ ...size, title: `${size.width}x${size.height}P` }));

const QUALITIES = [0, 20, 40, 60, 80, 100];

export const qualityOptions = () =>
  QUALITIES.map((value, index): Option<number> => ({ value, title: cameraStrings.qualities[index] }));

/** Frame rates. Their values are a hundred times the frames per second, rounded down. */
export const frameRateOptions = options(
  [6, '1/16'],
  [12, '1/8'],
  [25, '1/4'],
  [50, '1/2'],
  [100, '1'],
  [200, '2'],
  [400, '4'],
  [600, '6'],
  [800, '8'],
  [1000, '10'],
  [1200, '12'],
  [1500, '15'],
  [1600, '16'],
  [1800, '18'],
  [2000, '20'],
  [2200, '22'],
  [2500, '25'],
);

export const bitrateTypeOptions = () =>
  options(['vbr', cameraStrings.variable], ['cbr', cameraStrings.constant]);
export const maxBitrateOptions = createPlainOptions(
  256,
  512,
  1024,
  2048,
  3072,
  4096,
  6144,
  8192,
  12288,
  16384,
);
export const codecOptions = createPlainOptions('H.264', 'H.265');

/**
 * Returns the title of the option with this value, or the value itself if no option has it. Finds the option for 25
 * even if the hub sends the text "25".
 */
export function getOptionTitle(
  from: readonly Option[],
  value: number | string | undefined,
  unit = '',
): string {
  if (value === undefined) return '';
  return `${from.find((option) => String(option.value) === String(value))?.title ?? value}${unit}`;
}

export const getBitrate = ({ vbrUpperCap, constantBitRate }: VideoStream) => vbrUpperCap ?? constantBitRate;

/** Sets the bitrate and its type. `vbrUpperCap` stores a variable bitrate, `constantBitRate` a constant one. */
export function withBitrate(
  { vbrUpperCap: _, constantBitRate: __, ...video }: VideoStream,
  type: string | undefined,
  rate: number | string | undefined,
): VideoStream {
  const next = { ...video, videoQualityControlType: type };
  if (rate === undefined) return next;
  return type === 'vbr' ? { ...next, vbrUpperCap: rate } : { ...next, constantBitRate: rate };
}
