import { LayoutAnimation } from 'react-native';
import { DEVICE_TRAIT } from '@/devices';
import { isSwitchedOff, toNumber } from '@/devices/deviceLike';
import { RotatingView } from '@/platform/views/RotatingView';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { common } from '@/ui/theme';
import { getSelectedIconSizes } from '@/ui/theme/selectedIconSizes';
import { usePendingChoice } from '../../control/usePendingChoice';
import type { StateEditorProps } from '../../StateEditorProps';
import { PanelColumn } from '../PanelColumn';
import { PanelPowerButton } from '../PanelPowerButton';
import type { PanelButtonsStyle } from '../panelButtons';
import { SpeedColumn } from './SpeedColumn';

const { OnOff, Speed } = DEVICE_TRAIT;
const palette = common();

interface FanControlPanelProps extends StateEditorProps, Omit<PanelButtonsStyle, 'width'> {
  /** Whether the panel controls the fan and shows its state. Otherwise it is an editor and calls `onChange`. */
  isControl?: boolean;
  /** Whether the fan still has to report on the last command. */
  loading?: boolean;
  loadingTitle?: string;
  /** Whether to show the power button and the status text above the speeds. */
  showHeader?: boolean;
  /** Duration of one turn of the icon at speed 1, in milliseconds. Speed 2 turns it twice as fast. */
  routeDuration?: number;
  onControl?: (command: DeviceCommand) => void;
}

/**
 * Returns the fan's speed, or undefined if it isn't known. Returns 0 for a fan that is off, even if it reports the
 * speed that it will start with.
 */
export function getFanSpeed(states?: States): number | undefined {
  if (isSwitchedOff(states)) return 0;
  const speed = Math.trunc(toNumber(states?.[Speed]?.speed));
  return Number.isNaN(speed) ? undefined : speed;
}

/** Panel with a fan's speeds and its switch. */
export function FanControlPanel({
  isControl = false,
  states: statesProp,
  numberOffSpeed = 4,
  iconName = 'toys',
  statusTitle = deviceStrings.fanSpeed,
  loading = false,
  loadingTitle = deviceStrings.loading,
  showHeader,
  height,
  borderRadius,
  backgroundActive = palette.BACKGROUND_COLOR_CARD,
  backgroundInactive,
  routeDuration,
  onControl,
  onChange,
}: FanControlPanelProps) {
  const [chosen, setChosen] = usePendingChoice<States>(statesProp, loading);
  const states = chosen ?? statesProp;
  const speed = getFanSpeed(states);
  // A fan stands still at speed 0, even if it reports that it is on. The power button then starts it.
  const isOn = !!states?.[OnOff]?.on && speed !== 0;

  const chooseSpeed = (picked: number) => {
    const next = { [OnOff]: { on: picked !== 0 }, [Speed]: { speed: picked } };
    if (isControl) onControl?.({ command: Speed, params: { speed: picked } });
    else {
      onChange?.(next);
      LayoutAnimation.configureNext(CustomLayoutSpring);
    }
    setChosen(next);
  };
  const togglePower = () => {
    const onOff = { on: !isOn };
    onControl?.({ command: OnOff, params: onOff });
    setChosen({ [OnOff]: onOff });
  };

  const iconSize = getSelectedIconSizes().iconDeviceSizeBase;
  return (
    <PanelColumn
      showHeader={showHeader}
      color={backgroundActive}
      title={loading ? loadingTitle : statusTitle}
      header={
        <PanelPowerButton isOn={isOn} onPress={isControl ? togglePower : undefined}>
          {/* The icon turns at the reported speed, not at the one just chosen. */}
          <RotatingView
            speed={getFanSpeed(isControl ? statesProp : states) ?? 0}
            periodMs={routeDuration}
            size={iconSize}
          >
            <Icon name={iconName} size={iconSize} color={backgroundActive} />
          </RotatingView>
        </PanelPowerButton>
      }
    >
      <SpeedColumn
        {...{ height, borderRadius, backgroundActive, backgroundInactive }}
        count={numberOffSpeed}
        speed={speed}
        onChoose={chooseSpeed}
      />
    </PanelColumn>
  );
}
