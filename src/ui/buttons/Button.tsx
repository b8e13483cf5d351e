import { memo } from 'react';
import { windowSize } from '../screenSize';
import { common } from '../theme';
import { ButtonBar, type ButtonProps } from './ButtonBar';

const MARGIN = 24;
const palette = common();
/** Default width of this button and of the other controls in its column. */
export const buttonWidth = Math.min(300, windowSize.width - MARGIN);

/** The main action of a form: a filled bar. */
export const Button = memo(function Button({
  backgroundColor = palette.BACKGROUND_COLOR_BUTTON_ACTIVE,
  color = palette.COLOR_TEXT_ACTIVE_ROW,
  borderRadius = 20,
  width = buttonWidth,
  height = 40,
  ...props
}: ButtonProps) {
  return (
    <ButtonBar {...props} {...{ backgroundColor, color, borderRadius, width, height }} margin={MARGIN} />
  );
});
