import { BackHandler } from 'react-native';

/**
 * Handles the phone's back button until the returned function is called. The newest handler runs first. If it returns
 * true, the others aren't called.
 */
export function onHardwareBack(handler: () => boolean): () => void {
  const registration = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => registration.remove();
}

export const exitApp = (): void => BackHandler.exitApp();
