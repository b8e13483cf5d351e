import { global } from '@/handles/global';
import { overlays } from '@/handles/overlays';

/** What happens whenever a screen comes to the front, or leaves it. */
export interface RouteHook {
  onEnter?(): void;
  onLeave?(): void;
}

interface Starters {
  autoLogin(): void;
  refreshListHome(): void;
}

const hideVeil = () => overlays.customLoading?.hide();

export const userHooks = ({ autoLogin, refreshListHome }: Starters): Record<string, RouteHook> => ({
  loadingInitial: {
    onEnter() {
      closeWindows();
      overlays.customLoading?.show();
      autoLogin();
    },
    onLeave: hideVeil,
  },
  listHome: { onEnter: refreshListHome },
  // Choosing a home leaves the veil to the dashboard.
  dashboard: { onEnter: hideVeil },
  speaker: { onEnter: () => overlays.speakerPannel?.show() },
});

export const engineerHooks = ({ autoLogin }: Starters): Record<string, RouteHook> => ({
  loadingInitial: {
    onEnter() {
      closeWindows();
      autoLogin();
    },
  },
  tabbar: { onEnter: hideVeil },
});

/** What floats over the screens of a session ends with it. */
function closeWindows(): void {
  global.camera?.hide();
  overlays.LearnIr?.close();
  overlays.overlay?.hide();
}
