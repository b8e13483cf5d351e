import { useEffect, useRef } from 'react';
import { AppState, StatusBar, StyleSheet, View } from 'react-native';
import { settings } from '@/platform/environment/settings';
import { fetchRemoteConfig } from '@/platform/network/remoteConfig';
import { appStateChange } from '@/store/actions/appActions';
import { firebaseConfigLogChange } from '@/store/actions/logActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LanguageProvider } from '@/strings/stringTable';
import { MainContainer } from './MainContainer';

interface AppLifecycleViewProps {
  /** Covers the app with a loading screen and restarts it. */
  needLoading(): void;
}

const STATES = {
  active: 'APP_STATE_FOREGROUND',
  background: 'APP_STATE_BACKGROUND',
  inactive: 'APP_STATE_INACTIVE',
} as const;

export function AppLifecycleView({ needLoading }: AppLifecycleViewProps) {
  const barStyle = useAppSelector((state) => state.config.barStyle);
  const showStatusBar = useAppSelector((state) => state.config.showStatusBar);
  const language = useAppSelector((state) => state.config.language);
  useAppState();
  useRemoteLogConfig();
  useRestartOnThemeChange(needLoading);

  return (
    <View style={styles.full}>
      <StatusBar hidden={!showStatusBar} barStyle={barStyle} />
      <LanguageProvider language={language}>
        <MainContainer />
      </LanguageProvider>
    </View>
  );
}

function useAppState() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let current = '';
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== current && state in STATES)
        dispatch(appStateChange(STATES[state as keyof typeof STATES]));
      current = state;
    });
    return () => listener.remove();
  }, [dispatch]);
}

function useRemoteLogConfig() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    fetchRemoteConfig(settings.remoteConfigUrl)
      .then(({ log_config }) => log_config && dispatch(firebaseConfigLogChange(JSON.parse(log_config))))
      .catch(() => {});
  }, [dispatch]);
}

/** Restarts the app for a new theme or size, because style sheets read them when their modules load. */
function useRestartOnThemeChange(needLoading: () => void) {
  const theme = useAppSelector((state) => state.config.theme);
  const displayType = useAppSelector((state) => state.config.displayType);
  const shown = useRef({ theme, displayType });
  useEffect(() => {
    const { current } = shown;
    shown.current = { theme, displayType };
    if (theme !== current.theme) needLoading();
    if (displayType !== current.displayType) needLoading();
  }, [theme, displayType, needLoading]);
}

const styles = StyleSheet.create({ full: { flex: 1 } });
