import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { device } from '@/platform/device';
import { common, imgs } from '../theme';

const palette = common();
const PICTURE_RATIO = 16 / 9;

interface BodyLoginProps {
  gradient?: boolean;
  children?: ReactNode;
}

/** Closes the keyboard on taps outside the controls. Browsers do that by themselves. */
const closeKeyboardHandlers = device.platform !== 'web' && {
  onStartShouldSetResponder: () => true,
  onResponderRelease: () => Keyboard.dismiss(),
};

/** The background of the start and sign-in screens. A tap beside the controls closes the keyboard. */
export function BodyLogin({ gradient = true, children }: BodyLoginProps) {
  const { width, height } = useWindowDimensions();
  return (
    <View style={styles.full}>
      <Image
        source={imgs().backgroundImageLogin}
        resizeMode="cover"
        style={[styles.picture, { height: Math.max(height, width * PICTURE_RATIO) }]}
      />
      {gradient && (
        <LinearGradient
          start={{ x: 0, y: 0.2 }}
          end={{ x: 0.5, y: 1 }}
          locations={[0, 0.6, 1]}
          colors={[palette.BACKGROUND_GRADIENT1, palette.BACKGROUND_GRADIENT2, palette.BACKGROUND_GRADIENT2]}
          style={[StyleSheet.absoluteFill, styles.gradientLayer]}
        />
      )}
      <View {...closeKeyboardHandlers} style={styles.full}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1, overflow: 'hidden' },
  // Aligned to the bottom, so that a wide window crops the top of the picture.
  picture: { position: 'absolute', bottom: 0, width: '100%' },
  gradientLayer: { opacity: 0.9, pointerEvents: 'none' },
});
