import { type AirSetting, getIrDataCommand } from '@/devices';
import type { RemoteRecord } from '@/store/types';
import type { AreaSize } from '../KeyBlock';

export interface IrV2PadProps {
  device: RemoteRecord;
  size: AreaSize;
  /** Sends the IR frame of a pressed key. */
  onActiveIr?: (frame: string, stateAcIr?: AirSetting) => void;
  /**
   * Used in editors for scenes and rules. Stores the IR frame of the pressed key, and the key's id or the air
   * conditioner's setting.
   */
  onSelectButtonIr?: (pressed: { irCommand: string; irid?: string; arrIr?: AirSetting }) => void;
  /** In an editor: the initial setting of an air conditioner. */
  initialSetting?: AirSetting;
}

/** Returns the press handler for keys that have an IR code of their own. Keys without a code do nothing. */
export const createKeyPressHandler =
  ({ device: { irData }, onActiveIr, onSelectButtonIr }: IrV2PadProps) =>
  (irid: string): void => {
    const irCommand = getIrDataCommand(irData?.device_type, irData, irData?.ir_code?.[irid]);
    if (!irCommand) return;
    onSelectButtonIr?.({ irCommand, irid });
    onActiveIr?.(irCommand);
  };
