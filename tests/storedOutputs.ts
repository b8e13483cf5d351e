import type { DeviceRecord, Execution, OutputDevice } from '@/store/types';

const trait = (name: string) => ({ name, is_main: true });
const step = (command: string, params: Record<string, unknown>) => ({ command, params });
const onOff = (on: boolean) => step('OnOff', { on });

/**
 * Every kind of device that scenes, rules and schedules can control, with the commands (`execution`) that hubs,
 * templates and older editors have stored for it. An action may also lack its command.
 */
const kinds: [Partial<DeviceRecord> & { type: string }, (Execution | '')[]][] = [
  [{ type: 'SWITCH', traits: [trait('OnOff')] }, [onOff(true), onOff(false), [onOff(true)]]],
  [
    { type: 'LIGHT', traits: [trait('Brightness')] },
    [
      onOff(true),
      onOff(false),
      step('Brightness', { brightness: 0 }),
      step('Brightness', { brightness: 55 }),
    ],
  ],
  [
    { type: 'LIGHT', traits: [trait('ColorSpectrum')] },
    [
      onOff(true),
      onOff(false),
      step('ColorSpectrum', { name: 'rgb', colorSpectrum: 'ff:00:00' }),
      step('ColorSpectrum', { colorSpectrum: '00:00:00' }),
      [onOff(true), step('ColorSpectrum', { colorSpectrum: '0f:00:00' })],
    ],
  ],
  [
    { type: 'LIGHTV2', traits: [trait('Brightness')] },
    [onOff(true), [step('Brightness', { brightness: 20 }), step('ColdWarmColor', { coldWarmColor: 9 })]],
  ],
  [{ type: 'FAN', traits: [trait('Speed')] }, [onOff(true), onOff(false), step('Speed', { speed: 2 })]],
  [
    { type: 'CURTAIN', traits: [trait('Level')] },
    [
      step('Level', { level: 40 }),
      step('OpenClose', { open: false }),
      step('OpenClose', { open: true }),
      step('StartStop', { start: false }),
    ],
  ],
  [{ type: 'DOORLOCK', traits: [trait('LockUnlock')] }, [step('LockUnlock', { lock: true })]],
  [
    { type: 'QXYALELOCK', traits: [trait('LockUnlock')] },
    [step('LockUnlock', { act: 'locked' }), step('LockUnlock', { act: 'unlocked' })],
  ],
  [
    { type: 'DAIKIN', traits: [trait('OnOff')] },
    [onOff(true), [onOff(false)], [onOff(true), step('TemperatureControl', { temperatureControl: 24 })]],
  ],
  [
    { type: 'COOKER', traits: [trait('OnOff')] },
    [onOff(false), [onOff(true), step('TemperatureControl', { temperatureControl: 5 })]],
  ],
  [
    { type: 'SPEAKER', traits: [trait('PlayController')] },
    [[step('PlayController', { controller: 'pause' })], step('PlayController', { controller: 'next' })],
  ],
  [
    { type: 'IR', remoteid: 'learned', irtype: '0', irCommands: [{ buttonId: 'power', commandId: 7 }] },
    [step('IrActive', { irActive: 7 }), step('IrActive', { irActive: 'deleted' })],
  ],
  [
    { type: 'IRV2', remoteid: 'coded', irtype: 'IR_TV' },
    [{ ...step('IrActiveV2', { irActiveV2: '0801' }), arrIr: { buttonid: 'power' } } as Execution, ''],
  ],
];

export const devicesOfAllKinds = kinds.map(
  ([kind], index): DeviceRecord => ({
    devid: kind.remoteid ? 'blaster' : `device-${String(index).padStart(2, '0')}`,
    name: `${kind.type} ${index}`,
    ...kind,
  }),
);

export const storedOutputs: OutputDevice[] = kinds.flatMap(([, executions], index) =>
  [...executions, undefined].map((execution, actionIndex) => {
    const { devid, remoteid } = devicesOfAllKinds[index];
    return { devid, ...(remoteid && { remoteid }), delay: actionIndex * 10, execution };
  }),
);
