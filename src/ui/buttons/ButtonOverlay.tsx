import { memo } from 'react';
import { ActivityIndicator, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/store/appUtils';
import { PressArea } from '../press/PressArea';
import { windowSize } from '../screenSize';
import { common } from '../theme';
import type { ButtonProps } from './Button';
import { ButtonBase } from './ButtonBase';

export interface ButtonOverlayProps extends ButtonProps {
  /** An exact width: wins over `width` and `full`. */
  widthButton?: number;
  /** A spinner before the title; presses do nothing. */
  loading?: boolean;
  /** The spinner alone; presses still act. */
  showLoading?: boolean;
  isActive?: boolean;
  /** A chip that only looks like the button. */
  isLabel?: boolean;
}

const MARGIN = 32;
const palette = common();
const defaultWidth = (isTablet ? windowSize.width / 2 : windowSize.width) - MARGIN;

/** The wide action at the foot of a form, a sheet or a dialog. */
export const ButtonOverlay = memo(function ButtonOverlay({
  title,
  onPress,
  backgroundColor = palette.CARD_BACKGROUND_COLOR,
  color = palette.COLOR_TEXT_NORMAL,
  titleStyle,
  style,
  rounded = true,
  borderRadius = 10,
  full = false,
  width = defaultWidth,
  widthButton,
  height = 54,
  disable = false,
  loading = false,
  showLoading = false,
  isActive = false,
  isLabel = false,
}: ButtonOverlayProps) {
  const windowWidth = useWindowDimensions().width;
  const widest = windowWidth - MARGIN;
  const { BACKGROUND_COLOR_BUTTON_ACTIVE, COLOR_TEXT_ACTIVE_ROW } = common();

  const look = [
    styles.bar,
    {
      width: widthButton || (full ? windowWidth : Math.min(width, widest)) || widest,
      height,
      backgroundColor: isActive ? BACKGROUND_COLOR_BUTTON_ACTIVE : backgroundColor,
    },
    style,
    rounded && { borderRadius },
    disable && !isLabel && styles.disabled,
  ];
  const content = (
    <>
      {(loading || showLoading) && <ActivityIndicator size="small" color="white" style={styles.spinner} />}
      <Text
        numberOfLines={1}
        style={[styles.title, { color: isActive ? COLOR_TEXT_ACTIVE_ROW : color }, titleStyle]}
      >
        {` ${title ?? ''} `}
      </Text>
    </>
  );

  if (isLabel) return <View style={look}>{content}</View>;
  if (loading && !disable) return <PressArea style={look}>{content}</PressArea>;
  return (
    <ButtonBase disable={disable} onPress={onPress} style={look}>
      {content}
    </ButtonBase>
  );
});

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: 8,
  },
  disabled: { opacity: 0.8 },
  spinner: { marginRight: 4 },
  title: { flexShrink: 1, fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_HEADER },
});
