import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { DEVICE_TRAIT } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { Swiper, type SwiperHandle } from '@/ui/sliders/Swiper';
import { common } from '@/ui/theme';
import { chosenIconSize } from '@/ui/theme/chosenIconSize';
import { useSpinner } from '../../control/useSpinner';
import type { StateEditorProps } from '../../StateEditorProps';
import { PANEL_HEIGHT, PANEL_WIDTH, PanelColumn } from '../PanelColumn';
import { PanelPower } from '../PanelPower';

const { OnOff, Brightness } = DEVICE_TRAIT;
const palette = common();

interface DimmerControlPanelProps extends StateEditorProps {
  /** Sends commands to the lamp and follows it. Otherwise the panel is an editor, which only reports. */
  isControl?: boolean;
  loading?: boolean;
  loadingTitle?: string;
  timeoutLoading?: number;
  onControl?: (command: DeviceCommand) => void;
}

const firstStates: States = { [OnOff]: { on: false }, [Brightness]: { brightness: 50 } };
const brightnessOf = (states: States) => Math.max(Number(states[Brightness]?.brightness ?? 0), 0);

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
  timeoutLoading,
  onControl,
  onChange,
  onPan,
}: DimmerControlPanelProps) {
  const [states, setStates] = useState(given ?? firstStates);
  const slider = useRef<SwiperHandle>(null);
  const spinner = useSpinner({ states: given, timeoutLoading });
  const isWaiting = isControl && (loading || spinner.isSpinning);

  // A slider that is moved from here isn't the user's choice.
  const isMoving = useRef(false);
  const moveSlider = (brightness: number) => {
    isMoving.current = true;
    slider.current?.snapToValue(brightness);
    isMoving.current = false;
  };
  const seen = useRef(given);
  useEffect(() => {
    if (!isControl || !given || seen.current === given) return;
    seen.current = given;
    moveSlider(brightnessOf(given));
    setStates(given);
  });

  const choose = (brightness: number) => {
    const chosen = { [OnOff]: { on: brightness !== 0 }, [Brightness]: { brightness } };
    setStates(chosen);
    onChange?.(chosen);
  };
  const send = (command: string, params: DeviceCommand['params']) => {
    if (!isControl) return;
    spinner.start();
    onControl?.({ command, params });
  };
  const isOn = !!states[OnOff]?.on;
  const pressPower = () => {
    if (isControl) {
      send(OnOff, { on: !isOn });
      return;
    }
    const brightness = brightnessOf(states) > 0 ? 0 : maxLevel;
    moveSlider(brightness);
    choose(brightness);
  };

  return (
    <PanelColumn
      title={isWaiting ? loadingTitle : statusTitle}
      header={
        isWaiting ? (
          <PanelPower isOn={isOn}>
            <ActivityIndicator size="small" color="#fff" />
          </PanelPower>
        ) : (
          <PanelPower isOn={isOn} onPress={pressPower}>
            <Icon
              name={iconName}
              size={chosenIconSize().iconDeviceSizeBase}
              color={palette.BACKGROUND_COLOR_CARD}
            />
          </PanelPower>
        )
      }
    >
      <Swiper
        ref={slider}
        width={PANEL_WIDTH}
        height={PANEL_HEIGHT}
        initialValue={brightnessOf(states)}
        minLevel={minLevel}
        maxLevel={maxLevel}
        levelTitle={levelTitle}
        onValueChange={(brightness) => !isMoving.current && choose(brightness)}
        onSwiperComplete={(brightness) => send(Brightness, { brightness })}
        onPan={onPan}
      />
    </PanelColumn>
  );
}
