import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { authStrings } from '@/strings';
import { BodyLogin, Icon, KeyBoardScroll } from '@/ui';
import { useScreenBackHandler } from '@/ui/bars/useScreenBackHandler';
import { bottomPadding } from '@/ui/layout';
import { PressArea } from '@/ui/press/PressArea';
import { common, imgs } from '@/ui/theme';

interface FormPageProps {
  children: ReactNode;
  /** Link below the form, such as the one back to the previous screen. */
  footer: ReactNode;
  /** Handlers for hidden gestures on the logo, which open tools for developers. */
  onLongPressLogo?: () => void;
  onTapLogo?: { onPressIn: () => void; onPressOut: () => void };
}

const LOGO_PRESS_MS = 2000;

/** Page with the logo and a form, for users who aren't signed in. */
export const FormPage = ({ children, footer, onLongPressLogo, onTapLogo }: FormPageProps) => (
  <BodyLogin>
    <KeyBoardScroll contentContainerStyle={styles.page}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onLongPress={onLongPressLogo}
        delayLongPress={LOGO_PRESS_MS}
        style={styles.head}
      >
        {/* Uses responder events, because `Pressable` prolongs short taps and their length matters here. */}
        <View
          onStartShouldSetResponder={() => !!onTapLogo}
          onResponderGrant={onTapLogo?.onPressIn}
          onResponderRelease={onTapLogo?.onPressOut}
        >
          <Image source={imgs().logo} style={styles.logo} />
        </View>
      </Pressable>
      <View role="form" style={styles.form}>
        {children}
      </View>
      {footer}
    </KeyBoardScroll>
  </BodyLogin>
);

export function BackLink({ onPress }: { onPress: () => void }) {
  useScreenBackHandler(onPress === navigation.back ? undefined : onPress);
  return (
    <PressArea feedback="fade" onPress={onPress} style={styles.back}>
      <Icon name="arrow-back" size={24} color={palette.COLOR_TEXT_ACTIVE} />
      <Text style={styles.backText}>{authStrings.back}</Text>
    </PressArea>
  );
}

const palette = common();

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    paddingTop: 16,
    paddingBottom: bottomPadding,
  },
  head: { marginTop: 'auto' },
  logo: { width: 128, height: 128 },
  form: { alignItems: 'center', gap: 16, marginTop: 32, marginBottom: 'auto', paddingBottom: 16 },
  back: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8 },
  backText: {
    color: palette.COLOR_TEXT_ACTIVE,
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
});
