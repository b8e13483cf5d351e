import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { closeSplash } from '@/platform/phone/screen';
import { setFont } from '@/platform/views/font';
import { Loading } from '@/ui/overlays/Loading';
import { common } from '@/ui/theme';
import { startApp } from './startApp';
import { useRestart } from './useRestart';

setFont('Quicksand');

/** Starts the app behind the splash screen, and covers it with a spinner while it restarts. */
export function AppShell() {
  const [app, setApp] = useState<Awaited<ReturnType<typeof startApp>>>();
  const { isRestarting, needLoading } = useRestart();

  useEffect(() => {
    void startApp().then(setApp);
  }, []);
  useEffect(() => {
    if (app) closeSplash();
  }, [app]);

  if (!app) return null;
  const { store, AppLifecycleView } = app;
  return (
    <View style={styles.full}>
      <Provider store={store}>
        <AppLifecycleView needLoading={needLoading} />
      </Provider>
      {isRestarting && (
        <Loading backgroundColor={common().BACKGROUND_GRADIENT1} colorIndicator={common().COLOR_INDICATOR} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
