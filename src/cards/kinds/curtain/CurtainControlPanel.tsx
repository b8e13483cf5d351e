import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DEVICE_TRAIT, type DeviceLike, getCurtainEnds, getCurtainRange } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { PANEL_HEIGHT, PANEL_WIDTH, PanelColumn } from '../PanelColumn';

const { OpenClose, StartStop, Level } = DEVICE_TRAIT;
const palette = common();

interface CurtainControlPanelProps {
  device?: DeviceLike;
  states?: States;
  iconName?: string;
  statusTitle?: string;
  /** The curtain hasn't moved yet. */
  loading?: boolean;
  loadingTitle?: string;
  onControl?: (command: DeviceCommand) => void;
}

/** Closes, stops and opens a curtain. */
export function CurtainControlPanel({
  device,
  states,
  iconName,
  statusTitle,
  loading = false,
  loadingTitle = deviceStrings.loading,
  onControl,
}: CurtainControlPanelProps) {
  // What the curtain was last told, until it reports.
  const [told, setTold] = useState<{ title: string; before?: States }>();
  const isTold = !!told && told.before === states;

  const { min, max } = getCurtainRange(device);
  // One that was told to move may have left the end where it was.
  const isAt = (end?: number) => !isTold && !loading && Number(states?.[Level]?.level) === Number(end);
  const { closed, open } = getCurtainEnds(device);
  const { closing, opening, stopping } = deviceStrings;

  const send = (command: string, params: DeviceCommand['params'], what: string) => {
    setTold({ title: what, before: states });
    onControl?.({ command, params });
  };

  return (
    <PanelColumn
      title={loading ? (isTold ? told.title : loadingTitle) : statusTitle}
      header={<Icon name={iconName} size={72} color={palette.BACKGROUND_COLOR_CARD} />}
    >
      <View style={styles.buttons}>
        <PressArea
          accessibilityLabel={deviceStrings.close}
          onPress={() => isAt(max) || send(OpenClose, { open: false }, closing)}
          style={styles.button}
        >
          <Icon name={closed} size={32} color="white" />
        </PressArea>
        <PressArea
          accessibilityLabel={deviceStrings.stopTitle}
          onPress={() => send(StartStop, { start: false }, stopping)}
          style={[styles.button, styles.stop]}
        >
          <Icon name="pause" size={48} color={palette.STATUS_OFFLINE_COLOR} />
        </PressArea>
        <PressArea
          accessibilityLabel={deviceStrings.open}
          onPress={() => isAt(min) || send(OpenClose, { open: true }, opening)}
          style={styles.button}
        >
          <Icon name={open} size={32} color="white" />
        </PressArea>
      </View>
    </PanelColumn>
  );
}

const styles = StyleSheet.create({
  buttons: {
    width: PANEL_WIDTH,
    height: PANEL_HEIGHT,
    borderRadius: 38,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  stop: { backgroundColor: palette.BACKGROUND_COLOR_CARD },
});
