import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import '@/cards/joining/zwaveSecurityJoin';
import { MoreMenu } from '@/cards/popups/MoreMenu';
import { Overlay } from '@/cards/popups/Overlay';
import { global } from '@/handles/global';
import { type Overlays, overlays } from '@/handles/overlays';
import { BlurTarget } from '@/platform/views/BlurTarget';
import { autoLogin } from '@/store/actions/authActions';
import { refreshListHome } from '@/store/actions/homeActions';
import { useAppDispatch, useAppStore } from '@/store/hooks';
import { Alert, JoinNetwork, Loading, MoreAction, Panel } from '@/ui';
import { isTablet } from '@/ui/layout';
import { CentreToast } from './CentreToast';
import { NotifyBanner } from './NotifyBanner';
import { PushNotification } from './notifications/PushNotification';
import { FloatingPanel } from './panels/FloatingPanel';
import { FloatingVideoPanel } from './panels/FloatingVideoPanel';
import { RebootToaster } from './RebootToaster';
import { AppRouter } from './router/AppRouter';
import { createEngineerRouteHooks, createUserRouteHooks } from './router/routeHooks';
import { engineerRoutes } from './router/routes/engineerRoutes';
import { phoneRoutes } from './router/routes/phoneRoutes';
import { tabletRoutes } from './router/routes/tabletRoutes';
import { useNetworkWatcher } from './useNetworkWatcher';
import { useWeatherAtStart } from './useWeatherAtStart';
import { useWeatherRenewal } from './useWeatherRenewal';
import { WindowResizeNotice } from './WindowResizeNotice';

/** Registers the handle of a mounted component in a record that the whole app can access. */
const registerHandle =
  <Handles extends object, Name extends keyof Handles>(record: Handles, name: Name) =>
  (handle: Handles[Name] | null) => {
    if (handle) record[name] = handle;
    else delete record[name];
  };

/**
 * Makes a newly mounted banner show the app's messages. An open overlay covers the usual banner and mounts one of its
 * own. When the overlay closes, the usual banner takes over again.
 */
function registerBanner(handle: Overlays['notify'] | null) {
  const previous = overlays.notify;
  overlays.notify = handle ?? undefined;
  return () => {
    overlays.notify = previous;
  };
}

const START_MS = 300;

/** Whether the app has started. Components that the first screen doesn't need mount only then, for a faster start. */
function useIsStarted(): boolean {
  const [isStarted, setIsStarted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsStarted, START_MS, true);
    return () => clearTimeout(timer);
  }, []);
  return isStarted;
}

/** The screens, and everything that can appear over any screen. */
export const MainContainer = memo(function MainContainer() {
  const dispatch = useAppDispatch();
  const isEngineer = useAppStore().getState().config.engineerMode;
  const isStarted = useIsStarted();
  useNetworkWatcher();
  useWeatherAtStart();
  useWeatherRenewal();
  return (
    <View style={styles.full}>
      <BlurTarget>
        <AppRouter
          routes={isEngineer ? engineerRoutes : isTablet ? tabletRoutes : phoneRoutes}
          hooks={(isEngineer ? createEngineerRouteHooks : createUserRouteHooks)({
            autoLogin: () => dispatch(autoLogin(undefined)),
            refreshListHome: () => dispatch(refreshListHome(undefined)),
          })}
        />
      </BlurTarget>
      {isStarted && (
        <>
          <FloatingVideoPanel ref={registerHandle(global, 'camera')} />
          <PushNotification />
          <JoinNetwork ref={registerHandle(global, 'joinNetwork')} />
          <RebootToaster ref={registerHandle(overlays, 'rebootConfirm')} />
          <Overlay ref={registerHandle(overlays, 'overlay')}>
            <NotifyBanner ref={registerBanner} />
          </Overlay>
          <MoreMenu ref={registerHandle(overlays, 'moreMenu')} />
          <Panel ref={registerHandle(overlays, 'panel')} />
          {!isTablet && <MoreAction ref={registerHandle(overlays, 'moreAction')} />}
          <Alert ref={registerHandle(overlays, 'LearnIr')} />
          <Alert ref={registerHandle(overlays, 'TessoAlert')} useModal={false} />
          <Alert ref={registerHandle(overlays, 'AddNewDevice')} />
          <Alert ref={registerHandle(overlays, 'alarm')} />
        </>
      )}
      <Alert ref={registerHandle(overlays, 'customAlert')} />
      <Loading ref={registerHandle(overlays, 'customLoading')} loadingRef />
      {isStarted && (
        <>
          <FloatingPanel ref={registerHandle(global, 'logPannel')} />
          <CentreToast ref={registerHandle(overlays, 'toast')} />
          <WindowResizeNotice />
        </>
      )}
      <NotifyBanner ref={registerBanner} />
    </View>
  );
});

const styles = StyleSheet.create({ full: { flex: 1 } });
