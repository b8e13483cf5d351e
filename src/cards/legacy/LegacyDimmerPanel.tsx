import { useRef, useState } from 'react';
import { DEVICE_TRAIT } from '@/devices';
import type { States } from '@/store/types';
import { PressArea } from '@/ui/press/PressArea';
import { Swiper, type SwiperHandle } from '@/ui/sliders/Swiper';
import { useSpinner } from '../control/useSpinner';
import { PanelColumn } from '../kinds/PanelColumn';
import { LegacyPanelHeader } from './LegacyPanelHeader';

const { OnOff, Brightness } = DEVICE_TRAIT;

interface LegacyDimmerPanelProps {
  states: States;
  minLevel: number;
  maxLevel: number;
  step: number;
  iconName: string;
  statusTitle: string;
  loadingTitle?: string;
  /** Gets the states at the end of each move. */
  onSwiperComplete: (states: States) => void;
}

export const brightnessStates = (brightness: number): States => ({
  [OnOff]: { on: brightness !== 0 },
  [Brightness]: { brightness },
});

export function LegacyDimmerPanel({
  states,
  minLevel,
  maxLevel,
  step,
  iconName,
  statusTitle,
  loadingTitle = 'Loading...',
  onSwiperComplete,
}: LegacyDimmerPanelProps) {
  const [held, hold] = useState(states);
  const [seen, setSeen] = useState(states);
  const spinner = useSpinner({});
  const slider = useRef<SwiperHandle>(null);
  if (seen !== states) {
    setSeen(states);
    hold(states);
    spinner.stop();
  }

  const move = (brightness: number) => {
    spinner.start();
    hold(brightnessStates(brightness));
  };
  const finish = (brightness: number) => {
    move(brightness);
    onSwiperComplete(brightnessStates(brightness));
  };
  const pressPower = () => {
    const brightness = held[OnOff]?.on ? 0 : maxLevel;
    // The slider tells of this move, but not that it has ended.
    slider.current?.snapToValue(brightness);
    finish(brightness);
  };

  return (
    <PanelColumn
      header={
        <PressArea accessibilityLabel="On/Off" onPress={pressPower} style={{ borderRadius: 18 }}>
          <LegacyPanelHeader iconName={iconName} loading={spinner.isSpinning} />
        </PressArea>
      }
      title={spinner.isSpinning ? loadingTitle : statusTitle}
    >
      <Swiper
        ref={slider}
        levelTitle={statusTitle}
        initialValue={Number(held[Brightness]?.brightness)}
        minLevel={minLevel}
        maxLevel={maxLevel}
        step={step}
        onValueChange={move}
        onSwiperComplete={finish}
      />
    </PanelColumn>
  );
}
