import { Dimensions, type ScaledSize } from 'react-native';
import { device } from '@/platform/device';
import { barsSize } from '@/platform/phone/BetweenBars';
import { tabbarHeightContain } from './layout';

/** A tablet may still be upright while the app starts, and turns on its side soon after. */
const sizeOf = ({ width, height }: ScaledSize) =>
  device.isTablet && device.platform !== 'web'
    ? { width: Math.max(width, height), height: Math.min(width, height) }
    : { width, height };
const { width, height } = sizeOf(Dimensions.get('window'));

/** Both as they were when the app started; later turns and resizes don't change them. */
export const windowSize = { width: width - barsSize.width, height: height - barsSize.height };
/** Android and a page in a browser have their window only, however large the screen around it. */
export const screenSize = device.os === 'ios' ? sizeOf(Dimensions.get('screen')) : windowSize;

/** Of the part in which a tablet shows a chosen thing beside the list that it is from; phones give it all. */
export const paneWidth = device.isTablet ? (windowSize.width - tabbarHeightContain) / 2 : windowSize.width;
