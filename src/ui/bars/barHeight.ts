import { device } from '@/platform/device';
import { launchSettings } from '@/store/launchSettings';
import { navigationBarHeight, paddingX, statusBarHeight } from '../layout';

/**
 * Space for the status bar and the notch. Only iPhones need it: on Android the whole app is laid out between the system
 * bars.
 */
const paddingTop = device.os === 'ios' ? statusBarHeight + paddingX : 0;

export const portraitBar = { height: navigationBarHeight + paddingTop, paddingTop };

/** In landscape the notch is at the side, so only the status bar needs space. */
const landscapePaddingTop = paddingTop && statusBarHeight;
export const landscapeBar = {
  height: navigationBarHeight + landscapePaddingTop,
  paddingTop: landscapePaddingTop,
};

/** Width to leave free for the ribbon that `AppRoot` shows in the window's top right corner. */
export const ribbonWidth = launchSettings.typeServer === 'product' ? 52 : 0;
