import { getStatusDeviceFromVal, getStatusFromExecution } from '@/devices';
import type { OutputAction } from '@/store/automations/outputActions';
import { irV2Title } from '../targets/irV2Title';
import { learnedTitle } from '../targets/learnedCommands';

/** The few words that say what a device will be told. */
export function outputText(output: OutputAction): string {
  switch (output.type) {
    case 'COOKER':
      return getStatusFromExecution(output) ?? '';
    case 'IR':
      return learnedTitle(output);
    case 'IRV2':
      return irV2Title(output, output.execution);
    default:
      return getStatusDeviceFromVal(output, output.states);
  }
}
