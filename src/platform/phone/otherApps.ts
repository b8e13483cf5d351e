import { Linking, Platform } from 'react-native';
import type { OpenApp } from './otherApps.types';

export const openApp: OpenApp = async ({ address, androidPackage, appStoreId }) => {
  const store =
    Platform.OS === 'android'
      ? `market://details?id=${androidPackage}`
      : `https://apps.apple.com/us/app/id${appStoreId}`;
  // `openURL` rejects when the other app isn't installed. `canOpenURL` isn't called before, because it only finds apps
  // that are listed in the build's configuration.
  await Linking.openURL(address).catch(() => Linking.openURL(store));
};
