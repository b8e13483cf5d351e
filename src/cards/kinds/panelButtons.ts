import { type ColorValue, StyleSheet } from 'react-native';
import { insetFocusRing } from '@/ui/press/focusRing';
import { common } from '@/ui/theme';

const palette = common();

/** Style options for the tall column of buttons on a panel. */
export interface PanelButtonsStyle {
  width?: number;
  height?: number;
  borderRadius?: number;
  /** The colour of the active button. */
  backgroundActive?: ColorValue;
  backgroundInactive?: ColorValue;
}

/**
 * Returns the styles of the column and of its buttons. `color` is for the icon and the text above the column, and for
 * the texts of inactive buttons.
 */
export const getPanelButtonStyles = ({
  width = 124,
  height = 315,
  borderRadius = 38,
  backgroundActive = palette.BACKGROUND_COLOR_CARD,
  backgroundInactive = 'rgba(255, 255, 255, 0.1)',
}: PanelButtonsStyle) => ({
  color: backgroundActive,
  column: [styles.column, { width, height, borderRadius }],
  button: (isActive = false) => [
    styles.button,
    { backgroundColor: isActive ? backgroundActive : backgroundInactive },
  ],
});

const styles = StyleSheet.create({
  column: { overflow: 'hidden' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', ...insetFocusRing },
});
