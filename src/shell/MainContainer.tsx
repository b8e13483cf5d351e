import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import '@/cards/joining/zwaveSecurityJoin';
import { MoreMenu } from '@/cards/popups/MoreMenu';
import { Overlay } from '@/cards/popups/Overlay';
import { global } from '@/handles/global';
import { type Overlays, overlays } from '@/handles/overlays';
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
import { WindowResizeNotice } from './WindowResizeNotice';

/** Registers the handle of a mounted component in a record that the whole app can access. */
const publish =
  <Handles extends object, Name extends keyof Handles>(record: Handles, name: Name) =>
  (handle: Handles[Name] | null) => {
    if (handle) record[name] = handle;
    else delete record[name];
  };

/** An open overlay covers the app's banner. Its own banner shows the messages instead, until it closes. */
function publishBanner(handle: Overlays['notify'] | null) {
  const below = overlays.notify;
  overlays.notify = handle ?? undefined;
  return () => {
    overlays.notify = below;
  };
}

const FIRST_SCREEN_MS = 300;

/** Whether the app has started. Components that only a touch can open wait for it, to speed up the start. */
function useIsStarted(): boolean {
  const [isStarted, setIsStarted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsStarted, FIRST_SCREEN_MS, true);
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
  return (
    <View style={styles.full}>
      <AppRouter
        routes={isEngineer ? engineerRoutes : isTablet ? tabletRoutes : phoneRoutes}
        hooks={(isEngineer ? createEngineerRouteHooks : createUserRouteHooks)({
          autoLogin: () => dispatch(autoLogin(undefined)),
          refreshListHome: () => dispatch(refreshListHome(undefined)),
        })}
      />
      {isStarted && (
        <>
          <FloatingVideoPanel ref={publish(global, 'camera')} />
          <PushNotification />
          <JoinNetwork ref={publish(global, 'joinNetwork')} />
          <RebootToaster ref={publish(overlays, 'rebootConfirm')} />
          <Overlay ref={publish(overlays, 'overlay')}>
            <NotifyBanner ref={publishBanner} />
          </Overlay>
          <MoreMenu ref={publish(overlays, 'moreMenu')} />
          <Panel ref={publish(overlays, 'panel')} />
          {!isTablet && <MoreAction ref={publish(overlays, 'moreAction')} />}
          <Alert ref={publish(overlays, 'LearnIr')} />
          <Alert ref={publish(overlays, 'TessoAlert')} useModal={false} />
          <Alert ref={publish(overlays, 'AddNewDevice')} />
        </>
      )}
      <Alert ref={publish(overlays, 'customAlert')} />
      <Loading ref={publish(overlays, 'customLoading')} loadingRef />
      {isStarted && (
        <>
          <FloatingPanel ref={publish(global, 'logPannel')} />
          <CentreToast ref={publish(overlays, 'toast')} />
          <WindowResizeNotice />
        </>
      )}
      <NotifyBanner ref={publishBanner} />
    </View>
  );
});

const styles = StyleSheet.create({ full: { flex: 1 } });
