import { device } from '@/platform/device';
import { launch } from '@/store/launch';
import { navigationBarHeight, paddingX, statusBarHeight } from '../layout';

/** Room for the status bar and the notch, which only iPhones leave to the bar. */
const paddingTop = device.os === 'ios' ? statusBarHeight + paddingX : 0;

export const portraitBar = { height: navigationBarHeight + paddingTop, paddingTop };

/** A phone on its side has its notch at the side, too. */
const sidePadding = paddingTop && statusBarHeight;
export const landscapeBar = { height: navigationBarHeight + sidePadding, paddingTop: sidePadding };

/** What the ribbon covers of a bar in the screen's top right corner. */
export const ribbonWidth = launch.typeServer === 'product' ? 52 : 0;
