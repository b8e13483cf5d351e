import { useEffect, useRef } from 'react';
import { ActivityIndicator, type ColorValue } from 'react-native';
import { DEVICE_TRAIT } from '@/devices';
import { isSwitchedOff } from '@/devices/deviceLike';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { Swiper, type SwiperHandle } from '@/ui/sliders/Swiper';
import { common } from '@/ui/theme';
import { chosenIconSize } from '@/ui/theme/chosenIconSize';
import { useChoice } from '../../control/useChoice';
import type { StateEditorProps } from '../../StateEditorProps';
import { PanelColumn } from '../PanelColumn';
import { PanelPower } from '../PanelPower';

const { OnOff, Brightness } = DEVICE_TRAIT;
const palette = common();

interface DimmerControlPanelProps extends StateEditorProps {
  /** Sends commands to the lamp and follows it. Otherwise the panel is an editor, which only reports. */
  isControl?: boolean;
  /** The lamp hasn't answered yet. */
  loading?: boolean;
  loadingTitle?: string;
  step?: number;
  /** Reports a level when the finger lifts, not while it moves. */
  onlyEventWhenStop?: boolean;
  /** The glyph with the switch, and the line under it. */
  showHeader?: boolean;
  /** The colour of the glyph and of the line under it. */
  backgroundActive?: ColorValue;
  colorIndicator?: ColorValue;
  onControl?: (command: DeviceCommand) => void;
  /** Gets all states at the end of each move. */
  onSwiperComplete?: (states: States) => void;
}

const firstStates: States = { [OnOff]: { on: false }, [Brightness]: { brightness: 50 } };
const brightnessOf = (states: States) => Math.max(Number(states[Brightness]?.brightness ?? 0), 0);
/** In rules and scenes, where a level may stand alone, and 0 is off. */
const isLit = (states: States) =>
  states[Brightness] ? !isSwitchedOff(states) && brightnessOf(states) > 0 : !!states[OnOff]?.on;
const statesAt = (brightness: number): States => ({
  [OnOff]: { on: brightness !== 0 },
  [Brightness]: { brightness },
});

/** A lamp's brightness and its switch. */
export function DimmerControlPanel({
  isControl = false,
  states: given,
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
  const [chosen, choose] = useChoice<States>(given, loading);
  const states = chosen ?? given ?? firstStates;
  const brightness = brightnessOf(states);
  const isOn = isControl ? !!states[OnOff]?.on : isLit(states);

  const slider = useRef<SwiperHandle>(null);
  const sliderAt = useRef(brightness);
  // A slider that is moved from here isn't the user's choice.
  const isMoving = useRef(false);
  useEffect(() => {
    if (sliderAt.current === brightness) return;
    sliderAt.current = brightness;
    isMoving.current = true;
    slider.current?.snapToValue(brightness);
    isMoving.current = false;
  }, [brightness]);

  const change = (level: number, isFinal?: boolean) => {
    choose(statesAt(level), isFinal);
    onChange?.(statesAt(level));
  };
  const pressPower = () => {
    if (isControl) onControl?.({ command: OnOff, params: { on: !isOn } });
    else change(isOn ? 0 : maxLevel);
  };

  return (
    <PanelColumn
      showHeader={showHeader}
      color={backgroundActive}
      title={loading ? loadingTitle : statusTitle}
      header={
        <PanelPower isOn={isOn} onPress={() => loading || pressPower()}>
          {loading ? (
            <ActivityIndicator size="small" color={colorIndicator} />
          ) : (
            <Icon name={iconName} size={chosenIconSize().iconDeviceSizeBase} color={backgroundActive} />
          )}
        </PanelPower>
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
          if (isMoving.current) return;
          sliderAt.current = level;
          change(level, false);
        }}
        onSwiperComplete={(level) => {
          choose(statesAt(level));
          onSwiperComplete?.(statesAt(level));
          onControl?.({ command: Brightness, params: { brightness: level } });
        }}
        onPan={onPan}
      />
    </PanelColumn>
  );
}
