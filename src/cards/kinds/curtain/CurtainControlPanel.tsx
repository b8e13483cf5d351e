import { useState } from 'react';
import { View } from 'react-native';
import { DEVICE_TRAIT, type DeviceLike, getCurtainIconPair, getCurtainRange } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { PanelColumn } from '../PanelColumn';
import { getPanelButtonStyles, type PanelButtonsStyle } from '../panelButtons';

const { OpenClose, StartStop, Level } = DEVICE_TRAIT;
const palette = common();

interface CurtainControlPanelProps extends Omit<PanelButtonsStyle, 'width'> {
  /** Whether the panel controls the curtain and shows its state. Otherwise it only calls `onChange`. */
  isControl?: boolean;
  device?: DeviceLike;
  states?: States;
  iconName?: string;
  statusTitle?: string;
  /** Whether the curtain still has to move after the last command. */
  loading?: boolean;
  loadingTitle?: string;
  /** Whether to show the icon and the status text below it. */
  showHeader?: boolean;
  onControl?: (command: DeviceCommand) => void;
  onChange?: (command: DeviceCommand) => void;
}

/** Panel with buttons that close, stop and open a curtain. */
export function CurtainControlPanel({
  isControl = false,
  device,
  states,
  iconName = 'view-column',
  statusTitle = deviceStrings.levelTitle,
  loading = false,
  loadingTitle = deviceStrings.loading,
  showHeader,
  onControl,
  onChange,
  ...buttonsStyle
}: CurtainControlPanelProps) {
  // Status text for the last command, and the states before it. The text is shown until the curtain reports.
  const [lastCommand, setLastCommand] = useState<{ title: string; before?: States }>();
  const isCommandPending = !!lastCommand && lastCommand.before === states;

  const { min, max } = getCurtainRange(device);
  // Whether the curtain is at the given end position. False after a command, because the curtain may already have left
  // the position that it reported last.
  const isAt = (end?: number) =>
    !isCommandPending && !loading && Number(states?.[Level]?.level) === Number(end);
  const { closed, open } = getCurtainIconPair(device);
  const { closing, opening, stopping } = deviceStrings;

  const send = (command: string, params: DeviceCommand['params'], title: string, end?: number) => {
    if (!isControl) onChange?.({ command, params });
    else if (!isAt(end)) {
      setLastCommand({ title, before: states });
      onControl?.({ command, params });
    }
  };
  const { color, column, button } = getPanelButtonStyles(buttonsStyle);

  return (
    <PanelColumn
      showHeader={showHeader}
      color={color}
      title={loading ? (isCommandPending ? lastCommand.title : loadingTitle) : statusTitle}
      header={<Icon name={iconName} size={72} color={color} />}
    >
      <View style={column}>
        <PressArea
          accessibilityLabel={deviceStrings.close}
          onPress={() => send(OpenClose, { open: false }, closing, max)}
          style={button()}
        >
          <Icon name={closed} size={32} color="white" />
        </PressArea>
        <PressArea
          accessibilityLabel={deviceStrings.stopTitle}
          onPress={() => send(StartStop, { start: false }, stopping)}
          style={button(true)}
        >
          <Icon name="pause" size={48} color={palette.STATUS_OFFLINE_COLOR} />
        </PressArea>
        <PressArea
          accessibilityLabel={deviceStrings.open}
          onPress={() => send(OpenClose, { open: true }, opening, min)}
          style={button()}
        >
          <Icon name={open} size={32} color="white" />
        </PressArea>
      </View>
    </PanelColumn>
  );
}
