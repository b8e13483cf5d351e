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
export const createBrightnessStates = (brightness: number): States => ({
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
  ...panelProps
}: LegacyDimmerPanelProps) {
  const [value, setValue] = useState(states);
  const [previous, setPrevious] = useState(states);
  const spinner = useSpinner({ timeoutLoading });
  const slider = useRef<SwiperHandle>(null);
  if (isControl && previous !== states) {
    setPrevious(states);
    setValue(states);
    spinner.stop();
  }

  const changeBrightness = (brightness: number, callback?: (states: States) => void) => {
    if (isControl) spinner.start();
    setValue(createBrightnessStates(brightness));
    callback?.(createBrightnessStates(brightness));
  };
  const togglePower = () => {
    const brightness = value[OnOff]?.on ? 0 : maxLevel;
    // `snapToValue` calls the slider's `onValueChange`, but not its `onSwiperComplete`, so the next line does that.
    slider.current?.snapToValue(brightness);
    changeBrightness(brightness, onSwiperComplete);
  };

  return (
    <LegacyPanel
      iconName="highlight"
      {...panelProps}
      statusTitle={statusTitle}
      loading={spinner.isSpinning}
      onPressPower={togglePower}
    >
      <Swiper
        levelTitle={statusTitle}
        {...panelProps}
        ref={slider}
        initialValue={Number(value[Brightness]?.brightness)}
        maxLevel={maxLevel}
        onValueChange={(brightness) => changeBrightness(brightness, onChange)}
        onSwiperComplete={(brightness) => changeBrightness(brightness, onSwiperComplete)}
      />
    </LegacyPanel>
  );
}
