import { useRef, useState } from 'react';
import { DEVICE_TRAIT } from '@/devices';
import type { States } from '@/store/types';
import { Swiper, type SwiperHandle, type SwiperProps } from '@/ui/sliders/Swiper';
import { useSpinner } from '../control/useSpinner';
import { LegacyPanel, type LegacyPanelBaseProps } from './LegacyPanel';

const { OnOff, Brightness } = DEVICE_TRAIT;

interface LegacyDimmerPanelProps
  extends LegacyPanelBaseProps,
    Omit<SwiperProps, 'ref' | 'initialValue' | 'onValueChange' | 'onSwiperComplete'> {
  states?: States;
  /** Whether the panel controls a lamp: it then shows a spinner until `states` changes. Otherwise it edits `states`. */
  isControl?: boolean;
  timeoutLoading?: number;
  /** Called with the states while the slider moves. */
  onChange?: (states: States) => void;
  /** Called with the states when the slider is released or the power button is pressed. */
  onSwiperComplete?: (states: States) => void;
}

export const initialStates: States = { [OnOff]: { on: false }, [Brightness]: { brightness: 50 } };
export const brightnessStates = (brightness: number): States => ({
  [OnOff]: { on: brightness !== 0 },
  [Brightness]: { brightness },
});

export function LegacyDimmerPanel({
  states = initialStates,
  isControl = false,
  statusTitle = 'Level',
  timeoutLoading,
  maxLevel = 100,
  onChange,
  onSwiperComplete,
  ...look
}: LegacyDimmerPanelProps) {
  const [held, hold] = useState(states);
  const [seen, setSeen] = useState(states);
  const spinner = useSpinner({ timeoutLoading });
  const slider = useRef<SwiperHandle>(null);
  if (isControl && seen !== states) {
    setSeen(states);
    hold(states);
    spinner.stop();
  }

  const take = (brightness: number, tell?: (states: States) => void) => {
    if (isControl) spinner.start();
    hold(brightnessStates(brightness));
    tell?.(brightnessStates(brightness));
  };
  const pressPower = () => {
    const brightness = held[OnOff]?.on ? 0 : maxLevel;
    // `snapToValue` calls the slider's `onValueChange`, but not its `onSwiperComplete`.
    slider.current?.snapToValue(brightness);
    take(brightness, onSwiperComplete);
  };

  return (
    <LegacyPanel
      iconName="highlight"
      {...look}
      statusTitle={statusTitle}
      loading={spinner.isSpinning}
      onPower={pressPower}
    >
      <Swiper
        levelTitle={statusTitle}
        {...look}
        ref={slider}
        initialValue={Number(held[Brightness]?.brightness)}
        maxLevel={maxLevel}
        onValueChange={(brightness) => take(brightness, onChange)}
        onSwiperComplete={(brightness) => take(brightness, onSwiperComplete)}
      />
    </LegacyPanel>
  );
}
