import { Linking } from 'react-native';
import type { OpenApp } from './otherApps.types';

/** A browser can't tell which apps there are, but the store can open one that is installed. */
export const openApp: OpenApp = async ({ androidPackage }) =>
  void (await Linking.openURL(`https://play.google.com/store/apps/details?id=${androidPackage}`));
