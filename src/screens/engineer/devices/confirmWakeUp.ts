/*
 * Asks whether to wake a device and sends its id to the connection only on confirmation; a failed
 * request is ignored without a message.
 */
import { connection } from '@/connection';
import { showSystemAlert } from '@/platform/phone/systemAlert';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';

export const confirmWakeUp = ({ devid }: DeviceRecord): void =>
  showSystemAlert(deviceStrings.notification, deviceStrings.confirmWakeupDevice, [
    { text: deviceStrings.cancel },
    { text: deviceStrings.confirm, onPress: () => void connection.wakeupDevices([devid]).catch(() => {}) },
  ]);
