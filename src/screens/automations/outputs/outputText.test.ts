import { getActiveStatusDevice } from '@/devices';
import { openOutputs } from '@/store/automations/outputActions';
import type { DeviceRecord, Execution } from '@/store/types';
import { devicesOfAllKinds } from '../../../../tests/storedOutputs';
import { outputText } from './outputText';

const trait = (name: string) => ({ traits: [{ name, is_main: true }] });
const onOff = (on: boolean) => ({ command: 'OnOff', params: { on } });
const colour = (colorSpectrum: string) => ({ command: 'ColorSpectrum', params: { colorSpectrum } });
const air = (power: number) => ({
  command: 'IrActiveV2',
  params: { irActiveV2: '08' },
  arrIr: { power, mode: 3, temp: 24, fan: 10, swing: 0 },
});
const light = { type: 'LIGHT', ...trait('ColorSpectrum') };
const learned = { type: 'IR', irtype: '0', irCommands: [{ buttonId: 'tv_power', commandId: '22' }] };

test.each<[Partial<DeviceRecord> & { type: string }, Execution, string]>([
  [{ type: 'SWITCH', ...trait('OnOff') }, onOff(true), 'On'],
  [light, onOff(true), 'On'],
  [light, onOff(false), 'Off'],
  [light, colour('00:00:00'), 'Off'],
  [light, colour('ff:00:00'), 'Red'],
  [learned, { command: 'IrActive', params: { irActive: 22 } }, 'Power'],
  [learned, { command: 'IrActive', params: { irActive: 'deleted' } }, ''],
  [{ type: 'SPEAKER' }, [{ command: 'PlayController', params: { controller: 'pause' } }], 'Pause'],
  [{ type: 'IRV2', irtype: 'IR_AC' }, air(0), 'Off'],
  [{ type: 'IRV2', irtype: 'IR_AC' }, air(1), 'Mode:Cool-Temp:24˚C-Fan:Auto-Swing:No'],
])('%j told %j reads "%s"', (device, execution, text) => {
  const [output] = openOutputs([{ devid: 1, execution }], [{ devid: 1, ...device }]);
  expect(outputText(output)).toBe(text);
});

test('without a command no device looks or reads as if it were told something', () => {
  const outputs = openOutputs(devicesOfAllKinds, devicesOfAllKinds);
  expect(outputs).toHaveLength(devicesOfAllKinds.length);
  for (const output of outputs) {
    const claims = [outputText(output).trim(), getActiveStatusDevice(output, output.states)];
    expect([output.name, ...claims]).toEqual([output.name, '', false]);
  }
});
