import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { deviceStrings } from '@/strings';
import { PressArea } from '@/ui/press/PressArea';

interface PanelPowerButtonProps {
  isOn: boolean;
  /** Switches the device. Without it, the icon isn't a button. */
  onPress?: () => void;
  children: ReactNode;
}

/** Icon at the top of a panel, which is also the device's switch. */
export const PanelPowerButton = ({ isOn, onPress, children }: PanelPowerButtonProps) =>
  onPress ? (
    <PressArea
      role="switch"
      aria-checked={isOn}
      accessibilityLabel={deviceStrings.onOff}
      hitSlop={8}
      onPress={onPress}
      style={styles.power}
    >
      {children}
    </PressArea>
  ) : (
    <View style={styles.power}>{children}</View>
  );

const styles = StyleSheet.create({
  power: {
    width: 44,
    height: 44,
    borderRadius: 22,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
