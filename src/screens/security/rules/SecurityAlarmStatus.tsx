import { Image, StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { warningRuleSelector } from '@/store/selectors/ruleSelectors';
import { securityStrings } from '@/strings';
import { common, imgs } from '@/ui/theme';

/** Shows whether a security rule has been triggered. */
export function SecurityAlarmStatus({ isSmall = false }: { isSmall?: boolean }) {
  const isWarning = useAppSelector(warningRuleSelector);
  const size = isSmall ? 30 : 78;
  return (
    <View style={[styles.status, isSmall && styles.small]}>
      <Image
        source={isWarning ? imgs().securityDanger : imgs().securityAllSafe}
        style={{ width: size, height: size, borderRadius: size / 2 }}
      />
      <Text style={[styles.label, isSmall && styles.smallLabel, isWarning && styles.warning]}>
        {isWarning ? securityStrings.warning : securityStrings.safe}
      </Text>
    </View>
  );
}

const palette = common();
const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 16 },
  small: { gap: 8, marginBottom: 0 },
  label: { flexShrink: 1, fontSize: 26, color: palette.COLOR_SECURITY_ALL_SAFE },
  smallLabel: { fontSize: palette.FONT_SIZE_HEADER },
  warning: { color: palette.COLOR_TEXT_DANGER },
});
