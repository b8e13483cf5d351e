import type { HostInfo } from '@/platform/device.types';

/** An Android phone. A test may change its properties before loading the module that reads them. */
export const device: HostInfo = {
  os: 'android',
  platform: 'android',
  isTablet: false,
  isNotched: false,
  phoneName: 'Test-Phone',
  appVersion: '1.0.0',
  statusBarHeight: 24,
};
