import { useRef } from 'react';
import { TileGrid } from '@/cards/tile/TileGrid';
import { confirm, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { formatRepeat } from '@/store/automations/repeatSummary';
import {
  type AutomationForm,
  checkCanSaveRule,
  createAutomation,
  createInputCondition,
  type InputCondition,
  RULE_TYPE,
  toRuleForm,
  toStoredRule,
} from '@/store/automations/ruleForm';
import { useAppSelector, useAppStore, useCanEdit } from '@/store/hooks';
import { getListDevice } from '@/store/selectors/deviceSelectors';
import { listUsers } from '@/store/selectors/homeConfigSelectors';
import { getListScene } from '@/store/selectors/ruleSelectors';
import { isName } from '@/store/services/validators';
import type { Id, RuleRecord } from '@/store/types';
import { ruleStrings } from '@/strings';
import { ActionSheet, DeleteButton, EditorScreen, FormRow, RowGroup, RowInput, RowSwitch } from '@/ui';
import { useDraft } from '@/ui/editing/useDraft';
import { SLOW_PAGE_DEBOUNCE_MS, useDebouncedPress } from '@/ui/press/useDebouncedPress';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { DeviceRuleItem } from '../outputs/DeviceRuleItem';
import { useOutputTiles } from '../outputs/useOutputTiles';
import { useDelayPicker } from '../times/useDelayPicker';
import { deleteAutomation, useSaveAutomation } from '../useSaveAutomation';
import { type OutputScene, RuleSceneList, type RuleSceneListHandle } from './RuleSceneList';

interface RuleEditorProps {
  /** A stored rule, or a copy of one without its id. */
  rule?: Partial<RuleRecord>;
  /** Whether a new rule is a security rule. */
  securityType?: boolean;
  /** Whether the rule is a copy. A copy can be saved without any changes. */
  copyRule?: boolean;
}

const NAME_LENGTH = 30;

/** Creates, edits or deletes a rule. */
export function RuleEditor({ rule: stored, securityType = false, copyRule = false }: RuleEditorProps) {
  const scenes = useAppSelector(getListScene);
  const users = useAppSelector(listUsers);
  const canEdit = useCanEdit();
  const store = useAppStore();
  const logicSheet = useRef<SheetHandle>(null);
  const sceneList = useRef<RuleSceneListHandle>(null);
  const { picker, pickDelay } = useDelayPicker();
  const send = useSaveAutomation();

  const {
    draft: rule,
    setDraft: setRule,
    opened,
    hasChanged,
  } = useDraft(stored, () =>
    stored
      ? toRuleForm(stored, getListDevice(store.getState()), scenes)
      : createRule(securityType ? RULE_TYPE.security : RULE_TYPE.rule),
  );
  const { devices: inputs = [], logic, schedule } = rule.in;
  const { scenes: sceneRefs = [], notify } = rule.out;

  const change = (edit: (last: AutomationForm) => Partial<AutomationForm>) =>
    setRule((last) => ({ ...last, ...edit(last) }));
  const changeIn = (fields: Partial<AutomationForm['in']>) =>
    change((last) => ({ in: { ...last.in, ...fields } }));
  const changeOut = (fields: Partial<AutomationForm['out']>) =>
    change((last) => ({ out: { ...last.out, ...fields } }));

  const save = async () => {
    const error = findRuleError(rule);
    if (error) {
      showMessage(error);
      return;
    }
    await send(toStoredRule(rule), opened, {
      added: ruleStrings.successAddRule,
      edited: ruleStrings.successEditRule,
    });
  };
  const saveSoon = useDebouncedPress(save, SLOW_PAGE_DEBOUNCE_MS);

  const confirmRemoval = (ruleid: Id) =>
    confirm({
      message: ruleStrings.confirmDeleteRule,
      onConfirm: () => void deleteAutomation(ruleid, ruleStrings.successDeleteRule),
    });

  const addInputs = () =>
    navigation.open('selectListDevice', {
      typeSelect: 'ruleSelectDeviceIn',
      withOutDevice: inputs,
      onDoneSelectDevice(devices) {
        navigation.back();
        changeIn({ devices: [...inputs, ...devices.map(createInputCondition)] });
      },
    });
  const editInput = (input: InputCondition) =>
    navigation.open('settingStateDeviceIn', {
      device: input,
      onDone(edited) {
        navigation.back();
        changeIn({ devices: inputs.map((other) => (other === input ? edited : other)) });
      },
    });
  const { addDevices: addOutputs, tiles: outputTiles } = useOutputTiles(rule.out.devices, (edit) =>
    change(({ out }) => ({ out: { ...out, devices: edit(out.devices) } })),
  );
  const addScenes = () =>
    navigation.open('addSceneToRule', {
      listScenes: sceneRefs,
      onDone: (ruleids) =>
        changeOut({ scenes: [...sceneRefs, ...ruleids.map((ruleid) => ({ ruleid, delay: 0 }))] }),
    });
  const changeDelay = ({ ruleid, delay = 0 }: OutputScene) =>
    pickDelay(delay, (seconds) =>
      // Changes the latest list of scenes, because another user may have edited it while the picker was open.
      change(({ out }) => ({
        out: {
          ...out,
          scenes: out.scenes?.map((ref) => (ref.ruleid === ruleid ? { ...ref, delay: seconds } : ref)),
        },
      })),
    );

  const isAnyEnough = Number(logic) === 1;
  return (
    <EditorScreen
      title={rule.ruleid === undefined ? ruleStrings.addRule : stored?.name}
      tabLabel={ruleStrings.infomation}
      isUnchanged={!hasChanged && !copyRule}
      isUnsaved={canEdit && (hasChanged || copyRule)}
      onDone={canEdit ? saveSoon : undefined}
      onScroll={() => sceneList.current?.onScroll()}
      overlay={
        <>
          {picker}
          <ActionSheet
            ref={logicSheet}
            options={[ruleStrings.logicAnd, ruleStrings.logicOr].map((title, index) => ({
              title,
              onPress: () => changeIn({ logic: index }),
            }))}
            bottomTitle={ruleStrings.cancel}
          />
        </>
      }
    >
      <RowGroup>
        <RowInput
          leftTitle={ruleStrings.name}
          leftRightRatio={false}
          placeholder={ruleStrings.ruleName}
          value={rule.name}
          maxLength={NAME_LENGTH}
          editable={canEdit}
          returnKeyType="done"
          onChangeText={(name) => change(() => ({ name }))}
        />
        <RowSwitch
          leftTitle={ruleStrings.security}
          switchDisable={!canEdit}
          isCheck={Number(rule.type) === RULE_TYPE.security}
          onChange={({ checked }) => change(() => ({ type: checked ? RULE_TYPE.security : RULE_TYPE.rule }))}
        />
      </RowGroup>
      <RowGroup>
        <FormRow
          leftTitle={isAnyEnough ? ruleStrings.or : ruleStrings.and}
          subTitle={isAnyEnough ? ruleStrings.logicOr : ruleStrings.logicAnd}
          isLocked={!canEdit}
          onPress={() => logicSheet.current?.show()}
        />
        <FormRow leftTitle={ruleStrings.addInputDevice} isLocked={!canEdit} onPress={addInputs} />
      </RowGroup>
      <TileGrid>
        {[...inputs].sort(compareByDevid).map((input, place, all) => (
          <DeviceRuleItem
            // biome-ignore lint/suspicious/noArrayIndexKey: a device may have several conditions
            key={`${input.devid} ${place - all.findIndex(({ devid }) => String(devid) === String(input.devid))}`}
            showType="ruleIn"
            item={input}
            onPress={canEdit ? () => editInput(input) : undefined}
            onDeleteDevice={() => changeIn({ devices: inputs.filter((other) => other !== input) })}
          />
        ))}
      </TileGrid>
      <RowGroup>
        <FormRow
          leftTitle={ruleStrings.setTimer}
          subTitle={formatRepeat(schedule?.repeat)}
          rightTitle={schedule && [schedule.starttime, schedule.endtime].filter(Boolean).join(' - ')}
          isLocked={!canEdit}
          onPress={() =>
            navigation.open('ruleTimer', {
              schedule,
              onDone(changed) {
                navigation.back();
                changeIn({ schedule: changed });
              },
            })
          }
        />
        <FormRow leftTitle={ruleStrings.addOutputDevice} isLocked={!canEdit} onPress={addOutputs} />
      </RowGroup>
      {outputTiles}
      <RowGroup>
        <FormRow leftTitle={ruleStrings.addOutputScenes} isLocked={!canEdit} onPress={addScenes} />
      </RowGroup>
      <RuleSceneList
        ref={sceneList}
        scenes={listOutputScenes(sceneRefs, scenes)}
        onDelete={({ ruleid }) => changeOut({ scenes: sceneRefs.filter((ref) => ref.ruleid !== ruleid) })}
        onPressDelay={changeDelay}
      />
      <RowGroup>
        <FormRow
          leftTitle={ruleStrings.notification}
          subTitle={notify?.content}
          isLocked={!canEdit}
          onPress={() =>
            navigation.open('ruleNotification', {
              notify,
              users,
              onDone(changed) {
                navigation.back();
                changeOut({ notify: changed });
              },
            })
          }
        />
      </RowGroup>
      {canEdit && rule.ruleid !== undefined && (
        <DeleteButton title={ruleStrings.deleteRule} onPress={() => confirmRemoval(rule.ruleid as Id)} />
      )}
    </EditorScreen>
  );
}

function createRule(type: number): AutomationForm {
  const rule = createAutomation(type);
  return { ...rule, in: { logic: 0, devices: [] }, out: { ...rule.out, scenes: [] } };
}

/** Returns the error message for a rule that can't be saved yet, or undefined. */
function findRuleError(rule: AutomationForm): string | undefined {
  if (!rule.name?.trim()) return ruleStrings.errorRuleNameIsNull;
  if (!isName(rule.name)) return ruleStrings.errorRuleNameHasSymbol;
  return checkCanSaveRule(rule) ? undefined : ruleStrings.errorRuleInputOrOutputIsNull;
}

const compareByDevid = (a: InputCondition, b: InputCondition) => (String(a.devid) < String(b.devid) ? -1 : 1);

/** The scenes of a rule in the order in which they run, with their current names. */
const listOutputScenes = (
  refs: AutomationForm['out']['scenes'] = [],
  scenes: readonly RuleRecord[],
): OutputScene[] =>
  refs
    .flatMap((ref) => {
      const scene = scenes.find(({ ruleid }) => String(ruleid) === String(ref.ruleid));
      return scene ? [{ ...ref, name: scene.name, iconkey: scene.iconkey }] : [];
    })
    .sort((a, b) => (Number(a.delay) || 0) - (Number(b.delay) || 0));
