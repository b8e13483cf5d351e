import {
  type EditorStates,
  getColorFromLevel,
  getStatusDeviceFromVal,
  getStatusFromExecution,
} from '@/devices';
import { readAction } from '@/devices/cards/editors/speakerSteps';
import { colorName } from '@/devices/cards/kinds/colour/colorName';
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
      return colourText(output.states) ?? getStatusDeviceFromVal(output, output.states);
  }
}

/** Nothing for devices without a colour. Black is how a colour light is off. */
function colourText({ ColorSpectrum, selectOnOff }: EditorStates = {}): string | undefined {
  const colour = ColorSpectrum?.colorSpectrum;
  if (!colour) return undefined;
  if (colour === '00:00:00') return deviceStrings.off;
  return selectOnOff ? deviceStrings.on : colorName(getColorFromLevel(String(colour)));
}
