import type { DeviceFacts } from '@/platform/device.types';

/** An Android phone; a test may change any fact before it loads the module that reads it. */
export const device: DeviceFacts = {
  os: 'android',
  platform: 'android',
  isTablet: false,
  isNotched: false,
  phoneName: 'Test-Phone',
  appVersion: '1.0.0',
  statusBarHeight: 24,
};
