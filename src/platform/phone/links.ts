import { Linking, Platform } from 'react-native';

/** Opens a web page, or a link into this app. Rejects when no app handles the URL. */
export const openLink = async (url: string): Promise<void> => void (await Linking.openURL(url));

/** Calls the listener with each link that opens this app, until the returned function is called. */
export function onLink(listener: (url: string) => void): () => void {
  const registration = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => registration.remove();
}

/** Opens the phone's Wi-Fi settings. iOS lets apps open only their own settings page. */
export const openWifiSettings = (): Promise<void> =>
  Platform.OS === 'android' ? Linking.sendIntent('android.settings.WIFI_SETTINGS') : Linking.openSettings();
