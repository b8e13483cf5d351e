import { global } from '@/handles/global';
import { overlays } from '@/handles/overlays';

/** Callbacks for when a screen comes to the front or leaves it. */
export interface RouteHook {
  onEnter?(): void;
  onLeave?(): void;
}

interface StartActions {
  autoLogin(): void;
  refreshListHome(): void;
}

const hideLoading = () => overlays.customLoading?.hide();

export const createUserRouteHooks = ({
  autoLogin,
  refreshListHome,
}: StartActions): Record<string, RouteHook> => ({
  loadingInitial: {
    onEnter() {
      closeOverlays();
      overlays.customLoading?.show();
      autoLogin();
    },
    onLeave: hideLoading,
  },
  listHome: { onEnter: refreshListHome },
  // After the user has chosen a home, the loading overlay stays until the dashboard is open.
  dashboard: { onEnter: hideLoading },
  speaker: { onEnter: () => overlays.speakerPannel?.show() },
});

export const createEngineerRouteHooks = ({ autoLogin }: StartActions): Record<string, RouteHook> => ({
  loadingInitial: {
    onEnter() {
      closeOverlays();
      autoLogin();
    },
  },
  tabbar: { onEnter: hideLoading },
});

/** Closes the overlays that the previous session may have left open. */
function closeOverlays(): void {
  global.camera?.hide();
  overlays.LearnIr?.close();
  overlays.alarm?.close();
  overlays.overlay?.hide();
}
