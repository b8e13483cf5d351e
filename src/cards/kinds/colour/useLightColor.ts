import { DEVICE_TRAIT, getColorFromLevel, getLevelFromColor, WHITE_LEVEL } from '@/devices';
import { isSwitchedOff } from '@/devices/deviceLike';
import type { DeviceCommand, States } from '@/store/types';
import { usePendingChoice } from '../../control/usePendingChoice';

const { OnOff, ColorSpectrum } = DEVICE_TRAIT;
const BLACK = '#000000';

export interface LightColorProps {
  /** Diameter (not radius) of the circle around the wheel, and width of the panel. */
  circleRadius?: number;
  states?: States;
  /** Whether the light still has to report on the last command. */
  isWaiting?: boolean;
  /** Called with the command for each change. */
  onControl?: (command: DeviceCommand) => void;
  /** Called with the new states after each change. */
  onChangColor?: (states: States) => void;
}

export const createLightStates = (on: boolean, colorSpectrum: string): States => ({
  [OnOff]: { on },
  [ColorSpectrum]: { colorSpectrum },
});

export const getColorSpectrum = (states?: States) =>
  states?.[ColorSpectrum]?.colorSpectrum as string | undefined;

/** State and actions of a colour panel. `off` are the states of a light that is off. */
export function useLightColor(
  { states: statesProp, isWaiting = false, onControl, onChangColor }: LightColorProps,
  off: States,
) {
  const [chosen, setChosen] = usePendingChoice<States>(statesProp, isWaiting);
  const spectrum = getColorSpectrum(chosen ?? statesProp);
  const isOn = !!spectrum && spectrum !== getColorSpectrum(off) && !isSwitchedOff(chosen ?? statesProp);

  const change = (command: string, params: DeviceCommand['params'], next: States) => {
    onControl?.({ command, params });
    onChangColor?.(next);
    setChosen(next);
  };
  return {
    /** "#rrggbb" */
    color: getColorFromLevel(spectrum),
    isOn,
    choose(color: string) {
      const colorSpectrum = getLevelFromColor(color);
      change(
        ColorSpectrum,
        { colorSpectrum },
        color === BLACK ? off : createLightStates(true, colorSpectrum),
      );
    },
    /** Switches the light on or off. After switching on, the panel shows white until the light reports its colour. */
    toggle: () => change(OnOff, { on: !isOn }, isOn ? off : createLightStates(true, WHITE_LEVEL)),
  };
}
