import { LinearGradient } from 'expo-linear-gradient';
import { memo, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, Animated, type ColorValue, StyleSheet, Text } from 'react-native';
import { holdKeys } from '@/platform/input/holdKeys';
import { nativeDriver } from '../motion/animation';
import { uiStrings } from '../uiStrings';

export interface LoadingHandle {
  /** `text` says what a long wait is for. */
  show(text?: string): void;
  hide(): void;
}

interface LoadingProps {
  ref?: Ref<LoadingHandle>;
  /** Shown and hidden through its handle; without it the veil is always there. */
  loadingRef?: boolean;
  backgroundColor?: ColorValue;
  colorIndicator?: ColorValue;
}

const FADE_OUT_MS = 100;

/** A dark veil with a spinner over its parent. It takes every touch while it shows. */
export const Loading = memo(function Loading({
  ref,
  loadingRef = false,
  backgroundColor = 'transparent',
  colorIndicator = 'white',
}: LoadingProps) {
  const [isLoading, setIsLoading] = useState(false);
  const [text, setText] = useState<string>();
  const opacity = useRef(new Animated.Value(0)).current;
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shownAt = useRef(0);
  useEffect(() => () => clearTimeout(hiding.current), []);
  useEffect(() => (isLoading ? holdKeys() : undefined), [isLoading]);

  useImperativeHandle(
    ref,
    () => ({
      show(reason) {
        setText(reason);
        clearTimeout(hiding.current);
        shownAt.current = Date.now();
        setIsLoading(true);
        Animated.spring(opacity, {
          toValue: 1,
          stiffness: 100,
          mass: 1,
          damping: 10,
          overshootClamping: true,
          restSpeedThreshold: 0.001,
          restDisplacementThreshold: 0.001,
          useNativeDriver: nativeDriver,
        }).start();
      },
      hide() {
        clearTimeout(hiding.current);
        // Nobody has seen it yet, and it would take the first touches.
        if (Date.now() - shownAt.current < FADE_OUT_MS) {
          setIsLoading(false);
          return;
        }
        Animated.timing(opacity, {
          toValue: 0,
          duration: FADE_OUT_MS,
          easing: (t) => t,
          useNativeDriver: nativeDriver,
        }).start();
        hiding.current = setTimeout(() => setIsLoading(false), FADE_OUT_MS);
      },
    }),
    [opacity],
  );

  if (loadingRef && !isLoading) return null;
  return (
    <Animated.View
      accessible
      role="progressbar"
      aria-label={text ?? uiStrings.loading}
      style={[StyleSheet.absoluteFill, { backgroundColor, opacity: loadingRef ? opacity : 1 }]}
    >
      <LinearGradient colors={['rgba(0, 0, 0, 0.4)', 'rgba(0, 0, 0, 0.6)']} style={styles.veil}>
        <ActivityIndicator size="large" color={colorIndicator} />
        {!!text && <Text style={styles.text}>{text}</Text>}
      </LinearGradient>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { maxWidth: 360, marginTop: 24, textAlign: 'center', fontSize: 16, color: 'white' },
});
