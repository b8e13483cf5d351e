import { useState } from 'react';
import { View } from 'react-native';
import { DEVICE_TRAIT, type DeviceLike, getCurtainEnds, getCurtainRange } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { PanelColumn } from '../PanelColumn';
import { type PanelButtonsLook, panelButtons } from '../panelButtons';

const { OpenClose, StartStop, Level } = DEVICE_TRAIT;
const palette = common();

interface CurtainControlPanelProps extends Omit<PanelButtonsLook, 'width'> {
  /** Sends commands to the curtain and follows it. Otherwise the panel only reports them. */
  isControl?: boolean;
  device?: DeviceLike;
  states?: States;
  iconName?: string;
  statusTitle?: string;
  /** The curtain hasn't moved yet. */
  loading?: boolean;
  loadingTitle?: string;
  /** The glyph, and the line under it. */
  showHeader?: boolean;
  onControl?: (command: DeviceCommand) => void;
  onChange?: (command: DeviceCommand) => void;
}

/** Closes, stops and opens a curtain. */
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
  // What the curtain was last told, until it reports.
  const [told, setTold] = useState<{ title: string; before?: States }>();
  const isTold = !!told && told.before === states;

  const { min, max } = getCurtainRange(device);
  // One that was told to move may have left the end where it was.
  const isAt = (end?: number) => !isTold && !loading && Number(states?.[Level]?.level) === Number(end);
  const { closed, open } = getCurtainEnds(device);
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
