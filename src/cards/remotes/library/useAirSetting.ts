import { useEffect, useRef, useState } from 'react';
import {
  type AirKey,
  type AirSetting,
  airKeys,
  DEFAULT_AIR_SETTING,
  getIrAcDataCommand,
  isSameAirSetting,
} from '@/devices';
import { useLatestRef } from '@/platform/views/useLatestRef';
import type { IrV2PadProps } from './padProps';

const SECOND_FRAME_DELAY_MS = 100;
/** For this long after a key press, the hub's reports are ignored because they may be older than the press. */
const IGNORE_REPORTS_MS = 2000;

/** Keeps an air conditioner's setting. `press` applies a key to the setting and sends the result. */
export function useAirSetting(props: IrV2PadProps) {
  const { device, initialSetting, onActiveIr, onSelectButtonIr } = props;
  const reported = device.stateAcIr as AirSetting | undefined;
  const [setting, setSetting] = useState<AirSetting>(() => ({
    ...DEFAULT_AIR_SETTING,
    ...reported,
    ...initialSetting,
  }));
  const latest = useLatestRef({ props, setting });
  const pressedAt = useRef(Number.NEGATIVE_INFINITY);

  // biome-ignore lint/correctness/useExhaustiveDependencies: checks each record once, when it arrives
  useEffect(() => {
    if (onSelectButtonIr || !reported || performance.now() - pressedAt.current < IGNORE_REPORTS_MS) return;
    if (!isSameAirSetting(reported, latest.current.setting)) setSetting(reported);
  }, [device]);

  const press = (key: AirKey) => {
    const next = airKeys[key](setting);
    const buildFrame = (power: number) =>
      getIrAcDataCommand(device.irData?.cmd_rule, power, next.mode, next.fan, next.temp, next.swing);
    const irCommand = buildFrame(next.power);
    if (!irCommand) return;
    setSetting(next);
    onSelectButtonIr?.({ irCommand, arrIr: next });
    onActiveIr?.(irCommand, next);
    // Sends the setting a second time after switching on, because some appliances accept it only once they are on.
    if (next.power === 1)
      setTimeout(() => latest.current.props.onActiveIr?.(buildFrame(2), next), SECOND_FRAME_DELAY_MS);
    pressedAt.current = performance.now();
  };
  return { setting, press };
}
