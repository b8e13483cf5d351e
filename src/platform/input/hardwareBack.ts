import { BackHandler } from 'react-native';

/** Hears the phone's back button until the returned function is called. The last to register is asked first; true ends the search. */
export function onHardwareBack(handler: () => boolean): () => void {
  const registration = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => registration.remove();
}

export const exitApp = (): void => BackHandler.exitApp();
