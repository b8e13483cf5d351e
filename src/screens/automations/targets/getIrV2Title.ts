import { type AirSetting, getStatusDeviceIR, IRV2_ALL_TYPE } from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import type { Execution } from '@/store/types';
import { deviceStrings } from '@/strings';

/** Describes the action of a remote from the IR code library. Returns a space if there is nothing to describe. */
export function getIrV2Title(device: OutputAction, execution?: Execution | ''): string {
  const arrIr = (execution as { arrIr?: Partial<AirSetting> } | undefined)?.arrIr;
  if (device.irtype === IRV2_ALL_TYPE.IR_AC && arrIr?.power === 0) return deviceStrings.off;
  return getStatusDeviceIR({ ...device, execution }) || ' ';
}
