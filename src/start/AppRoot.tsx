import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { commonKeyGroupShare, configWidget } from '@/platform/environment/brand';
import { SafeAreaContainer } from '@/platform/phone/SafeAreaContainer';
import { writeWidgetData } from '@/platform/storage/widgetData';
import { launchSettings } from '@/store/launchSettings';
import { prepareLaunch } from './prepareLaunch';
import { useRestart } from './useRestart';

let hasStarted = false;

/**
 * Chooses the server before it loads the rest of the app, because other modules read the server's address while they
 * load. Don't import modules here that read `launchSettings` while they load.
 */
export function AppRoot() {
  const [AppShell, setAppShell] = useState<ComponentType>();
  const { needLoading } = useRestart();

  useEffect(() => {
    // Android recreates the window when the phone's display settings change, but keeps the JavaScript context, so the
    // app has to restart. `needLoading` does this with a timer. Android pauses the timer while the app is in the
    // background, where a restart would fail.
    if (hasStarted) {
      needLoading();
      return;
    }
    hasStarted = true;
    void prepareLaunch().then(() => {
      // `require` instead of `import()` keeps this module in the main bundle, because every start needs it.
      const { AppShell } = require('./AppShell') as typeof import('./AppShell');
      setAppShell(() => AppShell);
    });
  }, [needLoading]);

  useEffect(() => {
    if (AppShell) {
      writeWidgetData(
        configWidget.appGroupIdentifier,
        commonKeyGroupShare.typeServer,
        launchSettings.typeServer,
      );
    }
  }, [AppShell]);

  return (
    <SafeAreaContainer>
      {AppShell && <AppShell />}
      {AppShell && launchSettings.typeServer === 'product' && <Ribbon />}
    </SafeAreaContainer>
  );
}

const Ribbon = () => (
  <View style={styles.ribbon}>
    <Text style={styles.ribbonText}>ZELK</Text>
  </View>
);

const styles = StyleSheet.create({
  ribbon: {
    position: 'absolute',
    top: 16,
    right: -50,
    width: 160,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
    transform: [{ rotate: '45deg' }],
    pointerEvents: 'none',
  },
  ribbonText: { color: 'lightgreen', fontSize: 12, fontWeight: 'bold' },
});
