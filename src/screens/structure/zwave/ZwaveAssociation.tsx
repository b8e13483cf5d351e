/*
 * Shows the association groups of a Z-Wave device, each with tiles for its members, and lets
 * editors add or remove members. A group stores its members as hashes, which are matched with the
 * devices in the store to draw the tiles. Adding goes through the device selection screen and
 * sends the group's complete new list, while removing sends just the hash to take out. Neither
 * changes local state, so the tiles follow the record in the store.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LiveDevice } from '@/cards/live/LiveDevice';
import { TileGrid, tileWidth } from '@/cards/tile/TileGrid';
import { connection } from '@/connection';
import { getDeviceName } from '@/devices';
import { runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getInfoDetailDevice, listDevice } from '@/store/selectors/deviceSelectors';
import type { AssociationGroup, DeviceRecord } from '@/store/types';
import { deviceStrings, groupStrings } from '@/strings';
import { ButtonIcon, EditorScreen } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { common } from '@/ui/theme';
import { useDeviceWithCurrentHub } from './useDeviceWithCurrentHub';

/** The devices that a Z-Wave device controls directly, without a hub. */
export function ZwaveAssociation({ device: passedDevice }: { device: DeviceRecord }) {
  // The stored record is preferred because it shows changes made after the screen was opened. The
  // passed one serves when the store has none.
  const device = useAppSelector((state) => getInfoDetailDevice(state, passedDevice)) ?? passedDevice;
  // Used for the requests, whereas `device` is used for display and comparison.
  const managedDevice = useDeviceWithCurrentHub(device);
  const devices = useAppSelector(listDevice);
  const canEdit = useCanEdit();
  const [name] = useState(getDeviceName(device));
  const { choose, sheet } = useChoiceSheet();
  const groups = device.attr?.paramAssociation?.AssociationGroup ?? [];

  const add = (group: AssociationGroup) => {
    const members = group.hashMember ?? [];
    // Sensors, endpoints of this same device, devices without a hash and present members can't be
    // chosen.
    navigation.open('selectListDevice', {
      typeSelect: 'associantion',
      onlyDevices: devices.filter(
        ({ type, macdev, hash }) =>
          type !== 'SENSOR' && macdev !== device.macdev && !!hash && !members.includes(hash),
      ),
      onDoneSelectDevice(chosen) {
        // The selection screen closes first, so the message or the loading state appears over this
        // screen.
        navigation.back();
        // The present members are included because the request carries the whole group. A device
        // without a hash adds nothing.
        const hashMember = [...members, ...chosen.flatMap(({ hash }) => hash ?? [])];
        // With a maximum of 5 and 4 members, one more device is accepted, but two show the message
        // and nothing is sent. A group without `maxNode` has no limit here. `Number` allows for a
        // limit that is stored as text.
        if (group.maxNode !== undefined && hashMember.length > Number(group.maxNode)) {
          showMessage(deviceStrings.errorMaxNodeAssociantion(group.maxNode));
          return;
        }
        void runWithLoading(
          () => connection.setAssociation(managedDevice, [{ groupId: group.id, hashMember }]),
          {
            done: deviceStrings.addDeviceAssociantionSuccess,
          },
        );
      },
    });
  };
  const remove = ({ id }: AssociationGroup, hash: string) =>
    runWithLoading(
      () => connection.removeDeviceAssociation(managedDevice, [{ groupId: id, hashMember: [hash] }]),
      {
        done: deviceStrings.deleteDeviceAssociantionSuccess,
      },
    );

  return (
    <EditorScreen title={name} tabLabel={deviceStrings.deviceAssociantion} overlay={sheet}>
      {groups.length === 0 && <EmptyListMessage text={emptyStrings.associations} />}
      {groups.map((group) => {
        // The add button below is disabled once the group is full, so the check in `add` matters
        // when several devices are chosen at once.
        const { id, maxNode, hashMember = [] } = group;
        const title = `${deviceStrings.group} ${id}`;
        return (
          <View key={id} style={styles.group}>
            <View style={styles.header}>
              <Text role="heading" style={styles.title}>
                {title}
              </Text>
              {canEdit && (
                <ButtonIcon
                  iconName="add"
                  accessibilityLabel={`${groupStrings.addDevices}: ${title}`}
                  disable={maxNode !== undefined && Number(maxNode) <= hashMember.length}
                  onPress={() => add(group)}
                />
              )}
            </View>
            <TileGrid>
              {hashMember.flatMap((hash) => {
                // A hash without a matching device gets no tile, but it still counts towards the
                // limit and is sent again when members are added.
                const member = devices.find((one) => one.hash === hash);
                if (!member) return [];
                const showMemberOptions = () =>
                  choose([{ title: deviceStrings.deleteDevice, onPress: () => remove(group, hash) }]);
                return (
                  <LiveDevice
                    key={hash}
                    device={member}
                    width={tileWidth}
                    moreMenu={false}
                    onLongPress={canEdit ? showMemberOptions : undefined}
                  />
                );
              })}
            </TileGrid>
          </View>
        );
      })}
    </EditorScreen>
  );
}

/**
 * Read once when the module loads, so these styles keep the colours and sizes of that moment.
 */
const palette = common();

const styles = StyleSheet.create({
  group: { gap: 8 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
});
