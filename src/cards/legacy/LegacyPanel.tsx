import type { ReactNode } from 'react';
import { ActivityIndicator, type ColorValue, StyleSheet } from 'react-native';
import { Turning } from '@/platform/views/Turning';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { PanelColumn } from '../kinds/PanelColumn';

export interface LegacyPanelLook {
  /** The glyph and the line of text over the control. */
  showHeader?: boolean;
  iconName?: string;
  statusTitle?: string;
  /** A spinner stands in place of the glyph, and `loadingTitle` in place of the other. */
  loading?: boolean;
  loadingTitle?: string;
  /** The colour of the glyph and the text. */
  backgroundActive?: ColorValue;
  colorIndicator?: ColorValue;
}

interface LegacyPanelProps extends LegacyPanelLook {
  turning?: { speed: number; periodMs: number };
  /** The glyph is the device's switch. */
  onPower?: () => void;
  /** The control. */
  children: ReactNode;
}

const SIZE = 36;
const palette = common();

/** What the panels of the older cards share. */
export function LegacyPanel({
  showHeader,
  iconName,
  statusTitle,
  loading = false,
  loadingTitle = 'Loading...',
  backgroundActive = palette.BACKGROUND_COLOR_CARD,
  colorIndicator = '#fff',
  turning,
  onPower,
  children,
}: LegacyPanelProps) {
  const glyph = loading ? (
    <ActivityIndicator size="small" color={colorIndicator} style={styles.spinner} />
  ) : (
    <Turning speed={0} {...turning} size={SIZE}>
      <Icon name={iconName} size={SIZE} color={backgroundActive} />
    </Turning>
  );
  return (
    <PanelColumn
      showHeader={showHeader}
      color={backgroundActive}
      header={
        onPower ? (
          <PressArea accessibilityLabel="On/Off" onPress={onPower} style={styles.power}>
            {glyph}
          </PressArea>
        ) : (
          glyph
        )
      }
      title={loading ? loadingTitle : statusTitle}
    >
      {children}
    </PanelColumn>
  );
}

const styles = StyleSheet.create({
  spinner: { width: SIZE, height: SIZE },
  power: { borderRadius: SIZE / 2 },
});
