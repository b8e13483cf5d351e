/*
 * Switch card in which a tap asks for the opposite of the state shown. With `isControl`, the
 * command goes to `onControl` and the tile waits for new `states`; as an editor, the card reports
 * through `onChange` and stores the new state itself.
 */
import { DEVICE_TRAIT } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { type LegacyCardProps, LegacyFrame } from './LegacyFrame';
import { useControllableValue } from './useControllableValue';

const { OnOff } = DEVICE_TRAIT;

interface LegacyDeviceOnOffProps extends LegacyCardProps {
  states?: States;
  onControl?: (command: DeviceCommand) => void;
  onChange?: (command: DeviceCommand) => void;
}

/**
 * Must stay one shared object: `useControllableValue` compares by identity, so a new default in
 * each render would look like a new value.
 */
const off: States = { [OnOff]: { on: false } };

export function LegacyDeviceOnOff({
  states = off,
  statusTitle = 'on',
  onControl,
  onChange,
  ...card
}: LegacyDeviceOnOffProps) {
  const { value, setValue, isLoading, request } = useControllableValue(states, off, card);
  const isOn = !!value[OnOff]?.on;
  const command = { command: OnOff, params: { on: !isOn } };
  return (
    <LegacyFrame
      {...card}
      statusTitle={statusTitle}
      isActive={isOn}
      isLoading={isLoading}
      onControlPress={() => request(() => onControl?.(command))}
      onEditPress={() => {
        onChange?.(command);
        setValue({ [OnOff]: command.params });
      }}
    />
  );
}
