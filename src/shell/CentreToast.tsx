import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Overlays } from '@/handles/overlays';
import { announce } from '@/platform/views/announce';

const SHOW_MS = 2000;

/** Shows a text over any screen for two seconds, without blocking touches. */
export function CentreToast({ ref }: { ref?: Ref<Overlays['toast']> }) {
  const [toast, setToast] = useState<{ text: string }>();
  useImperativeHandle(ref, () => ({ show: (text: string) => setToast({ text }) }), []);
  useEffect(() => {
    if (!toast) return;
    announce(toast.text);
    const timer = setTimeout(() => setToast(undefined), SHOW_MS);
    return () => clearTimeout(timer);
  }, [toast]);

  if (!toast) return null;
  return (
    <View style={styles.screen}>
      <Text accessibilityRole="alert" style={styles.text}>
        {toast.text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  text: {
    color: 'white',
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
    borderRadius: 20,
    overflow: 'hidden',
    paddingHorizontal: 16,
    paddingVertical: 10,
    maxWidth: '80%',
    textAlign: 'center',
  },
});
