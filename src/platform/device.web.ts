import Constants from 'expo-constants';
import type { HostInfo } from './device.types';

const TABLET_MIN_WIDTH = 800;

export const device: HostInfo = {
  os: 'android',
  platform: 'web',
  isTablet: window.innerWidth >= TABLET_MIN_WIDTH,
  isNotched: false,
  phoneName: 'browser',
  appVersion: Constants.expoConfig?.version ?? '',
  statusBarHeight: 0,
};
