/*
 * Form that creates, edits and deletes a scene. A stored scene or a set of defaults is turned into
 * a draft, and the rows, the output tiles and the pickers opened from here change only that draft.
 * Saving checks the draft, converts it to its stored form and sends it. Chosen voice commands live
 * outside the draft, because they are linked by separate actions that need the id of the saved
 * scene. Users without the right to edit see the same form with its rows locked.
 */
import { useState } from 'react';
import { getIconScene } from '@/devices';
import { confirm, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { brandConfig } from '@/platform/environment/brand';
import { tessoMapButtonWithScene, tessoUnlinkButton } from '@/store/actions/tessoActions';
import {
  createOutputAction,
  type OutputAction,
  sortOutputs,
  toOutputActions,
  toStoredOutput,
} from '@/store/automations/outputActions';
import {
  type AutomationForm,
  createAutomation,
  RULE_TYPE,
  toAutomationForm,
  toStoredAutomation,
} from '@/store/automations/ruleForm';
import { useAppDispatch, useAppSelector, useAppStore, useCanEdit } from '@/store/hooks';
import { getListDevice } from '@/store/selectors/deviceSelectors';
import { getDetailRooms } from '@/store/selectors/roomSelectors';
import type { TessoButton } from '@/store/slices/tesso';
import type { DeviceRecord, Id, RuleRecord } from '@/store/types';
import { sceneStrings } from '@/strings';
import { DeleteButton, EditorScreen, FormRow, RowGroup, RowInput, RowSwitch } from '@/ui';
import { useDraft } from '@/ui/editing/useDraft';
import { SLOW_PAGE_DEBOUNCE_MS, useDebouncedPress } from '@/ui/press/useDebouncedPress';
import { useOutputTiles } from '../outputs/useOutputTiles';
import { deleteAutomation, useSaveAutomation } from '../useSaveAutomation';
import { checkSceneName, NAME_LENGTH } from './checkSceneName';
import { getRemindTitle, getRepeatTitle, getTimerTitle } from './sceneTexts';
import { VoiceCommandRow } from './VoiceCommandRow';

interface SceneEditorProps {
  /** A stored scene, or a copy of one without its id. */
  scene?: Partial<RuleRecord>;
  /** Initial fields of a new scene. */
  pass_scene?: Partial<AutomationForm>;
  /** Called after the given `scene` has been saved. */
  onDoneEditScene?: () => void;
}

/** Creates, edits or deletes a scene. */
export function SceneEditor({ scene: stored, pass_scene, onDoneEditScene }: SceneEditorProps) {
  const user = useAppSelector(({ config }) => config.userInfo);
  const canEdit = useCanEdit();
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const send = useSaveAutomation();

  // The devices are read once from the store inside the callback. This read doesn't subscribe, so
  // it causes no render of the form when a device changes.
  const {
    draft: scene,
    setDraft: setScene,
    opened,
    hasChanged,
  } = useDraft(stored, () => createSceneForm(stored, pass_scene, getListDevice(store.getState())));
  // Derived from the draft and not from the stored scene, so the room row shows a choice that
  // isn't saved yet.
  const rooms = useAppSelector((state) => getDetailRooms(state, { scene }));
  /**
   * The voice commands that the user has chosen, or undefined if the user hasn't changed them. Unchanged commands
   * aren't saved, because the loaded list may be outdated, and saving it could unlink newer commands.
   */
  const [chosenButtons, setChosenButtons] = useState<TessoButton[]>();

  // Merges into the latest draft, so two changes made before the next render both survive. The
  // merge is shallow: a caller that changes `in` or `out` has to pass the whole object.
  const change = (fields: Partial<AutomationForm>) => setScene((last) => ({ ...last, ...fields }));
  // Edits of the outputs go through here so that they stay sorted. The rest of `out`, such as
  // `notify`, is kept.
  const changeOutputs = (edit: (outputs: OutputAction[]) => OutputAction[]) =>
    setScene((last) => ({ ...last, out: { ...last.out, devices: sortOutputs(edit(last.out.devices)) } }));

  // Runs in a fixed order: both checks come before anything is sent, and the voice commands and
  // `onDoneEditScene` wait for a successful save.
  const save = async () => {
    if (!checkSceneName(scene.name)) return;
    if (scene.out.devices.length === 0) {
      showMessage(sceneStrings.errorDeviceOutputIsNull);
      return;
    }
    // The name is trimmed only in the record. The draft keeps the text as typed, so the input
    // doesn't lose a space while the user is still writing.
    const record = toStoredAutomation({ ...scene, name: scene.name?.trim() });
    const texts = { added: sceneStrings.successAddScene, edited: sceneStrings.successEditScene };
    // After a failed save nothing else happens. The draft and the chosen commands stay in place
    // for another try.
    if (!(await send(record, opened, texts))) return;
    const { ruleid } = record;
    // Undefined commands were never touched and are skipped. An empty list means that the user has
    // unticked all of them, so the scene is unlinked. Choosing commands 3 and 8 maps `btn_ids: [3,
    // 8]` to the scene, while choosing none sends only its `rule_id`.
    if (ruleid !== undefined && chosenButtons) {
      const btn_ids = chosenButtons.map(({ btn_id }) => btn_id);
      dispatch(
        btn_ids.length > 0
          ? tessoMapButtonWithScene({ btn_ids, rule_id: ruleid })
          : tessoUnlinkButton({ rule_id: ruleid }),
      );
    }
    // Also true for a copy without an id, because `stored` is then set as well.
    if (stored) onDoneEditScene?.();
  };
  // Without the debounce, quick repeated presses could each start a save, and a new scene could be
  // sent twice.
  const saveSoon = useDebouncedPress(save, SLOW_PAGE_DEBOUNCE_MS);

  // Takes the id as an argument because a draft may have none. The delete button is rendered only
  // when there is one.
  const confirmRemoval = (ruleid: Id) =>
    confirm({
      message: sceneStrings.confirmDeleteScene,
      onConfirm: () => void deleteAutomation(ruleid, sceneStrings.successDeleteScene),
    });

  const { addDevices, tiles } = useOutputTiles(scene.out.devices, changeOutputs);

  // Favourites are stored per user, under the user id as a string.
  const favouriteKey = String(user.id);
  // Sets the common flag and the entry of this user, and keeps the entries of other users. If user
  // 12 switches it on while the map is { 7: '1' }, the map becomes { 7: '1', 12: '1' }. The switch
  // below reads only the user's own entry.
  const changeFavourite = (isFavourite: boolean) => {
    const flag = isFavourite ? '1' : '0';
    change({ shortcut: flag, shortcut_by_user: { ...scene.shortcut_by_user, [favouriteKey]: flag } });
  };

  return (
    <EditorScreen
      title={stored ? stored.name : sceneStrings.settingScene}
      tabLabel={stored ? sceneStrings.sceneInfo : sceneStrings.addScene}
      onDone={canEdit ? saveSoon : undefined}
      isUnsaved={canEdit && (hasChanged || !!chosenButtons)}
    >
      <RowGroup>
        <RowInput
          leftTitle={sceneStrings.sceneName}
          leftRightRatio={false}
          placeholder={sceneStrings.sceneName}
          value={scene.name}
          maxLength={NAME_LENGTH}
          editable={canEdit}
          returnKeyType="done"
          onChangeText={(name) => change({ name })}
        />
        <FormRow leftTitle={sceneStrings.addDevice} isLocked={!canEdit} onPress={addDevices} />
      </RowGroup>
      {tiles}
      <RowGroup>
        <FormRow
          isLocked={!canEdit}
          leftTitle={sceneStrings.icon}
          leftIconName={getIconScene(scene.iconkey).icon}
          onPress={() =>
            navigation.open('sceneIcon', {
              iconkey: scene.iconkey,
              // The icon picker only reports the key, so the page has to be closed here.
              onDone(iconkey) {
                navigation.back();
                change({ iconkey });
              },
            })
          }
        />
        <FormRow
          isLocked={!canEdit}
          leftTitle={sceneStrings.timer}
          subTitle={getRepeatTitle(scene.in)}
          rightTitle={getTimerTitle(scene.in)}
          onPress={() =>
            navigation.open('sceneTimer', {
              schedule: scene.in.schedule,
              onDone(schedule) {
                navigation.back();
                change({ in: { ...scene.in, schedule } });
              },
            })
          }
        />
        <FormRow
          isLocked={!canEdit}
          leftTitle={sceneStrings.remind}
          {...getRemindTitle(scene.out.notify)}
          onPress={() =>
            navigation.open('sceneRemind', {
              notify: scene.out.notify,
              user,
              // `notify` shares `out` with the devices, so it is merged into the latest `out`
              // instead of replacing it.
              onDone(notify) {
                navigation.back();
                setScene((last) => ({ ...last, out: { ...last.out, notify } }));
              },
            })
          }
        />
        {brandConfig.isVesk && canEdit && scene.ruleid !== undefined && (
          <VoiceCommandRow ruleid={scene.ruleid} chosen={chosenButtons} onChoose={setChosenButtons} />
        )}
        {canEdit && (
          <RowSwitch
            leftTitle={sceneStrings.shortcut}
            isCheck={Number(scene.shortcut_by_user?.[favouriteKey]) === 1}
            onChange={({ checked }) => changeFavourite(checked)}
          />
        )}
        <FormRow
          isLocked={!canEdit}
          leftTitle={sceneStrings.room}
          rightTitle={rooms.map(({ name }) => name).join(', ') || sceneStrings.selectRoom}
          onPress={() =>
            navigation.open('chooseRoomInScene', {
              roomsInScene: rooms,
              onDoneSelectRoom(chosen) {
                navigation.back();
                // The draft holds only the room ids. `getDetailRooms` turns them back into the
                // records whose names the row shows.
                change({ rooms: chosen.map(({ roomid }) => roomid) });
              },
            })
          }
        />
      </RowGroup>
      {canEdit && scene.ruleid !== undefined && (
        <DeleteButton title={sceneStrings.deleteScene} onPress={() => confirmRemoval(scene.ruleid as Id)} />
      )}
    </EditorScreen>
  );
}

/**
 * Builds the first draft. A stored scene takes precedence, and `passed` is then ignored. In both
 * cases the outputs end up sorted, as `changeOutputs` keeps them later.
 */
function createSceneForm(
  stored: SceneEditorProps['scene'],
  passed: SceneEditorProps['pass_scene'],
  devices: DeviceRecord[],
): AutomationForm {
  if (stored) {
    const scene = toAutomationForm(stored, devices);
    return { ...scene, out: { ...scene.out, devices: sortOutputs(scene.out.devices) } };
  }
  // The passed fields come last, so they override the defaults, including the null `roomid`. A
  // passed `out` replaces the default one as a whole.
  const scene: AutomationForm = { ...createAutomation(RULE_TYPE.scene), roomid: null, ...passed };
  // `createOutputAction` adds the initial action of each device. The actions are then converted to their stored form
  // and back, so that the tiles show exactly what will be saved.
  const outputs = scene.out.devices.map((device) => toStoredOutput(createOutputAction(device)));
  return { ...scene, out: { ...scene.out, devices: sortOutputs(toOutputActions(outputs, devices)) } };
}
