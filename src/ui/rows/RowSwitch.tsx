import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Icon } from '../Icon';
import { common } from '../theme';
import { RowSurface } from './RowSurface';
import { type RowGeometry, splitGeometry } from './rowGeometry';
import { Switch, type SwitchProps } from './Switch';

/** What the row doesn't use itself goes to the switch, over the row's own settings. */
export interface RowSwitchProps extends RowGeometry, Partial<Omit<SwitchProps, 'checked' | 'onPress'>> {
  leftTitle?: string;
  subTitle?: string;
  rightTitle?: string;
  leftIconName?: string;
  leftTitleColor?: ColorValue;
  leftIconColor?: ColorValue;
  rightTitleColor?: ColorValue;
  subTitleColor?: ColorValue;
  leftTitleStyle?: StyleProp<TextStyle>;
  rightTitleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
  /** A press on the row. */
  onPress?: () => void;
  materialButton?: boolean;
  /** Dims the row and takes its press away; the switch still works. */
  disable?: boolean;
  isCheck?: boolean;
  /** Locks the switch; a press on it still runs `switchOnPress`. */
  switchDisable?: boolean;
  switchOnPress?: () => void;
  /** Draws no switch. */
  disableSwitch?: boolean;
}

const palette = common();

export function RowSwitch(props: RowSwitchProps) {
  const { frame, height, rest } = splitGeometry(props);
  const {
    leftTitle,
    subTitle,
    rightTitle,
    leftIconName,
    leftTitleColor = palette.COLOR_TEXT_NORMAL,
    leftIconColor = palette.COLOR_TEXT_NORMAL,
    rightTitleColor = palette.COLOR_TEXT_NORMAL,
    subTitleColor = palette.COLOR_TEXT_NORMAL,
    leftTitleStyle,
    rightTitleStyle,
    subTitleStyle,
    onPress,
    materialButton = true,
    disable = false,
    isCheck = false,
    switchDisable = false,
    switchOnPress,
    disableSwitch = false,
    style,
    ...switchProps
  } = rest;
  // The titles may take several lines.
  const grows = { height: 'auto', minHeight: height } as const;
  return (
    <RowSurface
      disable={disable}
      materialButton={materialButton}
      onPress={onPress}
      style={[styles.line, frame, grows, style, disable && styles.disabled]}
    >
      {(!!leftTitle || !!leftIconName) && (
        <View style={[styles.leftBlock, !!leftIconName && styles.startsWithIcon]}>
          {!!leftIconName && <Icon name={leftIconName} size={24} color={leftIconColor} />}
          <View style={[styles.titles, !!leftIconName && styles.besideIcon]}>
            {!!leftTitle && (
              <Text style={[styles.title, leftTitleStyle, { color: leftTitleColor }]}>{leftTitle}</Text>
            )}
            {!!subTitle && (
              <Text style={[styles.subTitle, subTitleStyle, { color: subTitleColor }]}>{subTitle}</Text>
            )}
          </View>
        </View>
      )}
      <View style={styles.rightBlock}>
        {!!rightTitle && (
          <Text style={[styles.title, rightTitleStyle, { color: rightTitleColor }]}>{rightTitle}</Text>
        )}
        {!disableSwitch && (
          <Switch
            onColor={palette.SWITCH_ACTIVE_COLOR}
            thumbOnColor={palette.SWITCH_THUMB_ON_COLOR}
            disabled={switchDisable}
            accessibilityLabel={leftTitle}
            {...switchProps}
            checked={isCheck}
            onPress={switchOnPress}
          />
        )}
      </View>
    </RowSurface>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', overflow: 'hidden' },
  disabled: { opacity: 0.4 },
  leftBlock: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, marginLeft: 16 },
  startsWithIcon: { marginLeft: 10 },
  titles: { flexShrink: 1, paddingVertical: 4 },
  besideIcon: { marginLeft: 10 },
  rightBlock: { flexDirection: 'row', alignItems: 'center', gap: 8, marginRight: 10 },
  title: { fontSize: palette.FONT_SIZE_TITLE },
  subTitle: { fontSize: palette.FONT_SIZE_SMALL, marginTop: 6 },
});
