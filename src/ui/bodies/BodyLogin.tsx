import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactNode } from 'react';
import { ImageBackground, Keyboard, Pressable, StyleSheet } from 'react-native';
import { common, imgs } from '../theme';

export interface BodyLoginProps {
  gradient?: boolean;
  children?: ReactNode;
}

/** The background of the start and sign-in screens. A tap beside the controls closes the keyboard. */
export const BodyLogin = memo(function BodyLogin({ gradient = true, children }: BodyLoginProps) {
  const { BACKGROUND_GRADIENT1, BACKGROUND_GRADIENT2 } = common();
  return (
    <ImageBackground source={imgs().backgroundImageLogin} resizeMode="cover" style={styles.full}>
      {gradient && (
        <LinearGradient
          start={{ x: 0, y: 0.2 }}
          end={{ x: 0.5, y: 1 }}
          locations={[0, 0.6, 1]}
          colors={[BACKGROUND_GRADIENT1, BACKGROUND_GRADIENT2, BACKGROUND_GRADIENT2]}
          style={[StyleSheet.absoluteFill, styles.veil]}
        />
      )}
      <Pressable accessible={false} onPress={Keyboard.dismiss} style={styles.full}>
        {children}
      </Pressable>
    </ImageBackground>
  );
});

const styles = StyleSheet.create({
  full: { flex: 1, overflow: 'hidden' },
  veil: { opacity: 0.9, pointerEvents: 'none' },
});
