import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useIsReachable } from '@/cards/live/useIsReachable';
import { useAppSelector } from '@/store/hooks';
import { warningRuleSelector } from '@/store/selectors/ruleSelectors';
import { homeStrings, securityStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { common, imgs } from '@/ui/theme';

/** Longer than a reconnection takes, so that a short interruption doesn't alarm the user. */
const WAIT_FOR_RECONNECTION_MS = 10_000;

/** Shows whether a security rule has been triggered. While the home is out of reach, "Offline" replaces "Safe". */
export function SecurityAlarmStatus({ isSmall = false }: { isSmall?: boolean }) {
  const isWarning = useAppSelector(warningRuleSelector);
  const isUnknown = useIsHomeLost() && !isWarning;
  const size = isSmall ? 30 : 78;
  return (
    <View style={[styles.status, isSmall && styles.small]}>
      {isUnknown ? (
        <Icon name="sync-disabled" size={size} color={palette.COLOR_TEXT_DANGER} />
      ) : (
        <Image
          source={isWarning ? imgs().securityDanger : imgs().securityAllSafe}
          style={{ width: size, height: size, borderRadius: size / 2 }}
        />
      )}
      <Text style={[styles.label, isSmall && styles.smallLabel, (isWarning || isUnknown) && styles.warning]}>
        {isUnknown ? homeStrings.offline : isWarning ? securityStrings.warning : securityStrings.safe}
      </Text>
    </View>
  );
}

/** Returns whether the home has been out of reach since the screen opened, or for longer than a reconnection takes. */
function useIsHomeLost(): boolean {
  const isReachable = useIsReachable();
  // Time in the background doesn't count, because phones interrupt the app's connections there.
  const isAway = useAppSelector(({ appState }) => appState.currentState === 'APP_STATE_BACKGROUND');
  const [isLost, setIsLost] = useState(!isReachable);
  useEffect(() => {
    if (isReachable) setIsLost(false);
    if (isReachable || isAway) return;
    const timer = setTimeout(() => setIsLost(true), WAIT_FOR_RECONNECTION_MS);
    return () => clearTimeout(timer);
  }, [isReachable, isAway]);
  return isLost;
}

const palette = common();
const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 16 },
  small: { gap: 8, marginBottom: 0 },
  label: { flexShrink: 1, fontSize: 26, color: palette.COLOR_SECURITY_ALL_SAFE },
  smallLabel: { fontSize: palette.FONT_SIZE_HEADER },
  warning: { color: palette.COLOR_TEXT_DANGER },
});
