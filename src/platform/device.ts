import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Dimensions, Platform, StatusBar } from 'react-native';
import type { DeviceFacts } from './device.types';

const NOTCHED_MIN_HEIGHT = 812;
const TABLET_MIN_SIDE = 600;

const { width, height } = Dimensions.get('screen');
const isIos = Platform.OS === 'ios';
const isTablet =
  Device.deviceType === Device.DeviceType.TABLET ||
  (Device.deviceType === null && Math.min(width, height) >= TABLET_MIN_SIDE);

export const device: DeviceFacts = {
  os: isIos ? 'ios' : 'android',
  platform: isIos ? 'ios' : 'android',
  isTablet,
  isNotched: isIos && !isTablet && Math.max(width, height) >= NOTCHED_MIN_HEIGHT,
  phoneName: Device.deviceName ?? Device.modelName ?? 'phone',
  appVersion: Constants.expoConfig?.version ?? '',
  statusBarHeight: StatusBar.currentHeight ?? 0,
};
