import { Linking, Platform } from 'react-native';

/** Opens a web page or a place in this app. Rejects when nothing on the machine takes the address. */
export const openLink = async (url: string): Promise<void> => void (await Linking.openURL(url));

/** Hears the links that lead into this app until the returned function is called. */
export function onLink(listener: (url: string) => void): () => void {
  const registration = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => registration.remove();
}

/** Where the phone's Wi-Fi network is chosen. iOS leads no closer than to this app's own settings. */
export const openWifiSettings = (): Promise<void> =>
  Platform.OS === 'android' ? Linking.sendIntent('android.settings.WIFI_SETTINGS') : Linking.openSettings();
