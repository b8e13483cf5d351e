import { useState } from 'react';
import { StatusOptions } from '@/cards/editors/StatusOptions';
import { CONDITION_DEVICE, getArrayStatusDevice, getDeviceName, getEnableCondition } from '@/devices';
import { hasStepEditor } from '@/store/automations/outputActions';
import { type InputCondition, toConditionStates } from '@/store/automations/ruleForm';
import type { States } from '@/store/types';
import { ruleStrings } from '@/strings';
import { EditorScreen, RowLabel } from '@/ui';
import { useHasChanged } from '@/ui/editing/useHasChanged';
import { DeviceStateEditor } from '../targets/DeviceStateEditor';
import { ConditionRows } from './ConditionRows';
import { DaikinRuleInput } from './DaikinRuleInput';

interface RuleInputStateEditorProps {
  device: InputCondition;
  /** Called with the edited condition. Has to close the screen. */
  onDone?: (device: InputCondition) => void;
}

/** Edits the state that a device has to report to trigger a rule. */
export function RuleInputStateEditor({ device: initialDevice, onDone }: RuleInputStateEditorProps) {
  const [device, setDevice] = useState(() => ({
    ...initialDevice,
    cond: Number(initialDevice.cond) || getEnableCondition(initialDevice).cond,
  }));
  const [hasChange, setHasChange] = useState(false);
  const [isPanning, setIsPanning] = useState(false);

  const change = (fields: { states?: States; cond?: number }) => {
    setHasChange(true);
    setDevice((last) => ({ ...last, ...fields }));
  };
  /**
   * Resets the comparison to "equal" if the user changes from a level to "On" or "Off", because these can't be compared
   * by "less" or "greater".
   */
  const changeStates = (chosenStates: States) => {
    const states = toConditionStates(device, chosenStates);
    const isComparisonInvalid = !isAmount(states) && device.cond >= CONDITION_DEVICE.LESS;
    change(isComparisonInvalid ? { states, cond: CONDITION_DEVICE.EQUAL } : { states });
  };
  return (
    <EditorScreen
      title={getDeviceName(device)}
      tabLabel={ruleStrings.infomation}
      isUnchanged={!hasChange}
      isUnsaved={useHasChanged(device)}
      onDone={() => onDone?.(device)}
      isScrollEnabled={!isPanning}
    >
      {device.type === 'DAIKIN' ? (
        <DaikinRuleInput device={device} onChange={change} />
      ) : (
        <>
          <RowLabel leftTitle={ruleStrings.statusOfDevice} />
          {hasStepEditor(device) ? (
            // `StatusOptions` replaces the device's own editor, because that editor offers commands. A condition needs
            // states that the device can report.
            <StatusOptions
              states={device.states}
              arrayStatus={getArrayStatusDevice(device)}
              onChange={changeStates}
            />
          ) : (
            <DeviceStateEditor device={device} onChangeVal={changeStates} onPan={setIsPanning} />
          )}
          <ConditionRows
            cond={device.cond}
            isAmount={isAmount(device.states)}
            onChange={getEnableCondition(device).enableCondition ? (cond) => change({ cond }) : undefined}
          />
        </>
      )}
    </EditorScreen>
  );
}

const isAmount = (states: States = {}) => Object.keys(states).join() !== 'OnOff';
