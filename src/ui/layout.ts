import { device } from '@/platform/device';

export const isTablet = device.isTablet;
/** The phone has a notch, and a home bar instead of a button. */
export const isX = device.isNotched;

export const SPACE_MARGIN_DEVICE = 16;
/** What a notch and a home bar take from an upright phone. */
export const safeAreaInsetX = { top: 24, bottom: 34 };
/** From all edges, by how the phone is held. */
export const safeArea = {
  portrait: { topInset: safeAreaInsetX.top, leftInset: 0, rightInset: 0, bottomInset: safeAreaInsetX.bottom },
  landscape: { topInset: 0, leftInset: 44, rightInset: 44, bottomInset: 21 },
};
/** The height of the bar at the foot of phones without a button. */
export const homeBarHeight = isX ? safeAreaInsetX.bottom : 0;
/** Below what stands at the foot of a page without a tab bar. */
export const paddingAtFoot = Math.max(16, homeBarHeight);
export const paddingX = isX ? safeAreaInsetX.top : 0;
/** The height of a phone's tab bar; the width of a tablet's. */
export const tabbarHeight = isTablet ? 120 : 55;
export const tabbarHeightContain = tabbarHeight + homeBarHeight;
export const navigationBarHeight = 44;
export const statusBarHeight = device.os === 'ios' ? 20 : device.statusBarHeight;
/** The smallest height of a status bar around an island; notches have lower ones. */
const ISLAND_BAR = 59;
/** How far down the system's bar reaches. */
export const topBarHeight =
  isX && device.statusBarHeight >= ISLAND_BAR ? device.statusBarHeight : statusBarHeight + paddingX;
/** The icons of a header have room above them. */
export const marginTopStatusBar = device.os === 'ios' ? topBarHeight - (isX ? 12 : 0) : 0;
/** A layer covers the whole screen, and its content starts below the status bar. */
export const layerPaddingTop = device.os === 'ios' ? marginTopStatusBar : statusBarHeight;
