import { BLACK_LEVEL } from '@/devices';
import { isPresent, pick, toText, type V1Record } from './frame';
import { AIR_MODES, GESTURES, SPEAKER_ACTS } from './valueTables';

/** One step of an execution. Steps for remotes have fields besides the parameters. */
export interface Step extends V1Record {
  command: string;
  params: V1Record;
}

type Writer = (params: V1Record, type: string | undefined, step: Step) => V1Record;

/** Device types that need a level together with "on" or "off". A level of -1 keeps the current one. */
const LEVELLED = ['CURTAIN', 'LIGHT', 'FAN'];
const KEEP_LEVEL = { level: '-1' };

const onOff = (isOn: unknown) => ({ state: isOn ? 'on' : 'off' });
const copied =
  (target: string, field = target): Writer =>
  (params) => ({ [target]: params[field] });
const written =
  (target: string, field = target): Writer =>
  (params) => ({ [target]: toText(params[field]) });
const alarm =
  (field: string): Writer =>
  (params) => ({ level: params[field] ? '1' : '0' });
const only =
  (wanted: string, writer: Writer): Writer =>
  (params, type, step) =>
    type === wanted ? writer(params, type, step) : {};

/** Copies the parameters and adds the trait's name, as the smart lock expects it. */
const lockOrder =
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
  ...(type && LEVELLED.includes(type) && onOff(colorSpectrum !== BLACK_LEVEL)),
});

const speakerOrder = (act: number | undefined, info: unknown = '') => ({
  lst: [{ info, act: toText(act) ?? '' }],
});

/**
 * Writes a speaker command that is identified by a word. Throws if hubs don't support the word, because a similar
 * command would do something else.
 */
const spoken: Writer = (params, _type, { command }) => {
  const found = [...SPEAKER_ACTS].find(
    ([, { trait, field, word }]) => trait === command && word === params[field],
  );
  if (!found) throw new Error(`no word for ${command}`);
  const [act, { hasValue }] = found;
  return speakerOrder(act, hasValue ? params.value : '');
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
  ['IrConfig', only('IR', learnKey)],
  [
    'IrActiveV2',
    only('IRV2', ({ irActiveV2 }, _type, step) => ({
      irid: toText(irActiveV2),
      act: '6',
      ...pick(step, ['arrIr', 'stateAcIr']),
    })),
  ],
  [
    'IrActive',
    only('IR', ({ irActive }, _type, step) => ({
      irid: toText(irActive),
      act: '5',
      ...pick(step, ['stateAcIr']),
    })),
  ],
  ['OnOff', ({ on }, type) => ({ ...onOff(on), ...(type && LEVELLED.includes(type) && KEEP_LEVEL) })],
  [
    'Brightness',
    ({ brightness }, type) => {
      if (type === 'LIGHT') return { ...onOff(Number(brightness) !== 0), level: toText(brightness) };
      return type === 'LIGHTV2' ? { brightness: toText(brightness) } : {};
    },
  ],
  ['ColorSpectrum', colour],
  ['ColdWarmColor', written('coldWarmColor')],
  ['ModeActive', copied('modeActive')],
  ['ModeConfig', copied('modeConfig')],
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
  ['ConfigSpeaker', spoken],
  ['PlayController', spoken],
  [
    'Speaker',
    ({ volume, mute }) => {
      if (isPresent(volume)) return speakerOrder(4, volume);
      return mute ? speakerOrder(5, mute) : speakerOrder(undefined);
    },
  ],
  ['LoopMode', ({ loopMode }) => speakerOrder(6, loopMode)],
  ['ChangeChannel', ({ changeChannel }) => speakerOrder(18, changeChannel)],
  [
    'TemperatureControl',
    ({ temperatureControl }, type) => {
      const wanted = toText(temperatureControl);
      return type === 'COOKER' ? { tempset: wanted } : { coolingset: wanted, heatingset: wanted };
    },
  ],
  [
    'TemperatureSetting',
    ({ temperatureSetting }, type) => ({
      sysmod: toText((type === 'DAIKIN' && AIR_MODES.get(temperatureSetting)) || temperatureSetting),
    }),
  ],
  ['Swing', written('fandirect', 'swing')],
  ['Act', ({ act }) => ({ act: toText(GESTURES.get(act) ?? act) })],
  ['PirAlarm', alarm('pirAlarm')],
  ['ContactAlarm', ({ csAlarm }) => ({ level: csAlarm ? '0' : '1' })],
  [
    'Temperature',
    ({ temperature }, type) => {
      if (type === 'SENSOR') return { level: toText(temperature) };
      return type === 'DAIKIN' ? { localtemp: toText(temperature) } : {};
    },
  ],
  ['Humidity', written('level', 'humidity')],
  ['Luminance', written('level', 'lux')],
  ['GasAlarm', alarm('gasAlarm')],
  ['COAlarm', alarm('coAlarm')],
  ['SmokeAlarm', alarm('smokeAlarm')],
  ['WaterAlarm', alarm('waterAlarm')],
  ['ShockAlarm', copied('level', 'shockAlarm')],
  ['HeatAlarm', copied('level', 'heatAlarm')],
  ['Power', copied('level', 'power')],
  ['Voltage', copied('level', 'voltage')],
  ['Ampe', copied('level', 'ampe')],
  ['CameraEvent', copied('eventType')],
  ['LockUnlock', forLock(lockOrder('act', 'source', 'userId', 'logIndex'), ({ lock }) => onOff(lock))],
  [
    'PinCode',
    forLock(lockOrder('act', 'name', 'length', 'pinCode', 'source', 'userId', 'logIndex'), pinCode),
  ],
  ['Battery', ({ battery }, type) => (type === 'SENSOR' ? { level: battery } : { battery })],
  ['Language', copied('language')],
  ['FingerPrint', forLock(lockOrder('act', 'name', 'source', 'userId', 'logIndex'))],
  ['ArmDisarm', forLock(lockOrder('act', 'source', 'userId', 'logIndex'))],
  ['YaleLockLog', forLock(lockOrder('number', 'logIndex'))],
  ['YaleLockCode', forLock(lockOrder('act', 'pinCode', 'length', 'source', 'userId', 'logIndex'))],
]);

/**
 * Converts one step into the hub's value. Returns an empty object if there is no step or the device type doesn't
 * support the command.
 */
export function executionToVal(step: Partial<Step> | undefined, type: string | undefined): V1Record {
  const write = WRITERS.get(step?.command ?? '');
  return write ? write(step?.params ?? {}, type, step as Step) : {};
}
