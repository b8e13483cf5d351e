import { LayoutAnimation } from 'react-native';
import { DEVICE_TRAIT } from '@/devices';
import { Turning } from '@/platform/views/Turning';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { common } from '@/ui/theme';
import { chosenIconSize } from '@/ui/theme/chosenIconSize';
import { useChoice } from '../../control/useChoice';
import type { StateEditorProps } from '../../StateEditorProps';
import { PanelColumn } from '../PanelColumn';
import { PanelPower } from '../PanelPower';
import { SpeedColumn } from './SpeedColumn';

const { OnOff, Speed } = DEVICE_TRAIT;
const palette = common();

interface FanControlPanelProps extends StateEditorProps {
  /** Sends commands to the fan and follows it. Otherwise the panel is an editor, which only reports. */
  isControl?: boolean;
  /** The fan hasn't answered yet. */
  loading?: boolean;
  loadingTitle?: string;
  onControl?: (command: DeviceCommand) => void;
}

/** 0 while it isn't known. A fan that is off may still tell the speed that it will start with. */
export const speedOf = (states?: States) =>
  states?.[OnOff]?.on ? Math.trunc(Number(states[Speed]?.speed)) || 0 : 0;

/** A fan's speeds, and its switch. */
export function FanControlPanel({
  isControl = false,
  states: given,
  numberOffSpeed = 4,
  iconName = 'toys',
  statusTitle = deviceStrings.fanSpeed,
  loading = false,
  loadingTitle = deviceStrings.loading,
  onControl,
  onChange,
}: FanControlPanelProps) {
  const [chosen, choose] = useChoice<number>(given, loading);
  const speed = chosen ?? (given && speedOf(given));
  // The picture turns as the fan does, not as it was told.
  const turning = isControl ? speedOf(given) : (speed ?? 0);

  const pick = (picked: number) => {
    if (isControl) onControl?.({ command: Speed, params: { speed: picked } });
    else {
      onChange?.({ [OnOff]: { on: picked !== 0 }, [Speed]: { speed: picked } });
      LayoutAnimation.configureNext(CustomLayoutSpring);
    }
    choose(picked);
  };

  const glyphSize = chosenIconSize().iconDeviceSizeBase;
  return (
    <PanelColumn
      title={loading ? loadingTitle : statusTitle}
      header={
        <PanelPower
          isOn={!!speed}
          onPress={isControl ? () => onControl?.({ command: OnOff, params: { on: !speed } }) : undefined}
        >
          <Turning speed={turning} size={glyphSize}>
            <Icon name={iconName} size={glyphSize} color={palette.BACKGROUND_COLOR_CARD} />
          </Turning>
        </PanelPower>
      }
    >
      <SpeedColumn count={numberOffSpeed} speed={speed} onChoose={pick} />
    </PanelColumn>
  );
}
