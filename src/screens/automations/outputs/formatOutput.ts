import { getSpeakerActionTitle, parseSpeakerAction } from '@/cards/editors/speakerAction';
import {
  chooseStepEditor,
  DEVICE_TRAIT,
  getStatusDeviceFromVal,
  getStatusFromExecution,
  type StepEditorName,
} from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import { deviceStrings } from '@/strings';
import { getIrV2Title } from '../targets/getIrV2Title';
import { getLearnedCommandTitle } from '../targets/learnedCommands';

function formatStates(output: OutputAction): string {
  // The command to stop a curtain is read from `execution`, because the states contain only the curtain's position.
  const isStop = [output.execution]
    .flat()
    .some((step) => step && step.command === DEVICE_TRAIT.StartStop && !step.params?.start);
  return isStop ? deviceStrings.stopTitle : getStatusDeviceFromVal(output, output.states);
}

/** Functions that describe an action, keyed by the editor in which the user chooses the action. */
const stepFormatters: { [Name in StepEditorName]: (output: OutputAction) => string } = {
  CookerExecutionEditor: (output) => getStatusFromExecution(output) ?? '',
  IrV1CommandSelect: getLearnedCommandTitle,
  IrV2CommandSelect: (output) => getIrV2Title(output, output.execution),
  // `formatStates` is empty if the action switches the air conditioner on without setting a temperature.
  StatusAirConditioner: (output) => formatStates(output) || deviceStrings.on,
  StatusSpeaker: ({ execution }) => getSpeakerActionTitle(parseSpeakerAction(execution)) ?? '',
};

/** Describes in a few words what the device will do. */
export function formatOutput(output: OutputAction): string {
  const editor = chooseStepEditor(output);
  return editor ? stepFormatters[editor](output) : formatStates(output);
}
