import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { PANEL_HEIGHT, PANEL_WIDTH, PanelColumn } from '../kinds/PanelColumn';
import type { LegacyCardValue } from './LegacyCardValue';
import { LegacyPanelHeader } from './LegacyPanelHeader';

const palette = common();

const buttons = [
  { name: 'Open', iconName: 'code', state: 'on' },
  { name: 'Stop', iconName: 'pause', state: 'stop' },
  { name: 'Shut', iconName: 'first-page', state: 'off' },
];

interface LegacyCurtainPanelProps {
  statusTitle: string;
  onControl?: (value: LegacyCardValue) => void;
}

export const LegacyCurtainPanel = ({ statusTitle, onControl }: LegacyCurtainPanelProps) => (
  <PanelColumn header={<LegacyPanelHeader iconName="view-column" />} title={statusTitle}>
    <View style={styles.buttons}>
      {buttons.map(({ name, iconName, state }) => (
        <PressArea
          key={state}
          accessibilityLabel={name}
          onPress={() => onControl?.({ level: '-1', state })}
          style={[styles.button, state === 'stop' && styles.stop]}
        >
          <Icon name={iconName} size={48} color={state === 'stop' ? palette.STATUS_OFFLINE_COLOR : 'white'} />
        </PressArea>
      ))}
    </View>
  </PanelColumn>
);

const styles = StyleSheet.create({
  buttons: { width: PANEL_WIDTH, height: PANEL_HEIGHT, gap: 1, borderRadius: 38, overflow: 'hidden' },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  stop: { backgroundColor: palette.BACKGROUND_COLOR_CARD },
});
