import type { ZwaveParameter } from '@/connection/operations/radios';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';

/** A parameter on screen: all texts, as typed. */
export interface ParameterEntry extends ZwaveParameter {
  id: string;
  size: string;
  value: string;
  /** "1": the device goes back to its own value. */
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

/** Why a device can't take the parameter, or nothing. */
export function faultOf({ id, value, size }: ParameterEntry): string | undefined {
  if (!id) return deviceStrings.errorAddParamId;
  if (!/^\d+$/.test(id) || Number(id) > LARGEST_ID) return deviceStrings.errorParamId;
  if (!value) return deviceStrings.errorAddParamValue;
  // Some devices read their values with a sign, others without.
  const range = 256 ** Number(size);
  const fits = /^-?\d+$/.test(value) && Number(value) >= -range / 2 && Number(value) < range;
  return fits ? undefined : deviceStrings.errorParamValue;
}

/** What the device has to be told. It knows its own values, whatever their size. */
export const changedParameters = (
  entries: readonly ParameterEntry[],
  reported: readonly ParameterEntry[],
): ParameterEntry[] =>
  entries.filter(
    (entry) =>
      entry.default === '1' || !reported.some(({ id, value }) => id === entry.id && value === entry.value),
  );
