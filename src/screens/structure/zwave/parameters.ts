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

/** The parameters that a device has reported. Their keys read "Config_12" or "12". */
export const reportedParameters = ({ attr }: DeviceRecord): ParameterEntry[] =>
  Object.entries(attr?.paramsConfig ?? {})
    .filter(([, value]) => value != null)
    .map(([key, value]) => ({
      id: key.includes('_') ? key.split('_')[1] : key,
      size: '1',
      value: String(value),
      default: '0',
    }));

const LARGEST_ID = 255;

/** Returns the error message for an invalid parameter, or undefined. */
export function findParameterError({ id, value, size }: ParameterEntry): string | undefined {
  if (!id) return deviceStrings.errorAddParamId;
  if (!/^\d+$/.test(id) || Number(id) > LARGEST_ID) return deviceStrings.errorParamId;
  if (!value) return deviceStrings.errorAddParamValue;
  // Some devices use signed values, others unsigned ones.
  const range = 256 ** Number(size);
  const fits = /^-?\d+$/.test(value) && Number(value) >= -range / 2 && Number(value) < range;
  return fits ? undefined : deviceStrings.errorParamValue;
}

/** Returns the parameters to send to the device. Reported values aren't sent back, even if their size was edited. */
export const changedParameters = (
  entries: readonly ParameterEntry[],
  reported: readonly ParameterEntry[],
): ParameterEntry[] =>
  entries.filter(
    (entry) =>
      entry.default === '1' || !reported.some(({ id, value }) => id === entry.id && value === entry.value),
  );
