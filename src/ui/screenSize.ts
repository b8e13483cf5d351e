import { Dimensions } from 'react-native';
import { device } from '@/platform/device';

/** Both as they were when the app started; later turns and resizes don't change them. */
export const windowSize = Dimensions.get('window');
/** A page in a browser has its window only, however large the screen around it. */
export const screenSize = device.platform === 'web' ? windowSize : Dimensions.get('screen');
