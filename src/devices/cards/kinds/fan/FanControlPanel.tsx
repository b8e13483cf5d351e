/*
 * Shows a fan's speeds and its power glyph, for a live fan or as an editor of wanted states. In
 * control mode the speed comes from the given states on each render, and a choice only sends a
 * command. As an editor the panel keeps its own copy, reports a choice through onChange when it
 * differs from the current speed, and gives the power button no action.
 */
import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { DEVICE_TRAIT } from '@/devices';
import { Turning } from '@/platform/views/Turning';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { common } from '@/ui/theme';
import { chosenIconSize } from '@/ui/theme/chosenIconSize';
import type { StateEditorProps } from '../../StateEditorProps';
import { PanelColumn } from '../PanelColumn';
import { PanelPower } from '../PanelPower';
import { SpeedColumn } from './SpeedColumn';

const { OnOff, Speed } = DEVICE_TRAIT;
const palette = common();

interface FanControlPanelProps extends StateEditorProps {
  /** Sends commands to the fan and follows it. Otherwise the panel is an editor, which only reports. */
  isControl?: boolean;
  onControl?: (command: DeviceCommand) => void;
}

const firstStates: States = { [OnOff]: { on: false }, [Speed]: { speed: 1 } };

/** 0 while it isn't known. */
export const speedOf = (states?: States) => Math.trunc(Number(states?.[Speed]?.speed)) || 0;

/** A fan's speeds, and its switch. */
export function FanControlPanel({
  isControl = false,
  states: given,
  numberOffSpeed = 4,
  iconName = 'toys',
  statusTitle = deviceStrings.fanSpeed,
  onControl,
  onChange,
}: FanControlPanelProps) {
  // The given states are read on the first render only, so an editor that stays mounted doesn't
  // follow later ones.
  const [chosen, setChosen] = useState(given ?? firstStates);
  const speed = speedOf(isControl ? given : chosen);

  const choose = (picked: number) => {
    if (isControl) {
      // Nothing is stored here: the shown speed moves when new states arrive. The current speed
      // can be sent again.
      onControl?.({ command: Speed, params: { speed: picked } });
    } else if (picked !== speed) {
      // Picking 3 reports on as true with speed 3; picking 0 reports on as false with speed 0.
      const states = { [OnOff]: { on: picked !== 0 }, [Speed]: { speed: picked } };
      onChange?.(states);
      // Animates the next layout change, so it has to come before the state is set.
      LayoutAnimation.configureNext(CustomLayoutSpring);
      setChosen(states);
    }
  };

  const glyphSize = chosenIconSize().iconDeviceSizeBase;
  return (
    <PanelColumn
      title={statusTitle}
      header={
        <PanelPower
          isOn={speed !== 0}
          onPress={isControl ? () => onControl?.({ command: OnOff, params: { on: speed === 0 } }) : undefined}
        >
          <Turning speed={speed} size={glyphSize}>
            <Icon name={iconName} size={glyphSize} color={palette.BACKGROUND_COLOR_CARD} />
          </Turning>
        </PanelPower>
      }
    >
      <SpeedColumn count={numberOffSpeed} speed={speed} onChoose={choose} />
    </PanelColumn>
  );
}
