/*
 * Lists the parameters of a Z-Wave device and collects edits to them until the user saves. Two
 * lists work together: `reported` is the fixed starting point, and `entries` holds what the user
 * sees and changes. The detail screen returns a checked parameter, which is added to `entries` or
 * replaces the one that was edited. Saving compares both lists and sends the differences in one
 * request.
 */
import { useState } from 'react';
import { connection } from '@/connection';
import { runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useCanEdit } from '@/store/hooks';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ButtonIcon, ButtonOverlay, EditorScreen, FormRow } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import { common } from '@/ui/theme';
import { useDeviceDetail } from '../devices/DeviceDetailRows';
import { getChangedParameters, getReportedParameters, type ParameterEntry } from './parameters';
import { useDeviceWithCurrentHub } from './useDeviceWithCurrentHub';

export function ZwaveParameterList({ device }: { device: DeviceRecord }) {
  const managedDevice = useDeviceWithCurrentHub(device);
  const [canEdit] = useState(useCanEdit());
  // `useDeviceDetail` adds the parameters of the Z-Wave node, which all its endpoints share.
  const detailedDevice = useDeviceDetail(device);
  // Taken once, so later reports from the device change neither the list nor the comparison on
  // saving.
  const [reported] = useState(() => getReportedParameters(detailedDevice));
  /** `isNew` marks parameters that were added on this screen. Only these can be removed. */
  const [entries, setEntries] = useState(() =>
    reported.map((entry) => ({ entry, key: entry.id, isNew: false })),
  );

  const add = () =>
    navigation.open('deviceAddParameterDetail', {
      params: entries.map(({ entry }) => entry),
      // The key is made once and stays the same if the id is edited later. Parameter 7 added to a
      // list of two gets "new 7 2", which can't equal the key of a reported parameter 7.
      onDone: (entry) =>
        setEntries((before) => [...before, { entry, key: `new ${entry.id} ${before.length}`, isNew: true }]),
    });
  // The edited parameter is left out of `params`, because the detail screen would otherwise reject
  // its own id as a duplicate.
  const edit = (key: string, param: ParameterEntry) =>
    navigation.open('deviceAddParameterDetail', {
      param,
      params: entries.filter((other) => other.entry.id !== param.id).map(({ entry }) => entry),
      // The row is found by its key, since the user may have changed the id. `key` and `isNew` are
      // kept, so an added parameter can still be removed.
      onDone: (entry) =>
        setEntries((before) => before.map((other) => (other.key === key ? { ...other, entry } : other))),
    });
  const save = async () => {
    const changed = getChangedParameters(
      entries.map(({ entry }) => entry),
      reported,
    );
    // Without changes no request is made and the screen just closes. Changing a value from 5 to 6
    // and back to 5 counts as no change, unless the parameter is marked for a reset.
    if (changed.length) {
      const { isDone } = await runWithLoading(() => connection.zwaveSetParameter(managedDevice, changed));
      // After a failure the screen stays open, so that the edits aren't lost and can be saved
      // again.
      if (!isDone) return;
    }
    navigation.back();
  };

  return (
    <EditorScreen
      title={deviceStrings.configuaration}
      tabLabel={deviceStrings.addParameter}
      renderRight={
        canEdit
          ? () => <ButtonIcon iconName="add" accessibilityLabel={deviceStrings.addParameter} onPress={add} />
          : undefined
      }
      isList
    >
      <SwipeList
        items={entries}
        getKey={({ key }) => key}
        renderItem={({ entry, key }) => (
          <FormRow
            leftTitle={`${deviceStrings.parameter} ${entry.id}`}
            rightTitle={entry.value}
            onPress={() => edit(key, entry)}
          />
        )}
        getAction={({ key, isNew }) =>
          canEdit && isNew
            ? {
                title: deviceStrings.delete,
                backgroundColor: common().STATUS_LOST_CONNECT_COLOR,
                // Changes just the local list, as a new parameter hasn't been sent yet.
                onPress: () => setEntries((before) => before.filter((other) => other.key !== key)),
              }
            : undefined
        }
        footer={
          canEdit && entries.length > 0 ? <ButtonOverlay title={deviceStrings.save} onPress={save} /> : null
        }
        empty={<EmptyListMessage text={emptyStrings.parameters} canAdd={canEdit} />}
      />
    </EditorScreen>
  );
}
