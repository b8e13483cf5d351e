import { BLACK_LEVEL } from '@/devices';
import { isPresent, pick, toText, type V1Record } from './frame';
import { AIR_MODES, GESTURES, SPEAKER_ACTS } from './valueTables';

/** A command for a device. Commands for remotes have more fields, for example `arrIr`. */
export interface Step extends V1Record {
  command: string;
  params: V1Record;
}

type Writer = (params: V1Record, type: string | undefined, step: Step) => V1Record;

/** Device types that need a level together with "on" or "off". A level of -1 keeps the current one. */
const TYPES_WITH_LEVEL = ['CURTAIN', 'LIGHT', 'FAN'];
const KEEP_LEVEL = { level: '-1' };

const onOff = (isOn: unknown) => ({ state: isOn ? 'on' : 'off' });
const copyParam =
  (target: string, field = target): Writer =>
  (params) => ({ [target]: params[field] });
const stringifyParam =
  (target: string, field = target): Writer =>
  (params) => ({ [target]: toText(params[field]) });
const alarmLevel =
  (field: string): Writer =>
  (params) => ({ level: params[field] ? '1' : '0' });
const onlyForType =
  (supportedType: string, writer: Writer): Writer =>
  (params, type, step) =>
    type === supportedType ? writer(params, type, step) : {};

/** Copies the parameters and adds the trait's name, as the smart lock expects it. */
const lockCommand =
  (...fields: string[]): Writer =>
  (params, _type, { command }) => ({
    trait: command,
    ...pick(params, fields),
  });
const forLock =
  (lock: Writer, other: Writer = () => ({})): Writer =>
  (params, type, step) =>
    (type === 'QXYALELOCK' ? lock : other)(params, type, step);

const pinCode: Writer = ({ act, ...params }) => {
  if (act === 'set') return { act: '1', ...pick(params, ['userId', 'pinCode']) };
  if (act === 'get') return { act: '2', ...pick(params, ['userId']) };
  return act === 'clear' ? { act: '3', ...pick(params, ['userId']) } : {};
};

const colour: Writer = ({ colorSpectrum }, type) => ({
  level: colorSpectrum
    .split(':')
    .map((part: string) => Number.parseInt(part, 16))
    .join(':'),
  ...(type && TYPES_WITH_LEVEL.includes(type) && onOff(colorSpectrum !== BLACK_LEVEL)),
});

const speakerCommand = (act: number | undefined, info: unknown = '') => ({
  lst: [{ info, act: toText(act) ?? '' }],
});

/**
 * Writes a speaker command that is identified by a keyword. Throws if hubs don't support the keyword, so that the
 * command is sent through the cloud instead.
 */
const namedSpeakerCommand: Writer = (params, _type, { command }) => {
  const found = [...SPEAKER_ACTS].find(
    ([, { trait, field, keyword }]) => trait === command && keyword === params[field],
  );
  if (!found) throw new Error(`no keyword for ${command}`);
  const [act, { hasValue }] = found;
  return speakerCommand(act, hasValue ? params.value : '');
};

const learnKey: Writer = ({ irConfig, buttonId, irId }) => {
  if (irConfig === 'learn') return { irid: '0', act: '0', buttonId: toText(buttonId) };
  if (irConfig === 'stop') return { irid: '0', act: '1' };
  if (irConfig !== 'delete') return {};
  const [devkey, , irview] = String(buttonId).split('__');
  return { irid: toText(irId), act: '2', componentcode: buttonId, irview, devkey };
};

/** Writers of the commands, by trait. */
const WRITERS = new Map<string, Writer>([
  ['IrConfig', onlyForType('IR', learnKey)],
  [
    'IrActiveV2',
    onlyForType('IRV2', ({ irActiveV2 }, _type, step) => ({
      irid: toText(irActiveV2),
      act: '6',
      ...pick(step, ['arrIr', 'stateAcIr']),
    })),
  ],
  [
    'IrActive',
    onlyForType('IR', ({ irActive }, _type, step) => ({
      irid: toText(irActive),
      act: '5',
      ...pick(step, ['stateAcIr']),
    })),
  ],
  ['OnOff', ({ on }, type) => ({ ...onOff(on), ...(type && TYPES_WITH_LEVEL.includes(type) && KEEP_LEVEL) })],
  [
    'Brightness',
    ({ brightness }, type) => {
      if (type === 'LIGHT') return { ...onOff(Number(brightness) !== 0), level: toText(brightness) };
      return type === 'LIGHTV2' ? { brightness: toText(brightness) } : {};
    },
  ],
  ['ColorSpectrum', colour],
  ['ColdWarmColor', stringifyParam('coldWarmColor')],
  ['ModeActive', copyParam('modeActive')],
  ['ModeConfig', copyParam('modeConfig')],
  [
    'Speed',
    ({ speed }, type) => {
      if (type === 'FAN') return { ...onOff(Number(speed) !== 0), level: toText(speed) };
      return type === 'DAIKIN' ? { fanmod: toText(speed) } : {};
    },
  ],
  ['OpenClose', ({ open }) => ({ ...onOff(open), ...KEEP_LEVEL })],
  ['StartStop', ({ start }) => ({ state: start ? 'on' : 'stop', ...KEEP_LEVEL })],
  [
    'Level',
    ({ level }, type) => ({
      ...onOff(Number(level) !== (type === 'CURTAIN' ? 100 : 0)),
      level: toText(level),
    }),
  ],
  ['ConfigSpeaker', namedSpeakerCommand],
  ['PlayController', namedSpeakerCommand],
  [
    'Speaker',
    ({ volume, mute }) => {
      if (isPresent(volume)) return speakerCommand(4, volume);
      return mute ? speakerCommand(5, mute) : speakerCommand(undefined);
    },
  ],
  ['LoopMode', ({ loopMode }) => speakerCommand(6, loopMode)],
  ['ChangeChannel', ({ changeChannel }) => speakerCommand(18, changeChannel)],
  [
    'TemperatureControl',
    ({ temperatureControl }, type) => {
      const target = toText(temperatureControl);
      return type === 'COOKER' ? { tempset: target } : { coolingset: target, heatingset: target };
    },
  ],
  [
    'TemperatureSetting',
    ({ temperatureSetting }, type) => ({
      sysmod: toText((type === 'DAIKIN' && AIR_MODES.get(temperatureSetting)) || temperatureSetting),
    }),
  ],
  ['Swing', stringifyParam('fandirect', 'swing')],
  ['Act', ({ act }) => ({ act: toText(GESTURES.get(act) ?? act) })],
  ['PirAlarm', alarmLevel('pirAlarm')],
  ['ContactAlarm', ({ csAlarm }) => ({ level: csAlarm ? '0' : '1' })],
  [
    'Temperature',
    ({ temperature }, type) => {
      if (type === 'SENSOR') return { level: toText(temperature) };
      return type === 'DAIKIN' ? { localtemp: toText(temperature) } : {};
    },
  ],
  ['Humidity', stringifyParam('level', 'humidity')],
  ['Luminance', stringifyParam('level', 'lux')],
  ['GasAlarm', alarmLevel('gasAlarm')],
  ['COAlarm', alarmLevel('coAlarm')],
  ['SmokeAlarm', alarmLevel('smokeAlarm')],
  ['WaterAlarm', alarmLevel('waterAlarm')],
  ['ShockAlarm', copyParam('level', 'shockAlarm')],
  ['HeatAlarm', copyParam('level', 'heatAlarm')],
  ['Power', copyParam('level', 'power')],
  ['Voltage', copyParam('level', 'voltage')],
  ['Ampe', copyParam('level', 'ampe')],
  ['CameraEvent', copyParam('eventType')],
  ['LockUnlock', forLock(lockCommand('act', 'source', 'userId', 'logIndex'), ({ lock }) => onOff(lock))],
  [
    'PinCode',
    forLock(lockCommand('act', 'name', 'length', 'pinCode', 'source', 'userId', 'logIndex'), pinCode),
  ],
  ['Battery', ({ battery }, type) => (type === 'SENSOR' ? { level: battery } : { battery })],
  ['Language', copyParam('language')],
  ['FingerPrint', forLock(lockCommand('act', 'name', 'source', 'userId', 'logIndex'))],
  ['ArmDisarm', forLock(lockCommand('act', 'source', 'userId', 'logIndex'))],
  ['YaleLockLog', forLock(lockCommand('number', 'logIndex'))],
  ['YaleLockCode', forLock(lockCommand('act', 'pinCode', 'length', 'source', 'userId', 'logIndex'))],
]);

/**
 * Converts one step into the hub's value. Returns an empty object if there is no step or the device type doesn't
 * support the command.
 */
export function executionToVal(step: Partial<Step> | undefined, type: string | undefined): V1Record {
  const write = WRITERS.get(step?.command ?? '');
  return write ? write(step?.params ?? {}, type, step as Step) : {};
}
