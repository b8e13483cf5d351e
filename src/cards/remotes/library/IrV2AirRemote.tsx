/*
 * Draws an air conditioner remote whose state lives in useAirSetting. Each key passes its id to
 * press, and the setting that the hook returns feeds the status display at the top. The keys
 * themselves look the same in every state; only the display tells whether the unit is on.
 */
import { StyleSheet, Text, View } from 'react-native';
import { type AirKey, getFanName, getModeName, getSwingName, irv2GetIconAndNameAir } from '@/devices';
import { deviceStrings } from '@/strings';
import { screenSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { AirStatus } from '../AirStatus';
import { getFittingScale, KeyBlock } from '../KeyBlock';
import { IrV2Button } from './IrV2Button';
import type { IrV2PadProps } from './padProps';
import { useAirSetting } from './useAirSetting';

const width = Math.min(400, screenSize.width - 40);

/** Remote of an air conditioner. It keeps the current setting, because each key sends the complete setting. */
export function IrV2AirRemote(props: IrV2PadProps) {
  const { setting, press } = useAirSetting(props);
  const { temp, mode, fan, swing, power } = setting;
  // Only 0 means off, so a missing power value counts as on. While off, the display gets no
  // setting at all, although the hook may still hold one.
  const isOn = power !== 0;
  // The id selects both the icon and the action. The two temperature keys pass 'transparent' so
  // that the strip behind them shows through and they look like one control.
  const key = (id: AirKey, name: string, color?: string) => (
    <IrV2Button
      iconName={irv2GetIconAndNameAir(id).icon}
      accessibilityLabel={name}
      backgroundColor={color}
      onPress={() => press(id)}
    />
  );
  return (
    <KeyBlock width={width} scale={getFittingScale(props.size, { width: 420, height: 560 })}>
      <AirStatus
        isOn={isOn}
        setting={
          isOn
            ? { temp, mode: getModeName(mode), fan: getFanName(fan), swing: getSwingName(swing) }
            : undefined
        }
      />
      <View style={styles.row}>
        <View style={styles.column}>
          {key('on_off', deviceStrings.irPower)}
          {key('mode', deviceStrings.modeAirIR)}
        </View>
        <View style={styles.strip}>
          {key('temp_up', `${deviceStrings.temp} +`, 'transparent')}
          <Text style={styles.label}>{deviceStrings.temp}</Text>
          {key('temp_down', `${deviceStrings.temp} −`, 'transparent')}
        </View>
      </View>
      <View style={styles.row}>
        {key('fan', deviceStrings.fanAirIr)}
        {key('swing', deviceStrings.swingAirIr)}
      </View>
    </KeyBlock>
  );
}

/**
 * The strip has no height of its own. A row stretches its children, so the strip becomes as tall
 * as the column of two keys beside it, and space-between pushes its keys to the ends with the
 * label in the middle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', marginBottom: 22 },
  column: { gap: 22 },
  strip: {
    justifyContent: 'space-between',
    alignItems: 'center',
    borderRadius: 43,
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  label: { fontSize: common().FONT_SIZE_CONTENT, color: common().IR_COLOR_ACTIVE },
});
