import type { Id, States } from '@/store/types';
import { isPresent, toInteger, type V1Record } from './frame';
import { AIR_MODES, GESTURES, invertMap, SPEAKER_ACTS } from './valueTables';

/** Reads one trait from a value. Returns an empty object if its fields are missing. */
type Reader = (val: V1Record) => V1Record;

/** Compares with a number that may also arrive as a string. */
const is = (value: unknown, wanted: number): boolean => isPresent(value) && String(value) === String(wanted);
const toNumber = (value: unknown): number => Number.parseFloat(String(value));

const field =
  (convert: (value: unknown) => unknown) =>
  (trait: string, name: string, source: string): Reader =>
  (val) =>
    isPresent(val[source]) ? { [trait]: { [name]: convert(val[source]) } } : {};
const whole = field(toInteger);
const decimal = field(toNumber);
const same = field((value) => value);
const isOne = field((value) => is(value, 1));

/** Skips the reader if the level is -1, which means that there is none. */
const unlessKept =
  (reader: Reader): Reader =>
  (val) =>
    is(val.level, -1) ? {} : reader(val);
const level = (trait: string, name: string): Reader => unlessKept(whole(trait, name, 'level'));

const onOff = field((state) => state === 'on')('OnOff', 'on', 'state');

const opening = field((state) => state === 'on')('OpenClose', 'open', 'state');
/** A curtain that was stopped is neither open nor closed. */
const curtain: Reader = (val) => (val.state === 'stop' ? { StartStop: { start: false } } : opening(val));

const toHex = (part: string): string => toInteger(part).toString(16).padStart(2, '0');
const colour = unlessKept(
  field((value) => String(value).split(':').map(toHex).join(':'))('ColorSpectrum', 'colorSpectrum', 'level'),
);

const whiteLight = [
  onOff,
  whole('ColdWarmColor', 'coldWarmColor', 'coldWarmColor'),
  whole('Brightness', 'brightness', 'brightness'),
  whole('ModeActive', 'modeActive', 'modeActive'),
  whole('ModeConfig', 'modeConfig', 'modeConfig'),
];

const OUR_AIR_MODES = invertMap(AIR_MODES);
const OUR_GESTURES = invertMap(GESTURES);

/** Reads an IR blaster's report about a key. */
const blaster: Reader = ({ act, state, irid, buttonId }) => {
  if (is(act, 0) && is(state, 1)) return { IrStatus: { irStatus: 'learning' } };
  if (!isPresent(irid)) return {};
  const irId = toInteger(irid);
  if (is(act, 5)) return { IrActive: { irActive: irId } };
  if (!is(state, 0) || !(is(act, 0) || is(act, 2))) return {};
  const irConfig = is(act, 0) ? 'learn' : 'delete';
  return { IrStatus: { irStatus: 'idle' }, IrConfig: { irConfig, buttonId, irId } };
};

const speaker: Reader = ({ act, info }) => {
  if (!isPresent(act)) return typeof info === 'object' && info ? info : {};
  const report = SPEAKER_ACTS.get(Number(act));
  if (!report || report.isOrder) return {};
  const { trait, field: name, word, hasValue } = report;
  return { [trait]: { [name]: word ?? info, ...(hasValue && { value: info }) } };
};

const PIN_ACTS = new Map<unknown, string>([
  ['1', 'set'],
  ['2', 'get'],
  ['3', 'clear'],
  ['4', 'update'],
]);
const pinCode: Reader = ({ act, userId, pinCode: code, status }) =>
  isPresent(act) ? { PinCode: { act: PIN_ACTS.get(act), userId, pinCode: code, status } } : {};

const HEAT_WORDS = new Map([
  [-1, 'Underheat'],
  [1, 'Overheat'],
]);
/** Devices report a number, but the conditions of rules contain the word that the app has written. */
const heat = field((value) =>
  ['Underheat', 'Overheat'].includes(value as string)
    ? value
    : (HEAT_WORDS.get(toInteger(value)) ?? 'Normal'),
)('HeatAlarm', 'heatAlarm', 'level');

const smartLock: Reader = ({ trait, ...rest }) => (isPresent(trait) ? { [trait]: rest } : rest);

/** Readers by the hub's number for the device type. The trait that is read last is the one used in a rule's step. */
const READERS = new Map<number, Reader[]>([
  [1, [onOff]],
  [2, [onOff, level('Brightness', 'brightness')]],
  [3, [onOff, level('Speed', 'speed')]],
  [4, [curtain, level('Level', 'level')]],
  [5, [blaster]],
  [6, [onOff, colour, whole('ModeActive', 'modeActive', 'modeActive')]],
  [
    8,
    [
      onOff,
      decimal('Temperature', 'temperature', 'localtemp'),
      field((mode) => OUR_AIR_MODES.get(toInteger(mode)) ?? 0)(
        'TemperatureSetting',
        'temperatureSetting',
        'sysmod',
      ),
      decimal('TemperatureControl', 'temperatureControl', 'coolingset'),
      decimal('TemperatureControl', 'temperatureControl', 'heatingset'),
      whole('Speed', 'speed', 'fanmod'),
      whole('Swing', 'swing', 'fandirect'),
    ],
  ],
  [9, [onOff]],
  [10, [speaker]],
  [11, [isOne('GasAlarm', 'gasAlarm', 'level')]],
  [13, [colour, ...whiteLight]],
  [15, whiteLight],
  [
    123,
    [
      same('CameraEvent', 'eventType', 'eventType'),
      ({ urls, time }) => (isPresent(urls) && isPresent(time) ? { CameraSnapshot: { urls, time } } : {}),
    ],
  ],
  [127, [whole('Battery', 'battery', 'level')]],
  [128, [isOne('PirAlarm', 'pirAlarm', 'level')]],
  [129, [field((value) => is(value, 0))('ContactAlarm', 'csAlarm', 'level')]],
  [130, [whole('Temperature', 'temperature', 'level')]],
  [131, [whole('Humidity', 'humidity', 'level')]],
  [132, [whole('Luminance', 'lux', 'level')]],
  [133, [field((act) => OUR_GESTURES.get(toInteger(act)) ?? toInteger(act))('Act', 'act', 'act')]],
  [134, [isOne('WaterAlarm', 'waterAlarm', 'level')]],
  [135, [isOne('SmokeAlarm', 'smokeAlarm', 'level')]],
  [136, [isOne('COAlarm', 'coAlarm', 'level')]],
  [137, [whole('ShockAlarm', 'shockAlarm', 'level')]],
  [
    138,
    [
      field((state) => state === 'on')('LockUnlock', 'lock', 'state'),
      pinCode,
      whole('Battery', 'battery', 'battery'),
    ],
  ],
  [139, [(val) => (is(val.act, 6) ? same('IrActiveV2', 'irActiveV2', 'irid')(val) : {})]],
  [140, [heat]],
  [141, [decimal('Power', 'power', 'level')]],
  [142, [decimal('Voltage', 'voltage', 'level')]],
  [143, [decimal('Ampe', 'ampe', 'level')]],
  [
    144,
    [
      onOff,
      decimal('Temperature', 'temperature', 'localtemp'),
      whole('TemperatureSetting', 'temperatureSetting', 'sysmod'),
      decimal('TemperatureControl', 'temperatureControl', 'tempset'),
    ],
  ],
  [145, [smartLock]],
]);

/** Converts a device's value into states. Fields that the value lacks are missing in the states. */
export const valToStates = (code: Id, val: V1Record = {}): States =>
  Object.assign({}, ...(READERS.get(toInteger(code)) ?? []).map((read) => read(val)));
