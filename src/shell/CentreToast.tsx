import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { overlays } from './overlays';

const SHOW_MS = 2000;

/** Shows the texts of `overlays.toast`, above whatever is on screen and without getting in its way. */
export function CentreToast() {
  const [toast, setToast] = useState<{ text: string }>();

  useEffect(() => {
    overlays.toast = { show: (text) => setToast({ text }) };
    return () => {
      overlays.toast = undefined;
    };
  }, []);
  useEffect(() => {
    if (!toast) return;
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
