import { useRef, useState } from 'react';
import { UNASSIGNED_ID } from '@/cards/deviceManagement/moveDevices';
import { LiveDevice } from '@/cards/live/LiveDevice';
import { TileGrid, tileWidth } from '@/cards/tile/TileGrid';
import { connection } from '@/connection';
import { confirm, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { createRecordMatcher } from '@/store/edits/createRecordMatcher';
import { withSentChanges } from '@/store/edits/sentChanges';
import { useAppSelector, useAppStore, useCanEdit } from '@/store/hooks';
import { getListDeviceInGroup } from '@/store/selectors/deviceSelectors';
import type { DeviceRecord, GroupRecord } from '@/store/types';
import { deviceStrings, groupStrings } from '@/strings';
import { DeleteButton, EditorScreen, FormRow, RowGroup, RowInput2 } from '@/ui';
import { useDraft } from '@/ui/editing/useDraft';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { checkName, NAME_LENGTH } from '../checkName';
import { canBeGrouped, getMainTraitName } from './canBeGrouped';

const toForm = (group?: GroupRecord) => ({ name: group?.name ?? '' });

/** Edits the name of a group and, once the group is stored, its devices. */
export function GroupEditor({ group }: { group?: GroupRecord }) {
  const [canEdit] = useState(useCanEdit());
  const { draft, setDraft, opened, hasChanged } = useDraft(group, toForm);
  const isSaving = useRef(false);
  const store = useAppStore();
  const [withIds] = useState(() => createRecordMatcher(store, 'groups'));
  const { choose, sheet } = useChoiceSheet();

  const save = async () => {
    const texts = {
      emptyError: groupStrings.errorNameGroupIsNull,
      symbolError: groupStrings.errorNameGroupIsSymbol,
    };
    if (!checkName(draft.name, texts) || isSaving.current) return;
    isSaving.current = true;
    const { canClose } = await runWithLoading(
      () => connection.addOrEditGroup(withIds([{ ...group, name: draft.name.trim(), enable: 1 }]), opened),
      { done: group ? groupStrings.successEditGroup : groupStrings.successAddGroup },
    );
    isSaving.current = false;
    if (canClose) navigation.back();
  };

  return (
    <EditorScreen
      title={groupStrings.groupDevice}
      tabLabel={group ? groupStrings.detailGroup : groupStrings.addGroup}
      isUnchanged={!hasChanged}
      onDone={canEdit ? save : undefined}
      overlay={sheet}
    >
      <RowGroup>
        <RowInput2
          placeholder={groupStrings.nameGroup}
          value={draft.name}
          maxLength={NAME_LENGTH}
          returnKeyType="done"
          autoFocus={!group}
          editable={canEdit}
          onChangeText={(name) => setDraft(() => ({ name }))}
        />
      </RowGroup>
      {group && (
        <Members
          group={group}
          canEdit={canEdit}
          onLongPress={(device) =>
            choose([{ title: deviceStrings.deleteDevice, onPress: () => removeFromGroup(device) }])
          }
        />
      )}
      {group && canEdit && <DeleteButton title={groupStrings.deleteGroup} onPress={() => remove(group)} />}
    </EditorScreen>
  );
}

interface MembersProps {
  group: GroupRecord;
  canEdit: boolean;
  onLongPress: (device: DeviceRecord) => void;
}

function Members({ group, canEdit, onLongPress }: MembersProps) {
  const devices = useAppSelector((state) => getListDeviceInGroup(state, { group }));
  const store = useAppStore();
  /** Returns the group's devices, including those that were just added and that the hub hasn't reported yet. */
  const getLatestDevices = () =>
    getListDeviceInGroup(withSentChanges(store.getState(), ['devices']), { group });
  return (
    <>
      <TileGrid>
        {devices.map((device) => (
          <LiveDevice
            key={device.devid}
            device={device}
            width={tileWidth}
            moreMenu={false}
            onLongPress={canEdit ? () => onLongPress(device) : undefined}
          />
        ))}
      </TileGrid>
      {canEdit && (
        <RowGroup>
          <FormRow
            leftTitle={groupStrings.addDevices}
            onPress={() => addDevices(group, getLatestDevices()[0])}
          />
        </RowGroup>
      )}
    </>
  );
}

function addDevices(group: GroupRecord, first?: DeviceRecord): void {
  const add = async (devices: DeviceRecord[]) => {
    if (!canBeGrouped(first ? [first, ...devices] : devices)) {
      showMessage(groupStrings.errorGroupMoreThenTwoType);
      return;
    }
    const { canClose } = await runWithLoading(
      () => connection.updateInfoDevices(devices.map(({ devid }) => ({ devid, groupid: group.groupid }))),
      { done: groupStrings.successAddDevice },
    );
    if (canClose) navigation.back();
  };
  navigation.open('selectListDevice', {
    typeSelect: 'group',
    withOutGroup: group,
    groupWithDevType: first?.type,
    withMainTrait: first && getMainTraitName(first),
    onDoneSelectDevice: add,
  });
}

const removeFromGroup = ({ devid }: DeviceRecord) =>
  runWithLoading(() => connection.updateInfoDevices([{ devid, groupid: UNASSIGNED_ID }]), {
    done: deviceStrings.successRemoveDevice,
  });

const remove = ({ groupid }: GroupRecord): void =>
  confirm({
    message: groupStrings.confirmDeleteGroupDevice,
    async onConfirm() {
      const { isDone } = await runWithLoading(() => connection.deleteGroups([groupid]), {
        done: groupStrings.successDeleteGroup,
      });
      if (isDone) navigation.back();
    },
  });
