import { useState } from 'react';
import { DEVICE_TRAIT, getColorFromLevel, getLevelFromColor } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';

const { OnOff, ColorSpectrum } = DEVICE_TRAIT;
const BLACK = '#000000';

export interface LightColorProps {
  states?: States;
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
export function useLightColor({ states: given, onControl, onChangColor }: LightColorProps, off: States) {
  const [states, setStates] = useState(given ?? off);
  const [isOn, setIsOn] = useState(!!colorOf(given) && colorOf(given) !== colorOf(off));

  // The light's news replace what was chosen here.
  const [seen, setSeen] = useState(given);
  if (seen !== given) {
    setSeen(given);
    setStates(given ?? off);
  }

  const change = (command: string, params: DeviceCommand['params'], next: States, on: boolean) => {
    onControl?.({ command, params });
    onChangColor?.(next);
    setStates(next);
    setIsOn(on);
  };
  return {
    /** "#rrggbb" */
    color: getColorFromLevel(colorOf(states)),
    isOn,
    choose(color: string) {
      const colorSpectrum = getLevelFromColor(color);
      const on = color !== BLACK;
      change(ColorSpectrum, { colorSpectrum }, on ? lightStates(true, colorSpectrum) : off, on);
    },
    turn: () => change(OnOff, { on: !isOn }, off, !isOn),
  };
}
