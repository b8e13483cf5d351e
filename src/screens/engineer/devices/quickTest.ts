/*
 * Turns a device's type and active state into a button label with its matching command, and
 * separately asks the user before waking a device. The first part only computes and sends nothing,
 * so the caller has to send the returned execution. The second part sends its request itself,
 * after the user confirms.
 */
import { connection } from '@/connection';
import { DEVICE_TYPE } from '@/devices';
import { systemAlert } from '@/platform/phone/systemAlert';
import type { DeviceRecord, Execution } from '@/store/types';
import { deviceStrings } from '@/strings';

/** What the button of a device reads, and what a press tells the device. A lock's button names what it will do. */
export function quickTest(
  { type }: DeviceRecord,
  isActive: boolean,
): { label: string; execution: Execution } {
  const { statusLock, statusUnlock, open, close, on, off } = deviceStrings;
  switch (type) {
    // Active means unlocked here: with isActive true the button reads statusLock and sends lock:
    // true. The flag is therefore passed on as it is, while the other cases negate it.
    case DEVICE_TYPE.DOORLOCK:
      return {
        label: isActive ? statusLock : statusUnlock,
        execution: { command: 'LockUnlock', params: { lock: isActive } },
      };
    // The label gives the present state and the command reverses it: with isActive true the button
    // reads open and sends open: false.
    case DEVICE_TYPE.CURTAIN:
      return {
        label: isActive ? open : close,
        execution: { command: 'OpenClose', params: { open: !isActive } },
      };
    default:
      return { label: isActive ? on : off, execution: { command: 'OnOff', params: { on: !isActive } } };
  }
}

/**
 * Cancel has no handler, so it sends nothing. A failed wake-up request is swallowed, and the user
 * gets no message from here.
 */
export const askToWake = ({ devid }: DeviceRecord): void =>
  systemAlert(deviceStrings.notification, deviceStrings.confirmWakeupDevice, [
    { text: deviceStrings.cancel },
    { text: deviceStrings.confirm, onPress: () => void connection.wakeupDevices([devid]).catch(() => {}) },
  ]);
