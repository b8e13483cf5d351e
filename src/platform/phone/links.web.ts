import { Linking } from 'react-native';

const listeners = new Set<(url: string) => void>();

/**
 * Opens a web page, or a link into this app. A browser can't open links into the app, so they are passed directly to
 * the listeners.
 */
export async function openLink(url: string): Promise<void> {
  if (/^(https?|mailto|tel):/i.test(url)) await Linking.openURL(url);
  else for (const listener of listeners) listener(url);
}

export function onLink(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export async function openWifiSettings(): Promise<void> {
  throw new Error('A browser has no way to the Wi-Fi settings');
}
