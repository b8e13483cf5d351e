import type { ZwaveParameter } from '@/connection/operations/radios';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';

/** A parameter as the user edits it. All fields are texts, as typed. */
export interface ParameterEntry extends ZwaveParameter {
  id: string;
  size: string;
  value: string;
  /** "1" resets the parameter to the device's own default. */
  default: string;
}

/** Returns the parameters that a device has reported. `paramsConfig` contains parameter 12 as "Config_12" or "12". */
export const getReportedParameters = ({ attr }: DeviceRecord): ParameterEntry[] =>
  Object.entries(attr?.paramsConfig ?? {})
    .filter(([, value]) => value != null)
    .map(([key, value]) => ({
      id: key.includes('_') ? key.split('_')[1] : key,
      size: '1',
      value: String(value),
      default: '0',
    }));

/** The possible sizes of a parameter, in bytes. */
export const PARAMETER_SIZES = ['1', '2', '4'];

const MAX_ID = 255;

/** Returns the error message for an invalid parameter, or undefined. */
export function findParameterError({ id, value }: ParameterEntry): string | undefined {
  if (!id) return deviceStrings.errorAddParamId;
  if (!/^\d+$/.test(id) || Number(id) > MAX_ID) return deviceStrings.errorParamId;
  if (!value) return deviceStrings.errorAddParamValue;
  return /^-?\d+$/.test(value) ? undefined : deviceStrings.errorParamValue;
}

/**
 * Returns the parameter with a larger size if its value doesn't fit in the chosen one. Otherwise the device would get
 * only a part of the value.
 */
export function withSufficientSize(entry: ParameterEntry): ParameterEntry {
  const value = Number(entry.value);
  const isSufficient = (size: string) => {
    // Devices differ in whether they use signed or unsigned values.
    const range = 256 ** Number(size);
    return Number(size) >= Number(entry.size) && value >= -range / 2 && value < range;
  };
  return { ...entry, size: PARAMETER_SIZES.find(isSufficient) ?? entry.size };
}

/**
 * Returns the parameters to send to the device: new ones, those with a new value, and those to reset. A parameter isn't
 * sent if the user has changed only its size.
 */
export const getChangedParameters = (
  entries: readonly ParameterEntry[],
  reported: readonly ParameterEntry[],
): ParameterEntry[] =>
  entries.filter(
    (entry) =>
      entry.default === '1' || !reported.some(({ id, value }) => id === entry.id && value === entry.value),
  );
