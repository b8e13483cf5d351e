import { StyleSheet, View } from 'react-native';
import { getDeletionQuestion, withAllEndpoints } from '@/cards/deviceManagement/changeDevice';
import { LiveDevice } from '@/cards/live/LiveDevice';
import { connection } from '@/connection';
import { DEVICE_TYPE, getDeviceName } from '@/devices';
import { confirm, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useCanEdit } from '@/store/hooks';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import type { ActionSheetOption } from '@/ui/sheets/ActionSheet';
import { common } from '@/ui/theme';
import { DeviceNameLine, useEditableDeviceName } from './DeviceNameLine';
import { blasterOpeners, ROW_HEIGHT } from './DeviceRow';

interface BlasterRowProps {
  device: DeviceRecord;
  /** All devices of the home. Deleting the blaster also deletes the others that belong to the same physical device. */
  devices: readonly DeviceRecord[];
  chooseFrom: (options: readonly ActionSheetOption[]) => void;
}

/** Row of an IR blaster, which sends the codes of IR remotes. Its menu adds new remotes. */
export function BlasterRow({ device, devices, chooseFrom }: BlasterRowProps) {
  const canEdit = useCanEdit();
  const field = useEditableDeviceName(device);
  const [tv, fan, airConditioner] = deviceStrings.irType;
  const learnedRemoteOptions = [
    { title: deviceStrings.addIrTV, leftIconName: 'ic-zw-tv', irtype: '0', name: tv },
    { title: deviceStrings.addIrFan, leftIconName: 'ic-zw-fan', irtype: '1', name: fan },
    { title: deviceStrings.AddIrAir, leftIconName: 'ic-zw-thermostat', irtype: '3', name: airConditioner },
  ].map(({ irtype, name, ...option }) => ({ ...option, onPress: () => addRemote(device, { irtype, name }) }));
  const libraryOption = {
    title: deviceStrings.addIR,
    leftIconName: 'icon-remote',
    onPress: () => navigation.open('irV2ChoseTypeIrControl', { device: { ...device, name: field.name } }),
  };
  const removalOption = {
    title: deviceStrings.removeDevice,
    leftIconName: 'delete',
    onPress: () =>
      confirm({
        message: getDeletionQuestion([device], devices),
        onConfirm: () => runWithLoading(() => connection.deleteDevices(withAllEndpoints([device], devices))),
      }),
  };

  return (
    <View style={styles.row}>
      <LiveDevice
        device={device}
        width={ROW_HEIGHT}
        title={getShortId(device)}
        moreMenu={false}
        scaleOnPress={false}
        openers={blasterOpeners}
      />
      <DeviceNameLine device={device} field={field} />
      {canEdit && (
        <ButtonIcon
          iconName="menu"
          accessibilityLabel={`${deviceStrings.setting}: ${field.name || getShortId(device)}`}
          onPress={() =>
            chooseFrom([
              removalOption,
              ...(device.type === DEVICE_TYPE.IR ? learnedRemoteOptions : [libraryOption]),
            ])
          }
        />
      )}
    </View>
  );
}

const getShortId = (device: DeviceRecord): string =>
  getDeviceName({ ...device, name: undefined }).trim() || String(device.devid).slice(-6);

/**
 * Adds a remote by sending the blaster's record. The hub creates a new remote, because the record has no `remoteid`.
 */
const addRemote = (blaster: DeviceRecord, remoteFields: { irtype: string; name: string }) =>
  runWithLoading(() => connection.addOrEditRemote([{ ...blaster, ...remoteFields }]));

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    gap: 4,
    marginBottom: 12,
    borderRadius: 13,
    overflow: 'hidden',
    backgroundColor: common().DEVICE_BACKGROUND_COLOR_INACTIVE,
  },
});
