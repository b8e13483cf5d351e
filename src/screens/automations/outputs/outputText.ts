import { type EditorStates, getStatusDeviceFromVal, getStatusFromExecution } from '@/devices';
import { readAction } from '@/devices/cards/editors/speakerSteps';
import type { OutputAction } from '@/store/automations/outputActions';
import { deviceStrings } from '@/strings';
import { irV2Title } from '../targets/irV2Title';
import { learnedTitle } from '../targets/learnedCommands';

/** The few words that say what a device will be told. */
export function outputText(output: OutputAction): string {
  switch (output.type) {
    case 'COOKER':
      return getStatusFromExecution(output) ?? '';
    case 'IR':
      return learnedTitle(output);
    case 'SPEAKER':
      return deviceStrings.deviceSpeaker[readAction(output.execution).type - 1];
    case 'IRV2':
      return irV2Title(output, output.execution);
    default:
      return isSwitchedOn(output.states) ? deviceStrings.on : getStatusDeviceFromVal(output, output.states);
  }
}

/** A colour light that is only switched on has no colour to name. */
const isSwitchedOn = ({ OnOff, selectOnOff }: EditorStates = {}): boolean => !!selectOnOff && !!OnOff?.on;
