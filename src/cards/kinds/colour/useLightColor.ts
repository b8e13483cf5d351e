import { DEVICE_TRAIT, getColorFromLevel, getLevelFromColor, WHITE_LEVEL } from '@/devices';
import { isSwitchedOff } from '@/devices/deviceLike';
import type { DeviceCommand, States } from '@/store/types';
import { useChoice } from '../../control/useChoice';

const { OnOff, ColorSpectrum } = DEVICE_TRAIT;
const BLACK = '#000000';

export interface LightColorProps {
  /** Across the circle around the wheel, and the panel's width. */
  circleRadius?: number;
  states?: States;
  /** The light hasn't answered yet. */
  isWaiting?: boolean;
  /** Gets the command of each change. */
  onControl?: (command: DeviceCommand) => void;
  /** Gets the states after each change. */
  onChangColor?: (states: States) => void;
}

export const lightStates = (on: boolean, colorSpectrum: string): States => ({
  [OnOff]: { on },
  [ColorSpectrum]: { colorSpectrum },
});

export const colorOf = (states?: States) => states?.[ColorSpectrum]?.colorSpectrum as string | undefined;

/** What a colour panel shows and does. `off` are the states of a dark light. */
export function useLightColor(
  { states: given, isWaiting = false, onControl, onChangColor }: LightColorProps,
  off: States,
) {
  const [chosen, choose] = useChoice<States>(given, isWaiting);
  const shown = colorOf(chosen ?? given);
  const isOn = !!shown && shown !== colorOf(off) && !isSwitchedOff(chosen ?? given);

  const change = (command: string, params: DeviceCommand['params'], next: States) => {
    onControl?.({ command, params });
    onChangColor?.(next);
    choose(next);
  };
  return {
    /** "#rrggbb" */
    color: getColorFromLevel(shown),
    isOn,
    choose(color: string) {
      const colorSpectrum = getLevelFromColor(color);
      change(ColorSpectrum, { colorSpectrum }, color === BLACK ? off : lightStates(true, colorSpectrum));
    },
    /** A light that is only switched on is white until it tells its colour. */
    turn: () => change(OnOff, { on: !isOn }, isOn ? off : lightStates(true, WHITE_LEVEL)),
  };
}
