/*
 * Edits the rights of one member in a draft and sends them when the user confirms. Tapping a tile
 * changes one right, and two buttons in a bar grant or clear all of them. These steps touch only
 * the draft, until `done` passes it to shareUser. The comparison of the draft with the opened
 * rights decides whether the confirm button appears and whether the warning about unsaved changes
 * is on.
 */
import isEqual from 'fast-deep-equal';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeviceSelect } from '@/cards';
import { groupByRoom } from '@/cards/tile/groupByRoom';
import { TileSections } from '@/cards/tile/TileGrid';
import { connection } from '@/connection';
import { getDefaultIconDevice, getDeviceName } from '@/devices';
import { isOk, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { getListRemote, listDevice } from '@/store/selectors/deviceSelectors';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import { getListRuleAndScene } from '@/store/selectors/ruleSelectors';
import type { DeviceRecord, HomeUser, Id, RoomRecord } from '@/store/types';
import { userStrings } from '@/strings';
import { Body, ButtonLabelBorder, CustomNavBar, MoreAction, TabPage, TabView } from '@/ui';
import { useUnsavedWarning } from '@/ui/editing/unsavedChanges';
import { useDraft } from '@/ui/editing/useDraft';
import type { MoreActionHandle } from '@/ui/panels/MoreAction';
import { SelectionButton } from './SelectionButton';

/**
 * A HomeUser may lack these lists, but a draft has all three.
 */
type Rights = Required<Pick<HomeUser, 'devices' | 'remotes' | 'rules'>>;

/**
 * A missing list becomes an empty one, so passing {} gives a member without rights.
 */
const getRights = ({ devices = [], remotes = [], rules = [] }: HomeUser): Rights => ({
  devices,
  remotes,
  rules,
});

/** Sorts the ids, so that removing a right and granting it again doesn't count as a change. */
const sortRights = (rights: Rights) => Object.values(rights).map((ids) => [...ids].sort());

/** Screen that sets which devices and remotes of the home a member may see and use. */
export function MemberRights({ user }: { user: HomeUser }) {
  // Used to read the rules at the moment they are needed, so that changes to them don't render
  // this screen again.
  const store = useAppStore();
  const rooms = useAppSelector(roomsSelector);
  const devices = useAppSelector(listDevice);
  const remotes = useAppSelector(getListRemote) as DeviceRecord[];
  const { draft: rights, setDraft: setRights, opened, markSaved } = useDraft(user, getRights);
  // If 'a' is removed from ['a', 'b'] and granted again, the draft holds ['b', 'a']. Sorted, both
  // are equal, so nothing counts as changed.
  const hasChanged = !isEqual(sortRights(rights), sortRights(getRights(opened)));
  useUnsavedWarning(hasChanged);
  const bar = useRef<MoreActionHandle>(null);

  // Removes the id first in both cases, so granting a right twice can't store it twice. Ids are
  // compared as strings, which makes 5 and '5' the same right. The result is built from `before`,
  // not from the `rights` of this render, so quick taps in a row all count.
  const toggle = (list: 'devices' | 'remotes', id: Id, isChosen: boolean) => {
    bar.current?.show({});
    setRights((before) => {
      const others = before[list].filter((other) => String(other) !== String(id));
      return { ...before, [list]: isChosen ? [...others, id] : others };
    });
  };
  // Includes rules and scenes, although no tab shows them. Remotes without an id are left out,
  // because flatMap adds nothing for an empty array.
  const chooseAll = () =>
    setRights(() => ({
      devices: devices.map(({ devid }) => devid),
      remotes: remotes.flatMap(({ remoteid }) => remoteid ?? []),
      rules: getListRuleAndScene(store.getState()).map(({ ruleid }) => ruleid),
    }));
  const done = async () => {
    bar.current?.hide();
    // Empty lists are sent, too. Without the field `devices`, the member would keep all rights to devices.
    const { isDone, isGone } = await runWithLoading(
      () => connection.shareUser([{ userid: user.userid, ...rights }], opened),
      { done: userStrings.successChangeUser, isDone: isOk },
    );
    // The draft is marked as saved only after success, so after a failure the changes and the
    // confirm button remain. `rights` is still the value that was sent, even if a tile was tapped
    // during the request.
    if (isDone) markSaved(rights);
    else if (isGone) navigation.back();
  };

  // Serves both tabs. `getId` is passed in because devices are identified by `devid` and remotes
  // by `remoteid`, and `list` names the part of the draft that a tap changes.
  const renderGrid = (
    list: 'devices' | 'remotes',
    records: readonly DeviceRecord[],
    getId: (record: DeviceRecord) => Id,
  ) => {
    // Built once per render, so each tile needs only a quick lookup. The ids become strings to
    // match the comparison in `toggle`.
    const chosen = new Set(rights[list].map(String));
    return (
      <TileSections
        sections={groupAllByRoom(rooms, records)}
        renderTile={(record, width) => (
          <DeviceSelect
            width={width}
            iconName={getDefaultIconDevice(record)}
            deviceName={getDeviceName(record)}
            isSelect={chosen.has(String(getId(record)))}
            propsCanChangeSelect
            onChangeSelect={(isChosen) => toggle(list, getId(record), isChosen)}
          />
        )}
      />
    );
  };

  // Clearing also empties the rules, not just the two lists on the tabs.
  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar
        title={userStrings.users}
        renderRight={
          hasChanged ? () => <ButtonLabelBorder title={userStrings.done} onPress={done} /> : undefined
        }
      />
      <TabView>
        <TabPage key="devices" tabLabel={userStrings.devices}>
          {renderGrid('devices', devices, ({ devid }) => devid)}
        </TabPage>
        <TabPage key="remotes" tabLabel={userStrings.remotes}>
          {renderGrid('remotes', remotes, ({ remoteid }) => remoteid as Id)}
        </TabPage>
      </TabView>
      <MoreAction
        ref={bar}
        renderContent={() => (
          <View style={styles.bar}>
            <SelectionButton iconName="done_all" title={userStrings.selectAll} onPress={chooseAll} />
            <SelectionButton
              iconName="clear"
              title={userStrings.clearAll}
              onPress={() => setRights(() => getRights({}))}
            />
          </View>
        )}
      />
    </Body>
  );
}

/** Groups the records by room. Those without a room are included, so that rights to them can be removed. */
function groupAllByRoom(rooms: readonly RoomRecord[], records: readonly DeviceRecord[]) {
  const roomIds = new Set(rooms.map(({ roomid }) => String(roomid)));
  // With rooms 1 and 2, a record with `roomid` '2' belongs to a room, while one with 7 or with no
  // `roomid` ends up here.
  const others = records.filter(({ roomid }) => !roomIds.has(String(roomid)));
  // The extra group comes last and is added even when it has no items.
  return [...groupByRoom(rooms, records), { key: 'others', title: userStrings.withoutRoom, items: others }];
}

const styles = StyleSheet.create({ bar: { height: 55, flexDirection: 'row' } });
