/*
 * Feeds devices through the simulated kinds and compares the states that come out: first fixed
 * sequences of commands, then random changes, then which devices of the demo home have a kind, and
 * last the initial statuses. `device` builds a minimal record, `getDemoKind` picks the kind from
 * its type and traits, and `run` chains the commands. The tests share no state, because `control`
 * returns a new status or the given one and never changes it.
 */
import type { DeviceCommand, States } from '@/store/types';
import { getDemoKind, initStatusDevice, initStatusLC } from './demoKinds';
import { DEVICES_SUPPORT } from './devicesSupport';
import { demoData } from './seed/demoData';

const device = (type: string, ...traits: string[]) => ({
  devid: type,
  type,
  traits: traits.map((name) => ({ name })),
});

/**
 * Starts from the kind's initial status and passes each result on to the next command. Without a
 * kind it returns undefined instead of throwing, so a row of the table then fails in the
 * comparison.
 */
const run = (type: string, traits: string[], commands: DeviceCommand[]): States | undefined => {
  const kind = getDemoKind(device(type, ...traits));
  return commands.reduce((status, command) => kind?.control(command, status) ?? {}, kind?.STATE_DEVICE ?? {})
    .states;
};

const command = (name: string, params: Record<string, unknown>): DeviceCommand => ({ command: name, params });
const on = command('OnOff', { on: true });
const off = command('OnOff', { on: false });

// Some rows check that fields stay coupled: a light dimmed to 30 and then switched on ends at 100,
// because `OnOff` sets full brightness. A door lock has no `OnOff` command, so its status stays as
// it was. For sensors the order of `SENSORS` decides, not that of the device's traits, so
// `Battery` wins although `Temperature` is listed first.
test.each<[string, string[], DeviceCommand[], States]>([
  ['SWITCH', [], [off], { OnOff: { on: false } }],
  [
    'LIGHT',
    [],
    [command('Brightness', { brightness: 30 }), on],
    { OnOff: { on: true }, Brightness: { brightness: 100 } },
  ],
  [
    'LIGHT',
    [],
    [command('Brightness', { brightness: 0 })],
    { OnOff: { on: false }, Brightness: { brightness: 0 } },
  ],
  [
    'LIGHT',
    ['Brightness', 'ColorSpectrum'],
    [on],
    { OnOff: { on: true }, ColorSpectrum: { colorSpectrum: 'ff:ff:00' } },
  ],
  [
    'LIGHT',
    ['ColorSpectrum'],
    [command('ColorSpectrum', { colorSpectrum: '00:00:00' })],
    { OnOff: { on: false }, ColorSpectrum: { colorSpectrum: '00:00:00' } },
  ],
  ['FAN', [], [on], { OnOff: { on: true }, Speed: { speed: 2 } }],
  ['FAN', [], [command('Speed', { speed: 0 })], { OnOff: { on: false }, Speed: { speed: 0 } }],
  [
    'CURTAIN',
    [],
    [command('OpenClose', { open: true })],
    { OpenClose: { open: true }, StartStop: { start: false }, Level: { level: 0 } },
  ],
  [
    'CURTAIN',
    [],
    [command('StartStop', { start: true })],
    { OpenClose: { open: false }, StartStop: { start: true }, Level: { level: 80 } },
  ],
  [
    'CURTAIN',
    [],
    [command('Level', { level: 40 })],
    { OpenClose: { open: false }, StartStop: { start: false }, Level: { level: 40 } },
  ],
  [
    'COOKER',
    [],
    [command('TemperatureControl', { temperatureControl: 7 })],
    { OnOff: { on: true }, TemperatureControl: { temperatureControl: 7 }, Temperature: { temperature: 70 } },
  ],
  ['DOORLOCK', [], [on], { LockUnlock: { lock: true } }],
  ['DOORLOCK', [], [command('LockUnlock', { lock: false })], { LockUnlock: { lock: false } }],
  ['SENSOR', ['Temperature', 'Battery'], [off], { Battery: { battery: 100 } }],
  ['SENSOR', ['Luminance', 'PirAlarm'], [off], { PirAlarm: { pirAlarm: true } }],
])('a %s with the traits %j has the right states after the commands %j', (type, traits, commands, states) => {
  expect(run(type, traits, commands)).toEqual(states);
});

test('without a command, every kind of device changes at random within its range', () => {
  // Numbers may have at most one decimal: 30.6 survives the round trip through `toFixed(1)`, 30.65
  // doesn't.
  const isPlausible = (value: unknown) =>
    typeof value !== 'number' || (value >= 0 && value <= 100 && Number(value.toFixed(1)) === value);

  for (const { type, traits } of DEVICES_SUPPORT) {
    const kind = getDemoKind({ devid: 1, type, traits });
    // Each draw starts from the initial status, so the 300 results are independent and not a
    // chain.
    const statuses = Array.from({ length: 300 }, () => kind?.control(undefined, kind.STATE_DEVICE));
    // Flattens two levels: `{ Speed: { speed: 2 } }` becomes `[{ speed: 2 }]` and then `[2]`.
    const values = statuses.flatMap((status) => Object.values(status?.states ?? {}).flatMap(Object.values));
    expect(values.filter((value) => !isPlausible(value))).toEqual([]);
    // Also fails for a type without a kind, whose 300 results are all undefined and make a set of
    // size 1.
    expect(new Set(statuses.map((status) => JSON.stringify(status))).size).toBeGreaterThan(1);
  }
});

test('every device of the demo home is simulated', () => {
  // The speakers are simulated by `botMusic`.
  const devices = demoData.devicesDefault.filter(({ type }) => type !== 'SPEAKER');
  // Compares names instead of a count, so that a failure shows which devices lack a kind.
  expect(devices.filter((device) => !getDemoKind(device)).map(({ name }) => name)).toEqual([]);
});

test('every device gets an initial status, even if it is not simulated', () => {
  const devices = [device('SENSOR', 'Voltage'), device('SPEAKER'), device('FAN')];
  // The keys are types here because `device` uses the type as the id.
  expect(initStatusDevice(devices)).toEqual({
    SENSOR: { status: 1, states: {} },
    SPEAKER: { status: 1, states: {} },
    FAN: { status: 1, states: { OnOff: { on: true }, Speed: { speed: 1 } } },
  });
  expect(initStatusLC(devices)).toEqual({});
});
