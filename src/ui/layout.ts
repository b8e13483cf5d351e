import { device } from '@/platform/device';

export const isTablet = device.isTablet;
/** Whether the phone has a notch, and a home indicator instead of a home button. */
export const isX = device.isNotched;

export const SPACE_MARGIN_DEVICE = 16;
/** Space that the notch and the home indicator take up in portrait orientation. */
export const safeAreaInsetX = { top: 24, bottom: 34 };
/** Safe-area insets of a phone with a notch, by orientation. */
export const safeArea = {
  portrait: { topInset: safeAreaInsetX.top, leftInset: 0, rightInset: 0, bottomInset: safeAreaInsetX.bottom },
  landscape: { topInset: 0, leftInset: 44, rightInset: 44, bottomInset: 21 },
};
/** Height of the home indicator's area on iPhones with a notch. 0 on all other devices. */
export const homeIndicatorHeight = isX ? safeAreaInsetX.bottom : 0;
/** Padding below the content of a page that has no tab bar. */
export const bottomPadding = Math.max(16, homeIndicatorHeight);
/** Extra height of the status bar on phones with a notch. Despite the name, it isn't a horizontal padding. */
export const paddingX = isX ? safeAreaInsetX.top : 0;
/** Height of the tab bar on phones. On tablets it is the width, because the bar is at the left edge. */
export const tabbarHeight = isTablet ? 120 : 55;
export const tabbarHeightContain = tabbarHeight + homeIndicatorHeight;
export const navigationBarHeight = 44;
export const statusBarHeight = device.os === 'ios' ? 20 : device.statusBarHeight;
/** Smallest height of the status bar on iPhones with a Dynamic Island. iPhones with a notch have a lower one. */
const DYNAMIC_ISLAND_BAR_HEIGHT = 59;
/** Height of the status bar, including the notch or the Dynamic Island. */
export const topBarHeight =
  isX && device.statusBarHeight >= DYNAMIC_ISLAND_BAR_HEIGHT
    ? device.statusBarHeight
    : statusBarHeight + paddingX;
/**
 * Top margin of a header. On iPhones with a notch the header overlaps the status bar a little, because it has space
 * above its icons.
 */
export const marginTopStatusBar = device.os === 'ios' ? topBarHeight - (isX ? 12 : 0) : 0;
/** Top padding of layers that cover the whole screen, including the status bar. */
export const overlayPaddingTop = device.os === 'ios' ? marginTopStatusBar : statusBarHeight;
