import type { ReactNode } from 'react';
import { ActivityIndicator, type ColorValue, StyleSheet } from 'react-native';
import { RotatingView } from '@/platform/views/RotatingView';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { PanelColumn } from '../kinds/PanelColumn';

export interface LegacyPanelBaseProps {
  /** Whether to show the icon and the line of text above the control. */
  showHeader?: boolean;
  iconName?: string;
  statusTitle?: string;
  /** Whether to show a spinner instead of the icon, and `loadingTitle` instead of `statusTitle`. */
  loading?: boolean;
  loadingTitle?: string;
  /** Despite the name, the colour of the icon and the text. */
  backgroundActive?: ColorValue;
  colorIndicator?: ColorValue;
}

interface LegacyPanelProps extends LegacyPanelBaseProps {
  rotation?: { speed: number; periodMs: number };
  /** Called when the icon is pressed. Without it, the icon isn't a button. */
  onPressPower?: () => void;
  /** The panel's control, for example a slider. */
  children: ReactNode;
}

const ICON_SIZE = 36;
const palette = common();

/** Common layout of the older cards' panels. */
export function LegacyPanel({
  showHeader,
  iconName,
  statusTitle,
  loading = false,
  loadingTitle = 'Loading...',
  backgroundActive = palette.BACKGROUND_COLOR_CARD,
  colorIndicator = '#fff',
  rotation,
  onPressPower,
  children,
}: LegacyPanelProps) {
  const icon = loading ? (
    <ActivityIndicator size="small" color={colorIndicator} style={styles.spinner} />
  ) : (
    <RotatingView speed={0} {...rotation} size={ICON_SIZE}>
      <Icon name={iconName} size={ICON_SIZE} color={backgroundActive} />
    </RotatingView>
  );
  return (
    <PanelColumn
      showHeader={showHeader}
      color={backgroundActive}
      header={
        onPressPower ? (
          <PressArea accessibilityLabel="On/Off" onPress={onPressPower} style={styles.power}>
            {icon}
          </PressArea>
        ) : (
          icon
        )
      }
      title={loading ? loadingTitle : statusTitle}
    >
      {children}
    </PanelColumn>
  );
}

const styles = StyleSheet.create({
  spinner: { width: ICON_SIZE, height: ICON_SIZE },
  power: { borderRadius: ICON_SIZE / 2, overflow: 'hidden' },
});
