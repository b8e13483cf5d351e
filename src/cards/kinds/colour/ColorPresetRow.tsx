import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getColorName } from '@/devices';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';

export const PRESET_COLORS = ['#ff0000', '#ffff00', '#00ff00', '#0000ff', '#00ffff'];

interface ColorPresetButtonProps {
  color: string;
  onPress: () => void;
}

export const ColorPresetButton = ({ color, onPress }: ColorPresetButtonProps) => (
  <PressArea accessibilityLabel={getColorName(color)} onPress={onPress} style={styles.ring}>
    <View style={[styles.preset, { backgroundColor: color }]} />
  </PressArea>
);

interface ColorPresetRowProps {
  isOn: boolean;
  onSwitch: () => void;
  /** The preset buttons. */
  children: ReactNode;
}

/** Row of preset colours with the light's switch at its end. */
export const ColorPresetRow = ({ isOn, onSwitch, children }: ColorPresetRowProps) => (
  <View style={styles.row}>
    {children}
    <PressArea
      role="switch"
      aria-checked={isOn}
      accessibilityLabel={deviceStrings.onOff}
      onPress={onSwitch}
      style={[styles.ring, isOn ? styles.on : styles.off]}
    >
      <Icon name="icon-ir-fan-power" size={24} color={isOn ? 'white' : 'black'} />
    </PressArea>
  </View>
);

const BUTTON_SIZE = 45;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginBottom: 25,
    pointerEvents: 'box-none',
  },
  ring: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'black',
  },
  preset: { width: 39, height: 39, borderRadius: 19.5 },
  on: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  // Light enough for the black icon to be visible on a dark screen.
  off: { backgroundColor: 'rgba(255, 255, 255, 0.45)' },
});
