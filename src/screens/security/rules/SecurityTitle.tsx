import { Animated, StyleSheet, Text, View } from 'react-native';
import { securityStrings } from '@/strings';
import { MAX_BAR_FONT_SCALE } from '@/ui/fonts';
import { common } from '@/ui/theme';
import { SecurityAlarmStatus } from './SecurityAlarmStatus';

/** Title of the screen. When the large alarm status in the list scrolls out of view, a small one replaces the title. */
export function SecurityTitle({ scrollOffset }: { scrollOffset: Animated.Value }) {
  const interpolate = (inputRange: number[], outputRange: number[]) =>
    scrollOffset.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  return (
    <View style={styles.area}>
      <Animated.View
        style={{
          opacity: interpolate([0, 96, 100], [1, 0.4, 0]),
          transform: [{ translateY: interpolate([82, 85], [0, -50]) }],
        }}
      >
        <Text
          role="heading"
          numberOfLines={1}
          maxFontSizeMultiplier={MAX_BAR_FONT_SCALE}
          style={styles.title}
        >
          {securityStrings.security}
        </Text>
      </Animated.View>
      <Animated.View
        aria-hidden
        style={[
          styles.status,
          {
            opacity: interpolate([96, 100], [0, 1]),
            transform: [{ translateY: interpolate([0, 50], [-50, 0]) }],
          },
        ]}
      >
        <SecurityAlarmStatus isSmall />
      </Animated.View>
    </View>
  );
}

const palette = common();
const styles = StyleSheet.create({
  area: {
    flex: 1,
    // High enough for large text. The margins centre the title on the arrow beside it.
    height: 46,
    marginTop: 6,
    marginBottom: -8,
    marginLeft: 16,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  title: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  status: { ...StyleSheet.absoluteFill, justifyContent: 'center', pointerEvents: 'none' },
});
