/*
 * Draws the dashboard's top bar with buttons for security, connection, notifications and events,
 * and the home's name between them. The scroll offset acts on the name in two ways: interpolations
 * slide and fade it, while `useHasScrolledPast` decides whether it is rendered at all. The flags
 * for warnings and unread notifications come from the store and change both the dots and the
 * spoken labels.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { hasNotifiUnRead } from '@/store/selectors/notifiSelectors';
import { warningRuleSelector } from '@/store/selectors/ruleSelectors';
import { dashboardStrings, securityStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { ribbonWidth } from '@/ui/bars/barHeight';
import { TITLE_MEASURE_MARGIN } from '@/ui/bars/FittedTitle';
import { navigationBarHeight } from '@/ui/layout';
import { common } from '@/ui/theme';
import { ConnectionStatusButton } from '../connectionStatus/ConnectionStatusButton';
import { AttentionAnimation } from './AttentionAnimation';
import { HomeName } from './HomeName';

const palette = common();

interface HeaderBarProps {
  /** Scroll offset of the list below the bar. */
  scroll: Animated.Value;
  onPressHome: () => void;
  onPressSecurity: () => void;
}

/** Bar above the dashboard's list. Shows the home's name once the large name in the list has scrolled out of view. */
export function HeaderBar({ scroll, onPressHome, onPressSecurity }: HeaderBarProps) {
  const isWarning = useAppSelector(warningRuleSelector);
  const hasUnread = useAppSelector(hasNotifiUnRead);
  // The same 50 ends the slide and starts the fade below. If one of them changes, the others must
  // follow, or the name appears too late or while it is still moving.
  const isNameVisible = useHasScrolledPast(scroll, 50);
  // Fades the name in over three points: 0 at 50, 0.5 at 51.5 and 1 from 53 on. Without the clamp
  // the value would leave the range from 0 to 1.
  const opacity = scroll.interpolate({ inputRange: [50, 53], outputRange: [0, 1], extrapolate: 'clamp' });
  // Slides the name down as the list scrolls: at offset 20 it is 30 above its place, and from 50
  // on it stays at 0, just when the fade begins.
  const translateY = scroll.interpolate({
    inputRange: [0, 50],
    outputRange: [-50, 0],
    extrapolate: 'clamp',
  });
  // The warning dot is inside `AttentionAnimation`, so it rocks together with its icon.
  return (
    <View style={styles.bar}>
      <AttentionAnimation isOn={isWarning}>
        <ButtonIcon
          iconName="security"
          accessibilityLabel={
            isWarning ? `${securityStrings.security}: ${securityStrings.warning}` : securityStrings.security
          }
          onPress={onPressSecurity}
        />
        {isWarning && <View style={[styles.dot, styles.warning]} />}
      </AttentionAnimation>
      <Animated.View style={[styles.home, { opacity, transform: [{ translateY }] }]}>
        {isNameVisible && <HomeName onPress={onPressHome} />}
      </Animated.View>
      <ConnectionStatusButton />
      <View>
        <ButtonIcon
          iconName="notifications"
          accessibilityLabel={
            hasUnread ? `${dashboardStrings.notifi}: ${dashboardStrings.unread}` : dashboardStrings.notifi
          }
          onPress={() => navigation.open('notifi')}
        />
        {hasUnread && <View style={[styles.dot, styles.unread]} />}
      </View>
      <ButtonIcon
        iconName="insert-invitation"
        accessibilityLabel={dashboardStrings.event}
        onPress={() => navigation.open('event')}
      />
    </View>
  );
}

/**
 * Returns whether the list has scrolled past the offset. `HeaderBar` renders the home's name only after that, because
 * keyboards and screen readers would reach even a transparent name.
 */
function useHasScrolledPast(scroll: Animated.Value, offset: number): boolean {
  // Starts as false, since the listener reports changes only. The name stays out until the first
  // scroll beyond the offset.
  const [isPast, setIsPast] = useState(false);
  useEffect(() => {
    // Called at each change of the offset, but setting the same boolean again changes no state. At
    // exactly 50 the result is still false.
    const id = scroll.addListener(({ value }) => setIsPast(value > offset));
    // Without this the scroll value, which belongs to the parent, would keep calling a listener of
    // a bar that is gone.
    return () => scroll.removeListener(id);
  }, [scroll, offset]);
  return isPast;
}

/**
 * `overflow` cuts off the name while it is moved up out of the bar. The dots take no pointer
 * events, so a press on one still reaches its button.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: navigationBarHeight,
    paddingLeft: 8,
    paddingRight: 8 + ribbonWidth,
    overflow: 'hidden',
  },
  home: { flex: 1, marginVertical: -TITLE_MEASURE_MARGIN, paddingHorizontal: 8 },
  dot: {
    position: 'absolute',
    backgroundColor: palette.COLOR_SECURITY_DANGER,
    pointerEvents: 'none',
  },
  warning: { top: 8, right: 8, width: 6, height: 6, borderRadius: 3 },
  unread: { top: 6, right: 8, width: 8, height: 8, borderRadius: 4 },
});
