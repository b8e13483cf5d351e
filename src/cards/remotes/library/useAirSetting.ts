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

const SECOND_FRAME_MS = 100;
/** For this long after a key press, the hub's reports are ignored because they may be older than the press. */
const OWN_WORD_MS = 2000;

/** Keeps an air conditioner's setting. `press` changes the setting for a key and sends it. */
export function useAirSetting(props: IrV2PadProps) {
  const { device, first, onActiveIr, onSelectButtonIr } = props;
  const saved = device.stateAcIr as AirSetting | undefined;
  const [setting, setSetting] = useState<AirSetting>(() => ({
    ...DEFAULT_AIR_SETTING,
    ...saved,
    ...first,
  }));
  const newest = useLatestRef({ props, setting });
  const pressedAt = useRef(Number.NEGATIVE_INFINITY);

  // biome-ignore lint/correctness/useExhaustiveDependencies: checks each record once, when it arrives
  useEffect(() => {
    if (onSelectButtonIr || !saved || performance.now() - pressedAt.current < OWN_WORD_MS) return;
    if (!isSameAirSetting(saved, newest.current.setting)) setSetting(saved);
  }, [device]);

  const press = (key: AirKey) => {
    const next = airKeys[key](setting);
    const frameFor = (power: number) =>
      getIrAcDataCommand(device.irData?.cmd_rule, power, next.mode, next.fan, next.temp, next.swing);
    const irCommand = frameFor(next.power);
    if (!irCommand) return;
    setSetting(next);
    onSelectButtonIr?.({ irCommand, arrIr: next });
    onActiveIr?.(irCommand, next);
    // Some appliances accept the rest of the setting only once they are on.
    if (next.power === 1)
      setTimeout(() => newest.current.props.onActiveIr?.(frameFor(2), next), SECOND_FRAME_MS);
    pressedAt.current = performance.now();
  };
  return { setting, press };
}
