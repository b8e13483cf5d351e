import { askForPin } from '@/cards/pin/askForPin';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { getPinCode } from '@/store/selectors/homeConfigSelectors';
import { listProtectedDevices } from '@/store/selectors/securitySelectors';
import type { DeviceRecord } from '@/store/types';
import { commonStrings, groupStrings } from '@/strings';
import { ButtonIcon, EditorScreen } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import { common } from '@/ui/theme';
import { disarm } from './arming';
import { SecurityDeviceRow } from './SecurityDeviceRow';

/** Lists the devices that ask for the home's PIN before they react. */
export function ListProtectedDevices() {
  const devices = useAppSelector(listProtectedDevices);
  const store = useAppStore();
  /** Runs the action after the user has entered the home's PIN, or at once if the home is known to have none. */
  const runWithPin = (act: () => void) => (getPinCode(store.getState()) === '' ? act() : askForPin(act));

  const toggle = (device: DeviceRecord) =>
    device.protected === 1 ? runWithPin(() => setProtection(device, 0)) : setProtection(device, 1);
  const remove = async ({ devid }: DeviceRecord) => {
    // Disarms the device first, because the user may not be able to do so later: the arming screen lists only sensors
    // and protected devices.
    if (!(await disarm(store, [devid]))) return;
    await runWithLoading(() => connection.updateInfoDevices([{ devid, protected: -1 }]), {
      done: commonStrings.removeDevicesProtectedSuccess,
      isDone: hasSucceeded,
    });
  };

  return (
    <EditorScreen
      title={commonStrings.protectedDevices}
      tabLabel={commonStrings.setting}
      isList
      renderRight={() => (
        <ButtonIcon
          iconName="add"
          accessibilityLabel={groupStrings.addDevices}
          onPress={() =>
            navigation.open('selectListDevice', {
              typeSelect: 'selectProtectedDevices',
              withOutDevice: devices,
              onDoneSelectDevice: addDevices,
            })
          }
        />
      )}
    >
      <SwipeList
        items={devices}
        getKey={({ devid }) => String(devid)}
        renderItem={(device) => (
          <SecurityDeviceRow
            device={device}
            isOn={device.protected === 1}
            state={device.protected === 1 ? commonStrings.enable : commonStrings.disable}
            onPress={() => toggle(device)}
          />
        )}
        empty={<EmptyListMessage text={emptyStrings.devices} canAdd />}
        getAction={(device) => ({
          title: commonStrings.delete,
          backgroundColor: common().STATUS_LOST_CONNECT_COLOR,
          onPress: () => runWithPin(() => void remove(device)),
        })}
      />
    </EditorScreen>
  );
}

function addDevices(chosen: DeviceRecord[]): void {
  navigation.back();
  const items = chosen.map(({ devid }) => ({ devid, protected: 1, alarm: false }));
  void runWithLoading(() => connection.updateInfoDevices(items), {
    done: commonStrings.addDevicesProtectedSuccess,
    isDone: hasSucceeded,
  });
}

const setProtection = ({ devid }: DeviceRecord, value: 0 | 1) =>
  runWithLoading(() => connection.updateInfoDevices([{ devid, protected: value }]), {
    done: value ? commonStrings.enableDevicesProtectedSuccess : commonStrings.disableDevicesProtectedSuccess,
    isDone: hasSucceeded,
  });
