import { Linking } from 'react-native';
import type { OpenApp } from './otherApps.types';

/**
 * A browser can't check whether an app is installed. It opens the app's store page, which can launch an installed app.
 */
export const openApp: OpenApp = async ({ androidPackage }) =>
  void (await Linking.openURL(`https://play.google.com/store/apps/details?id=${androidPackage}`));
