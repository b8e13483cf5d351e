import { memo } from 'react';
import { paneWidth } from '../screenSize';
import { common } from '../theme';
import { ButtonBar, type ButtonProps } from './ButtonBar';

interface ButtonOverlayProps extends ButtonProps {
  /** Exact width. Overrides `width` and `full`. */
  widthButton?: number;
  /** Shows a spinner and ignores presses. */
  loading?: boolean;
  /** Shows a spinner, but still handles presses. */
  showLoading?: boolean;
  isActive?: boolean;
  /** Renders a plain view that only looks like a button. */
  isLabel?: boolean;
}

const MARGIN = 32;
const palette = common();

/** Wide button at the bottom of a form, a sheet or a dialog. */
export const ButtonOverlay = memo(function ButtonOverlay({
  backgroundColor = palette.CARD_BACKGROUND_COLOR,
  color = palette.COLOR_TEXT_NORMAL,
  borderRadius = 10,
  width = paneWidth - MARGIN,
  height = 54,
  loading = false,
  showLoading = false,
  isActive = false,
  ...props
}: ButtonOverlayProps) {
  return (
    <ButtonBar
      {...props}
      {...{ borderRadius, width, height }}
      backgroundColor={isActive ? palette.BACKGROUND_COLOR_BUTTON_ACTIVE : backgroundColor}
      color={isActive ? palette.COLOR_TEXT_ACTIVE_ROW : color}
      hasSpinner={loading || showLoading}
      isBusy={loading}
      margin={MARGIN}
    />
  );
});
