import { lazyScreen } from './lazyScreen';

/** The screens of scenes, rules and schedules. */
export const automationScreens = {
  selectListDevice: lazyScreen(() =>
    import('@/screens/picking/DevicePicker').then(({ DevicePicker }) => DevicePicker),
  ),
  deviceOutput: lazyScreen(() =>
    import('@/screens/automations/outputs/DeviceOutputList').then(({ DeviceOutputList }) => DeviceOutputList),
  ),
  settingStateDeviceOut: lazyScreen(() =>
    import('@/screens/automations/outputs/DeviceOutputEditor').then(
      ({ DeviceOutputEditor }) => DeviceOutputEditor,
    ),
  ),
};
