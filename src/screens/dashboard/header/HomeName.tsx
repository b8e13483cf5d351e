/*
 * Draws the current home's name as one pressable line with a status dot and a chevron. The name
 * comes from the store and the online state from `useIsReachable`. The large form is plain text
 * cut off after one line, while the small form leaves it to `FittedTitle` to pick one of
 * `TITLE_STYLES`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useIsReachable } from '@/cards/live/useIsReachable';
import { useAppSelector } from '@/store/hooks';
import { homeStrings } from '@/strings';
import { FittedTitle, getTwoLineTitleStyle } from '@/ui/bars/FittedTitle';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';

interface HomeNameProps {
  isLarge?: boolean;
  onPress: () => void;
}

/** Name of the current home, with a dot that shows whether it is online. */
export function HomeName({ isLarge = false, onPress }: HomeNameProps) {
  // A missing name becomes an empty string before `toUpperCase`, which would throw on undefined.
  const name = useAppSelector(({ homeStatus }) => homeStatus.home_name ?? '').toUpperCase();
  const isOnline = useIsReachable();
  // `palette` is declared further down. That works because this body runs only once the module has
  // loaded.
  const { COLOR_STATUS_LOGIN, STATUS_LOST_CONNECT_COLOR } = palette;
  // The label says online or offline in words, as the dot shows it by colour alone.
  return (
    <PressArea
      feedback="fade"
      onPress={onPress}
      accessibilityLabel={`${name}, ${isOnline ? homeStrings.online : homeStrings.offline}`}
      style={styles.line}
    >
      <View
        style={[styles.dot, { backgroundColor: isOnline ? COLOR_STATUS_LOGIN : STATUS_LOST_CONNECT_COLOR }]}
      />
      {isLarge ? (
        <Text numberOfLines={1} style={[styles.name, styles.large]}>
          {name}
        </Text>
      ) : (
        <FittedTitle title={name} titleStyles={TITLE_STYLES} style={styles.name} />
      )}
      <Icon name="chevron-right" size={isLarge ? 28 : 20} color={palette.COLOR_ICON_NORMAL} />
    </PressArea>
  );
}

/**
 * Has to stay above `TITLE_STYLES` and `styles`, which read it while the module loads.
 */
const palette = common();
/** Text styles for the name in the header: one line or, if it is too long for that, two smaller lines. */
const TITLE_STYLES = [
  { fontSize: palette.FONT_SIZE_TITLE, lines: 1 },
  getTwoLineTitleStyle(palette.FONT_SIZE_SMALL),
];

/**
 * `alignSelf` keeps the pressable area as wide as its content. With a long name, `maxWidth` and
 * `flexShrink` make the text give way, not the dot or the chevron.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: 40,
  },
  dot: { width: 10, height: 10, borderRadius: 5, marginRight: 10 },
  name: {
    flexShrink: 1,
    color: palette.COLOR_TEXT_NORMAL,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  large: { fontSize: palette.FONT_SIZE_HUGE },
});
