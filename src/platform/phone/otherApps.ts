import { Linking, Platform } from 'react-native';
import type { OpenApp } from './otherApps.types';

export const openApp: OpenApp = async ({ address, androidPackage, appStoreId }) => {
  const store =
    Platform.OS === 'android'
      ? `market://details?id=${androidPackage}`
      : `https://apps.apple.com/us/app/id${appStoreId}`;
  // `openURL` rejects when the other app isn't installed. This isn't checked beforehand, because the build would have
  // to list every app that is checked for.
  await Linking.openURL(address).catch(() => Linking.openURL(store));
};
