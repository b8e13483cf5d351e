import { memo, type ReactNode, useCallback, useRef } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { Icon } from '../Icon';
import { usePressThrottle } from '../press/usePressThrottle';
import { common } from '../theme';
import { textScale } from '../theme/textScale';
import { RowContainer } from './RowContainer';
import { LINE_HEIGHT, ROW_PADDING, type RowGeometry, splitGeometryProps } from './rowGeometry';

interface RowBaseProps extends RowGeometry {
  leftTitle?: string;
  leftIconName?: string;
  subTitle?: string;
  rightTitle?: string | number;
  /** Hidden while the row is disabled. */
  rightIconName?: string;
  /** Replaces the whole right part. */
  renderRight?: () => ReactNode;
  leftTitleColor?: ColorValue;
  leftIconColor?: ColorValue;
  rightTitleColor?: ColorValue;
  rightIconColor?: ColorValue;
  subTitleColor?: ColorValue;
  leftTitleStyle?: StyleProp<TextStyle>;
  rightTitleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
  ellipsizeMode?: 'head' | 'middle' | 'tail' | 'clip';
  /** Flex value of the left part. The right part has its inverse. */
  leftRightRatio?: number;
  materialButton?: boolean;
  disable?: boolean;
  disableOpacity?: number;
  isActive?: boolean;
  /** Set if the row is one of several choices. `isActive` then means that it is chosen. */
  role?: 'radio' | 'checkbox';
  backgroundColorActive?: ColorValue;
  colorTextActive?: ColorValue;
}

export interface RowProps extends RowBaseProps {
  onPress?: () => void;
}

interface RowLineProps extends RowProps {
  /** A separate control at the right end, beside the pressable part. */
  control?: ReactNode;
  /** Whether the titles may take several lines and make the row higher. */
  grows?: boolean;
}

const palette = common();

/**
 * The standard row of a list. It only re-renders when a prop in `comparedByIdentity` or `comparedByContent` changes,
 * but a press always calls the latest `onPress`.
 */
export function Row({ onPress, ...rowProps }: RowProps) {
  const latestOnPress = useLatestRef(onPress);
  const runThrottled = useRef(usePressThrottle()).current;
  const press = useCallback(() => runThrottled(() => latestOnPress.current?.()), [runThrottled]);
  return <MemoisedRowLine {...rowProps} onPress={onPress && press} />;
}

const comparedByIdentity = [
  'leftTitle',
  'leftIconName',
  'rightTitle',
  'rightIconName',
  'subTitle',
  'isActive',
  'leftRightRatio',
  'disable',
  'firstBorder',
  'lastBorder',
  'backgroundColor',
  'disableOpacity',
  'leftTitleColor',
  'leftIconColor',
  'rightTitleColor',
  'rightIconColor',
] as const;
const comparedByContent = ['style', 'leftTitleStyle', 'rightTitleStyle'] as const;

const arePropsEqual = (before: RowProps, now: RowProps) =>
  comparedByIdentity.every((name) => before[name] === now[name]) &&
  comparedByContent.every((name) => isSameStyle(before[name], now[name]));

function isSameStyle(before: StyleProp<object>, now: StyleProp<object>): boolean {
  return (
    before === now || JSON.stringify(StyleSheet.flatten(before)) === JSON.stringify(StyleSheet.flatten(now))
  );
}

/** Like `Row`, but re-renders whenever its parent does, and doesn't throttle presses. */
export function RowLine(props: RowLineProps) {
  const {
    leftTitle,
    leftIconName,
    subTitle,
    rightTitle,
    rightIconName,
    renderRight,
    leftTitleColor = palette.COLOR_TEXT_NORMAL,
    leftIconColor = palette.COLOR_TEXT_NORMAL,
    rightTitleColor = palette.COLOR_TEXT_NORMAL,
    rightIconColor = palette.COLOR_TEXT_NORMAL,
    subTitleColor = palette.COLOR_TEXT_NORMAL,
    ellipsizeMode,
    leftRightRatio,
    materialButton = true,
    disable = false,
    disableOpacity = 0.4,
    isActive = false,
    backgroundColorActive = palette.BACKGROUND_COLOR_BUTTON_ACTIVE,
    colorTextActive = palette.COLOR_TEXT_ACTIVE_ROW,
    control,
    // Rows grow, because a long value may need a line of its own. There are two exceptions: rows with a fixed height,
    // and rows with a subtitle or a `leftRightRatio` as long as the font isn't enlarged.
    grows = props.height === undefined && (textScale > 1 || !(subTitle || leftRightRatio)),
  } = props;
  const { frame, height } = splitGeometryProps(props);
  // In a row that doesn't grow, a title may take a second line if the row is high enough.
  const lines = grows ? undefined : subTitle || height < 2 * LINE_HEIGHT ? 1 : 2;
  const tint = (color: ColorValue) => ({ color: isActive ? colorTextActive : color });

  const renderRightBlock = () =>
    (!!rightTitle || !!rightIconName) && (
      <View style={[styles.rightBlock, !!leftRightRatio && { flex: 1 / leftRightRatio }]}>
        <View style={leftRightRatio ? styles.rightFilled : styles.shrinks}>
          {!!rightTitle && (
            <Text
              numberOfLines={lines}
              ellipsizeMode={ellipsizeMode}
              style={[styles.title, props.rightTitleStyle, tint(rightTitleColor)]}
            >
              {rightTitle}
            </Text>
          )}
        </View>
        {!!rightIconName && !disable && (
          <Icon name={rightIconName} size={24} color={isActive ? colorTextActive : rightIconColor} />
        )}
      </View>
    );

  return (
    <RowContainer
      disable={disable}
      materialButton={materialButton}
      onPress={props.onPress}
      control={control}
      role={props.role}
      isCurrent={!props.role && isActive}
      aria-checked={props.role && isActive}
      style={[
        styles.line,
        frame,
        grows && { height: 'auto', minHeight: height, paddingVertical: ROW_PADDING },
        // A value without enough room beside the title goes below it. Otherwise the title's words would break.
        grows && !control && !!rightTitle && !leftRightRatio && styles.wraps,
        !!leftIconName && styles.withLeftIcon,
        !!rightIconName && !disable && styles.withRightIcon,
        isActive && { backgroundColor: backgroundColorActive },
        props.style,
        disable && { opacity: disableOpacity },
      ]}
    >
      {(!!leftTitle || !!leftIconName) && (
        <View
          style={[
            styles.leftBlock,
            (!!subTitle || !!control) && styles.yields,
            !!leftRightRatio && { flex: leftRightRatio },
          ]}
        >
          {!!leftIconName && (
            <Icon name={leftIconName} size={24} color={isActive ? colorTextActive : leftIconColor} />
          )}
          <View style={[styles.shrinks, !!leftIconName && styles.besideIcon]}>
            {!!leftTitle && (
              <Text numberOfLines={lines} style={[styles.title, props.leftTitleStyle, tint(leftTitleColor)]}>
                {leftTitle}
              </Text>
            )}
            {!!subTitle && (
              <Text numberOfLines={lines} style={[styles.subTitle, props.subTitleStyle, tint(subTitleColor)]}>
                {subTitle}
              </Text>
            )}
          </View>
        </View>
      )}
      {renderRight ? renderRight() : renderRightBlock()}
    </RowContainer>
  );
}

const MemoisedRowLine = memo(RowLine, arePropsEqual);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    overflow: 'hidden',
    paddingHorizontal: 16,
  },
  wraps: { flexWrap: 'wrap', alignContent: 'center', rowGap: 0 },
  withLeftIcon: { paddingLeft: 14 },
  withRightIcon: { paddingRight: 10 },
  leftBlock: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  // The left part shrinks first, so that a long title or subtitle doesn't cut off the short text at the right.
  yields: { flexShrink: 10_000 },
  rightBlock: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    flexShrink: 1,
    // Keeps the text at the right, next to the switch if there is one.
    marginLeft: 'auto',
  },
  rightFilled: { flex: 1, alignItems: 'flex-end' },
  shrinks: { flexShrink: 1 },
  besideIcon: { marginLeft: 10 },
  title: { fontSize: palette.FONT_SIZE_TITLE },
  subTitle: { fontSize: palette.FONT_SIZE_SMALL, marginTop: 6 },
});
