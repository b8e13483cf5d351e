import { DEVICE_TRAIT } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { createBrightnessStates, initialStates, LegacyDimmerPanel } from './LegacyDimmerPanel';
import { type LegacyCardProps, LegacyFrame } from './LegacyFrame';
import { useControllableValue } from './useControllableValue';

const { OnOff, Brightness } = DEVICE_TRAIT;

interface LegacyDeviceDimmerProps extends LegacyCardProps {
  states?: States;
  minLevel?: number;
  maxLevel?: number;
  step?: number;
  onControl?: (command: DeviceCommand) => void;
  onChange?: (states: States) => void;
}

export function LegacyDeviceDimmer({
  states = initialStates,
  minLevel = 0,
  maxLevel = 100,
  step = 1,
  iconName = 'highlight',
  statusTitle = 'Level',
  onControl,
  onChange,
  ...card
}: LegacyDeviceDimmerProps) {
  const { value, change, isLoading, request } = useControllableValue(states, states, { ...card, onChange });
  const isLit = Number(value[Brightness]?.brightness) !== 0;
  const send = (chosen: States) =>
    request(() => {
      card.onPress?.(chosen);
      const isOn = chosen[OnOff].on;
      onControl?.(
        isOn
          ? { command: Brightness, params: chosen[Brightness] }
          : { command: OnOff, params: { on: false } },
      );
    });
  return (
    <LegacyFrame
      {...card}
      iconName={iconName}
      statusTitle={statusTitle}
      isActive={isLit}
      isLoading={isLoading}
      onEditPress={() => change(createBrightnessStates(isLit ? 0 : maxLevel))}
      panel={
        <LegacyDimmerPanel
          states={value}
          isControl={card.isControl}
          minLevel={minLevel}
          maxLevel={maxLevel}
          step={step}
          iconName={iconName}
          statusTitle={statusTitle}
          loadingTitle={card.loadingTitle}
          onChange={card.isControl ? undefined : change}
          onSwiperComplete={send}
        />
      }
    />
  );
}
