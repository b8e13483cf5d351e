import { connection } from '@/connection';
import { systemAlert } from '@/platform/phone/systemAlert';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';

export const confirmWakeUp = ({ devid }: DeviceRecord): void =>
  systemAlert(deviceStrings.notification, deviceStrings.confirmWakeupDevice, [
    { text: deviceStrings.cancel },
    { text: deviceStrings.confirm, onPress: () => void connection.wakeupDevices([devid]).catch(() => {}) },
  ]);
