import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { device } from '@/platform/device';
import { matchesStartSize } from '@/platform/phone/SafeAreaContainer';
import { updates } from '@/platform/updates';
import { commonStrings } from '@/strings';
import { ButtonIcon, ButtonLabelBorder } from '@/ui';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';

/** Offers a restart when the layout doesn't fit the window. Restarting without asking could lose input. */
export function WindowResizeNotice() {
  const fits = matchesStartSize(useWindowDimensions());
  const [isDeclined, setIsDeclined] = useState(false);
  if (fits && isDeclined) setIsDeclined(false);
  if (fits || isDeclined) return null;
  return (
    <View role="status" style={styles.notice}>
      <Text style={styles.text}>{commonStrings.windowSizeChanged}</Text>
      <ButtonLabelBorder title={commonStrings.restartToFit} onPress={() => void updates.restart()} />
      <ButtonIcon iconName="close" accessibilityLabel={uiStrings.close} onPress={() => setIsDeclined(true)} />
    </View>
  );
}

const palette = common();
/** In a browser, `fixed` keeps the notice in view when a narrow window is scrolled. */
const position = (
  device.platform === 'web'
    ? { position: 'fixed', left: 0, right: 0, width: 'fit-content', marginHorizontal: 'auto' }
    : { position: 'absolute', alignSelf: 'center' }
) as ViewStyle;

const styles = StyleSheet.create({
  notice: {
    ...position,
    bottom: 72,
    maxWidth: '96%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 4,
    paddingLeft: 16,
    paddingRight: 4,
    borderRadius: 10,
    backgroundColor: '#3C3E43',
  },
  text: { flexShrink: 1, color: 'white', fontSize: palette.FONT_SIZE_CONTENT },
});
