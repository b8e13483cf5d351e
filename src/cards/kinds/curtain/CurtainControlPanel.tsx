import { useState } from 'react';
import { View } from 'react-native';
import { DEVICE_TRAIT, type DeviceLike, getCurtainIconPair, getCurtainRange } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { PanelColumn } from '../PanelColumn';
import { type PanelButtonsStyle, panelButtons } from '../panelButtons';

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
  /** Whether to show the icon and the line below it. */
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
  ...look
}: CurtainControlPanelProps) {
  // The last command, until the curtain reports.
  const [told, setTold] = useState<{ title: string; before?: States }>();
  const isTold = !!told && told.before === states;

  const { min, max } = getCurtainRange(device);
  // Whether the curtain rests at this end. After a command it may already have left it, whatever its last report says.
  const isAt = (end?: number) => !isTold && !loading && Number(states?.[Level]?.level) === Number(end);
  const { closed, open } = getCurtainIconPair(device);
  const { closing, opening, stopping } = deviceStrings;

  const send = (command: string, params: DeviceCommand['params'], what: string, end?: number) => {
    if (!isControl) onChange?.({ command, params });
    else if (!isAt(end)) {
      setTold({ title: what, before: states });
      onControl?.({ command, params });
    }
  };
  const { color, column, button } = panelButtons(look);

  return (
    <PanelColumn
      showHeader={showHeader}
      color={color}
      title={loading ? (isTold ? told.title : loadingTitle) : statusTitle}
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
