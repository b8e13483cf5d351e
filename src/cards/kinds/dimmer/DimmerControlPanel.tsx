import { useEffect, useRef } from 'react';
import { ActivityIndicator, type ColorValue } from 'react-native';
import { DEVICE_TRAIT } from '@/devices';
import { isSwitchedOff } from '@/devices/deviceLike';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { Swiper, type SwiperHandle } from '@/ui/sliders/Swiper';
import { common } from '@/ui/theme';
import { getSelectedIconSizes } from '@/ui/theme/selectedIconSizes';
import { usePendingChoice } from '../../control/usePendingChoice';
import type { StateEditorProps } from '../../StateEditorProps';
import { PanelColumn } from '../PanelColumn';
import { PanelPowerButton } from '../PanelPowerButton';

const { OnOff, Brightness } = DEVICE_TRAIT;
const palette = common();

interface DimmerControlPanelProps extends StateEditorProps {
  /** Whether the panel controls the lamp and shows its state. Otherwise it is an editor and calls `onChange`. */
  isControl?: boolean;
  /** Whether the lamp still has to report on the last command. */
  loading?: boolean;
  loadingTitle?: string;
  step?: number;
  /** Whether to call `onChange` only when the finger lifts, not while it moves. */
  onlyEventWhenStop?: boolean;
  /** Whether to show the power button and the status text above the slider. */
  showHeader?: boolean;
  /** Despite the name, the colour of the icon and the status text. */
  backgroundActive?: ColorValue;
  colorIndicator?: ColorValue;
  onControl?: (command: DeviceCommand) => void;
  /** Called with all states when the slider is released. */
  onSwiperComplete?: (states: States) => void;
}

const initialStates: States = { [OnOff]: { on: false }, [Brightness]: { brightness: 50 } };
const getBrightness = (states: States) => Math.max(Number(states[Brightness]?.brightness ?? 0), 0);
/** Whether the lamp is on in the states of a rule or a scene. These may contain only a brightness; 0 means off. */
const isLit = (states: States) =>
  states[Brightness] ? !isSwitchedOff(states) && getBrightness(states) > 0 : !!states[OnOff]?.on;
const createStates = (brightness: number): States => ({
  [OnOff]: { on: brightness !== 0 },
  [Brightness]: { brightness },
});

/** Panel with a lamp's brightness slider and its switch. */
export function DimmerControlPanel({
  isControl = false,
  states: statesProp,
  minLevel = 0,
  maxLevel = 100,
  iconName = 'highlight',
  statusTitle = deviceStrings.levelTitle,
  levelTitle = deviceStrings.levelTitle,
  loading = false,
  loadingTitle = deviceStrings.loading,
  step,
  onlyEventWhenStop,
  showHeader,
  backgroundActive = palette.BACKGROUND_COLOR_CARD,
  colorIndicator = '#fff',
  onControl,
  onChange,
  onSwiperComplete,
  onPan,
}: DimmerControlPanelProps) {
  const [chosen, setChosen] = usePendingChoice<States>(statesProp, loading);
  const states = chosen ?? statesProp ?? initialStates;
  const brightness = getBrightness(states);
  const isOn = isControl ? !!states[OnOff]?.on : isLit(states);

  const slider = useRef<SwiperHandle>(null);
  const sliderValue = useRef(brightness);
  // True while the effect below moves the slider, so that `onValueChange` ignores the move.
  const isSnapping = useRef(false);
  useEffect(() => {
    if (sliderValue.current === brightness) return;
    sliderValue.current = brightness;
    isSnapping.current = true;
    slider.current?.snapToValue(brightness);
    isSnapping.current = false;
  }, [brightness]);

  const change = (level: number, isFinal?: boolean) => {
    setChosen(createStates(level), isFinal);
    onChange?.(createStates(level));
  };
  const togglePower = () => {
    if (isControl) onControl?.({ command: OnOff, params: { on: !isOn } });
    else change(isOn ? 0 : maxLevel);
  };

  return (
    <PanelColumn
      showHeader={showHeader}
      color={backgroundActive}
      title={loading ? loadingTitle : statusTitle}
      header={
        <PanelPowerButton isOn={isOn} onPress={() => loading || togglePower()}>
          {loading ? (
            <ActivityIndicator size="small" color={colorIndicator} />
          ) : (
            <Icon name={iconName} size={getSelectedIconSizes().iconDeviceSizeBase} color={backgroundActive} />
          )}
        </PanelPowerButton>
      }
    >
      <Swiper
        ref={slider}
        initialValue={brightness}
        minLevel={minLevel}
        maxLevel={maxLevel}
        step={step}
        onlyEventWhenStop={onlyEventWhenStop}
        levelTitle={levelTitle}
        onValueChange={(level) => {
          if (isSnapping.current) return;
          sliderValue.current = level;
          change(level, false);
        }}
        onSwiperComplete={(level) => {
          setChosen(createStates(level));
          onSwiperComplete?.(createStates(level));
          onControl?.({ command: Brightness, params: { brightness: level } });
        }}
        onPan={onPan}
      />
    </PanelColumn>
  );
}
