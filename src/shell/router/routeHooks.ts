import { global } from '@/handles/global';
import { overlays } from '@/handles/overlays';

/** Callbacks for when a screen comes to the front or leaves it. */
export interface RouteHook {
  onEnter?(): void;
  onLeave?(): void;
}

interface Starters {
  autoLogin(): void;
  refreshListHome(): void;
}

const hideLoading = () => overlays.customLoading?.hide();

export const createUserRouteHooks = ({
  autoLogin,
  refreshListHome,
}: Starters): Record<string, RouteHook> => ({
  loadingInitial: {
    onEnter() {
      closeWindows();
      overlays.customLoading?.show();
      autoLogin();
    },
    onLeave: hideLoading,
  },
  listHome: { onEnter: refreshListHome },
  // After a home was chosen, the veil stays until the dashboard is open.
  dashboard: { onEnter: hideLoading },
  speaker: { onEnter: () => overlays.speakerPannel?.show() },
});

export const createEngineerRouteHooks = ({ autoLogin }: Starters): Record<string, RouteHook> => ({
  loadingInitial: {
    onEnter() {
      closeWindows();
      autoLogin();
    },
  },
  tabbar: { onEnter: hideLoading },
});

/** Closes everything that floats over the screens of a session. */
function closeWindows(): void {
  global.camera?.hide();
  overlays.LearnIr?.close();
  overlays.overlay?.hide();
}
