import { Linking, Platform } from 'react-native';
import type { OpenApp } from './otherApps.types';

export const openApp: OpenApp = async ({ address, androidPackage, appStoreId }) => {
  const store =
    Platform.OS === 'android'
      ? `market://details?id=${androidPackage}`
      : `https://apps.apple.com/us/app/id${appStoreId}`;
  // Opening fails when nobody takes the address. Asking beforehand would need a list of apps in the build.
  await Linking.openURL(address).catch(() => Linking.openURL(store));
};
