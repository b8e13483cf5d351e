import type { DeviceCardProps } from '@/cards';
import { connection } from '@/connection';
import { getOwnValue } from '@/devices/keyTable';
import { confirm } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { selectSpeaker } from '@/store/actions/speakerActions';
import { getDeviceKey } from '@/store/automations/outputActions';
import { getListDevice } from '@/store/selectors/deviceSelectors';
import { Analitics } from '@/store/services/logs/Analitics';
import { getStore } from '@/store/storeHandle';
import type { DeviceRecord, TessoRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { showVoiceSpeaker } from '../voiceSpeaker/VoiceSpeakerPopup';

/** Functions that open a device's screen, by device type. A tap calls them instead of sending a command. */
export type DeviceOpeners = Readonly<Record<string, (device: DeviceRecord) => void>>;

const screenOpeners: DeviceOpeners = {
  SPEAKER({ devid }) {
    getStore()?.dispatch(selectSpeaker(devid));
    navigation.open('tab_4');
  },
  TESSO: (device) => showVoiceSpeaker(device as unknown as TessoRecord),
  IR: (device) => navigation.open('irDetail', { device }),
  IRV2: (device) => navigation.open('irV2Detail', { device }),
};

/** Returns the callbacks for a device's card. A function in `openers` replaces the one in `screenOpeners`. */
export const createCardCallbacks = (
  device: DeviceRecord,
  openers: DeviceOpeners = {},
): Pick<
  DeviceCardProps,
  | 'isGone'
  | 'onControl'
  | 'canRefreshState'
  | 'onRefreshState'
  | 'onDeviceWakeup'
  | 'onSelectSchedule'
  | 'onSelectHistory'
  | 'onSelectInfo'
> => ({
  isGone() {
    const store = getStore();
    const isThis = (other: DeviceRecord) => getDeviceKey(other) === getDeviceKey(device);
    return !!store && !getListDevice(store.getState()).some(isThis);
  },
  onControl(execution) {
    Analitics.countEvent(device);
    const open = getOwnValue(openers, device.type) ?? getOwnValue(screenOpeners, device.type);
    if (open) open(device);
    // The error can be ignored here, because `controlDevices` has already shown it and ended the card's wait.
    else if (execution) connection.controlDevices(String(device.devid), execution).catch(() => {});
  },
  canRefreshState: () => connection.canRequestStates(),
  onRefreshState() {
    connection.getStatusDevices([device.devid]).catch(() => {});
  },
  onDeviceWakeup() {
    confirm({
      message: deviceStrings.confirmWakeupDevice,
      onConfirm: () => connection.wakeupDevices([device.devid]).catch(() => {}),
    });
  },
  onSelectSchedule: () => navigation.open('schedule', { device }),
  onSelectHistory: () => navigation.open('deviceHistory', { device }),
  onSelectInfo: () => navigation.open('deviceInfo', { device }),
});
