import { Linking, Platform } from 'react-native';
import type { OpenApp } from './otherApps.types';

export const openApp: OpenApp = async ({ address, androidPackage, appStoreId }) => {
  const store =
    Platform.OS === 'android'
      ? `market://details?id=${androidPackage}`
      : `https://apps.apple.com/us/app/id${appStoreId}`;
  // `openURL` rejects when no app handles the URL. To check that beforehand, the build would have to list those apps.
  await Linking.openURL(address).catch(() => Linking.openURL(store));
};
