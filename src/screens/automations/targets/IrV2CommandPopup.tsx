import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getDeviceName, IRV2_ALL_TYPE, irv2GetIconAndNameAir } from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import type { Execution } from '@/store/types';
import { commonStrings, deviceStrings, ruleStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { type AirKey, irV2Title, keysOf, pressAirKey } from './irV2Actions';

interface IrV2CommandPopupProps {
  device: OutputAction;
  execution?: Execution | '';
  /** Gets the last pressed key when the user closes the popup with its button. */
  onDoneSelect: (execution?: Execution | '') => void;
}

const airButtons: [AirKey, icon: string, title: () => string][] = [
  ['power', 'on_off', () => deviceStrings.irPower],
  ['colder', 'temp_down', () => `${ruleStrings.temp} −`],
  ['warmer', 'temp_up', () => `${ruleStrings.temp} +`],
  ['mode', 'mode', () => deviceStrings.modeAirIR],
  ['fan', 'fan', () => deviceStrings.fanAirIr],
  ['swing', 'swing', () => deviceStrings.swingAirIr],
];

/** The keys of a remote. A press sends nothing: it says what a scene, rule or schedule will send. */
export function IrV2CommandPopup({ device, execution: first, onDoneSelect }: IrV2CommandPopupProps) {
  const [execution, setExecution] = useState(first);
  const isAir = device.irtype === IRV2_ALL_TYPE.IR_AC;
  return (
    <View style={styles.popup}>
      <View style={styles.header}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {getDeviceName(device)}
        </Text>
        <ButtonIcon
          iconName="clear"
          size={24}
          accessibilityLabel={uiStrings.close}
          onPress={() => onDoneSelect(execution)}
        />
      </View>
      <Text role="status" style={styles.status}>
        {`${commonStrings.status}: ${irV2Title(device, execution)}`}
      </Text>
      <ScrollView contentContainerStyle={styles.keys}>
        {isAir
          ? airButtons.map(([key, icon, title]) => (
              <Key
                key={key}
                icon={irv2GetIconAndNameAir(icon).icon}
                title={title()}
                onPress={() => setExecution((last) => pressAirKey(key, device, last))}
              />
            ))
          : keysOf(device).map(({ id, icon, title, execution: pressed }) => (
              <Key key={id} icon={icon} title={title} onPress={() => setExecution(pressed)} />
            ))}
      </ScrollView>
    </View>
  );
}

const Key = ({ icon, title, onPress }: { icon: string; title: string; onPress: () => void }) => (
  <View style={styles.key}>
    <ButtonIcon
      iconName={icon}
      size={32}
      accessibilityLabel={title}
      backgroundColor="rgba(255, 255, 255, 0.1)"
      onPress={onPress}
    />
    <Text aria-hidden numberOfLines={1} style={styles.keyTitle}>
      {title}
    </Text>
  </View>
);

const palette = common();
const styles = StyleSheet.create({
  popup: { maxHeight: windowSize.height - 160, padding: 16, gap: 12 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  status: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
  keys: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  key: { width: '33.3%', alignItems: 'center', gap: 4 },
  keyTitle: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_SMALL },
});
