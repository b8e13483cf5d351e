import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { liftOnAndroid } from '../fonts';
import { usePressThrottle } from '../press/pressThrottle';
import { common } from '../theme';
import { ButtonBase } from './ButtonBase';

interface ButtonLabelBorderProps {
  title: string;
  onPress?: () => void;
  disable?: boolean;
}

const HEIGHT = 25;
const palette = common();

/** The small text action of a navigation bar: a pill on a faint fill. */
export const ButtonLabelBorder = memo(function ButtonLabelBorder({
  title,
  onPress,
  disable = false,
}: ButtonLabelBorderProps) {
  const throttled = usePressThrottle();
  return (
    <ButtonBase
      disable={disable}
      onPress={onPress && (() => throttled(onPress))}
      hitSlop={10}
      style={[styles.pill, disable && styles.disabled]}
    >
      <Text style={styles.title}>{` ${title} `}</Text>
    </ButtonBase>
  );
});

const styles = StyleSheet.create({
  pill: {
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: 10,
  },
  disabled: { opacity: 0.6 },
  title: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_TITLE,
    marginBottom: liftOnAndroid(4),
  },
});
