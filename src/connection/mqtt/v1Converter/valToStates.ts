import type { Id, States } from '@/store/types';
import { isPresent, toInteger, type V1Record } from './frame';
import { AIR_MODES, GESTURES, invertMap, SPEAKER_ACTS } from './valueTables';

/** Converts fields of the hub to a trait of the app: `{ state: 'on' }` becomes `{ OnOff: { on: true } }`. */
type Reader = (val: V1Record) => V1Record;

/** Whether `value` is the expected number or the same number as a string, for example "1". */
const isEqualTo = (value: unknown, expected: number): boolean =>
  isPresent(value) && String(value) === String(expected);
const toNumber = (value: unknown): number => Number.parseFloat(String(value));

/** `convertingReader(toInteger)('Speed', 'speed', 'level')` converts `{ level: '2' }` to `{ Speed: { speed: 2 } }`. */
const convertingReader =
  (convert: (value: unknown) => unknown) =>
  (trait: string, name: string, source: string): Reader =>
  (val) =>
    isPresent(val[source]) ? { [trait]: { [name]: convert(val[source]) } } : {};
const integerReader = convertingReader(toInteger);
const decimalReader = convertingReader(toNumber);
const unchangedReader = convertingReader((value) => value);
const flagReader = convertingReader((value) => isEqualTo(value, 1));

/** Skips the reader if the level is -1, which stands for "keep the current level". */
const skipKeptLevel =
  (reader: Reader): Reader =>
  (val) =>
    isEqualTo(val.level, -1) ? {} : reader(val);
const levelReader = (trait: string, name: string): Reader =>
  skipKeptLevel(integerReader(trait, name, 'level'));

const onOff = convertingReader((state) => state === 'on')('OnOff', 'on', 'state');

const readOpening = convertingReader((state) => state === 'on')('OpenClose', 'open', 'state');
/** A curtain that was stopped is neither open nor closed. */
const curtain: Reader = (val) => (val.state === 'stop' ? { StartStop: { start: false } } : readOpening(val));

const toHex = (part: string): string => toInteger(part).toString(16).padStart(2, '0');
const colour = skipKeptLevel(
  convertingReader((value) => String(value).split(':').map(toHex).join(':'))(
    'ColorSpectrum',
    'colorSpectrum',
    'level',
  ),
);

const whiteLight = [
  onOff,
  integerReader('ColdWarmColor', 'coldWarmColor', 'coldWarmColor'),
  integerReader('Brightness', 'brightness', 'brightness'),
  integerReader('ModeActive', 'modeActive', 'modeActive'),
  integerReader('ModeConfig', 'modeConfig', 'modeConfig'),
];

const APP_AIR_MODES = invertMap(AIR_MODES);
const APP_GESTURES = invertMap(GESTURES);

/** Reads an IR blaster's report that it is learning a button's code, or has learned, deleted or sent one. */
const blaster: Reader = ({ act, state, irid, buttonId }) => {
  if (isEqualTo(act, 0) && isEqualTo(state, 1)) return { IrStatus: { irStatus: 'learning' } };
  if (!isPresent(irid)) return {};
  const irId = toInteger(irid);
  if (isEqualTo(act, 5)) return { IrActive: { irActive: irId } };
  if (!isEqualTo(state, 0) || !(isEqualTo(act, 0) || isEqualTo(act, 2))) return {};
  const irConfig = isEqualTo(act, 0) ? 'learn' : 'delete';
  return { IrStatus: { irStatus: 'idle' }, IrConfig: { irConfig, buttonId, irId } };
};

const speaker: Reader = ({ act, info }) => {
  if (!isPresent(act)) return typeof info === 'object' && info ? info : {};
  const report = SPEAKER_ACTS.get(Number(act));
  if (!report || report.isSendOnly) return {};
  const { trait, field: name, keyword, hasValue } = report;
  return { [trait]: { [name]: keyword ?? info, ...(hasValue && { value: info }) } };
};

const PIN_ACTS = new Map<unknown, string>([
  ['1', 'set'],
  ['2', 'get'],
  ['3', 'clear'],
  ['4', 'update'],
]);
const pinCode: Reader = ({ act, userId, pinCode: code, status }) =>
  isPresent(act) ? { PinCode: { act: PIN_ACTS.get(act), userId, pinCode: code, status } } : {};

const HEAT_STATES = new Map([
  [-1, 'Underheat'],
  [1, 'Overheat'],
]);
/** Sensors report 1 for "Overheat". Rules contain the text itself, because the app has written it. */
const heat = convertingReader((value) =>
  ['Underheat', 'Overheat'].includes(value as string)
    ? value
    : (HEAT_STATES.get(toInteger(value)) ?? 'Normal'),
)('HeatAlarm', 'heatAlarm', 'level');

const smartLock: Reader = ({ trait, ...rest }) => (isPresent(trait) ? { [trait]: rest } : rest);

/**
 * Readers by the hub's number for the device type. Their order matters for the actions of rules, where only the last
 * trait is used: `{ state: 'on', level: '40' }` becomes a `Brightness` command.
 */
const READERS = new Map<number, Reader[]>([
  [1, [onOff]],
  [2, [onOff, levelReader('Brightness', 'brightness')]],
  [3, [onOff, levelReader('Speed', 'speed')]],
  [4, [curtain, levelReader('Level', 'level')]],
  [5, [blaster]],
  [6, [onOff, colour, integerReader('ModeActive', 'modeActive', 'modeActive')]],
  [
    8,
    [
      onOff,
      decimalReader('Temperature', 'temperature', 'localtemp'),
      convertingReader((mode) => APP_AIR_MODES.get(toInteger(mode)) ?? 0)(
        'TemperatureSetting',
        'temperatureSetting',
        'sysmod',
      ),
      decimalReader('TemperatureControl', 'temperatureControl', 'coolingset'),
      decimalReader('TemperatureControl', 'temperatureControl', 'heatingset'),
      integerReader('Speed', 'speed', 'fanmod'),
      integerReader('Swing', 'swing', 'fandirect'),
    ],
  ],
  [9, [onOff]],
  [10, [speaker]],
  [11, [flagReader('GasAlarm', 'gasAlarm', 'level')]],
  [13, [colour, ...whiteLight]],
  [15, whiteLight],
  [
    123,
    [
      unchangedReader('CameraEvent', 'eventType', 'eventType'),
      ({ urls, time }) => (isPresent(urls) && isPresent(time) ? { CameraSnapshot: { urls, time } } : {}),
    ],
  ],
  [127, [integerReader('Battery', 'battery', 'level')]],
  [128, [flagReader('PirAlarm', 'pirAlarm', 'level')]],
  [129, [convertingReader((value) => isEqualTo(value, 0))('ContactAlarm', 'csAlarm', 'level')]],
  [130, [integerReader('Temperature', 'temperature', 'level')]],
  [131, [integerReader('Humidity', 'humidity', 'level')]],
  [132, [integerReader('Luminance', 'lux', 'level')]],
  [133, [convertingReader((act) => APP_GESTURES.get(toInteger(act)) ?? toInteger(act))('Act', 'act', 'act')]],
  [134, [flagReader('WaterAlarm', 'waterAlarm', 'level')]],
  [135, [flagReader('SmokeAlarm', 'smokeAlarm', 'level')]],
  [136, [flagReader('COAlarm', 'coAlarm', 'level')]],
  [137, [integerReader('ShockAlarm', 'shockAlarm', 'level')]],
  [
    138,
    [
      convertingReader((state) => state === 'on')('LockUnlock', 'lock', 'state'),
      pinCode,
      integerReader('Battery', 'battery', 'battery'),
    ],
  ],
  [139, [(val) => (isEqualTo(val.act, 6) ? unchangedReader('IrActiveV2', 'irActiveV2', 'irid')(val) : {})]],
  [140, [heat]],
  [141, [decimalReader('Power', 'power', 'level')]],
  [142, [decimalReader('Voltage', 'voltage', 'level')]],
  [143, [decimalReader('Ampe', 'ampe', 'level')]],
  [
    144,
    [
      onOff,
      decimalReader('Temperature', 'temperature', 'localtemp'),
      integerReader('TemperatureSetting', 'temperatureSetting', 'sysmod'),
      decimalReader('TemperatureControl', 'temperatureControl', 'tempset'),
    ],
  ],
  [145, [smartLock]],
]);

/** Converts a device's value into states. Fields that the value lacks are missing in the states. */
export const valToStates = (code: Id, val: V1Record = {}): States =>
  Object.assign({}, ...(READERS.get(toInteger(code)) ?? []).map((read) => read(val)));
