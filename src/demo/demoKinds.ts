import { BLACK_LEVEL, DEVICE_TRAIT, DEVICE_TYPE } from '@/devices';
import type { DeviceCommand, DeviceRecord, DeviceStatus, Execution, States } from '@/store/types';
import { copyObject } from './copyObject';
import { SENSOR_FIELDS } from './demoTraits';

/** The initial status and the behaviour of one kind of simulated device. Has no state of its own. */
interface DemoKind {
  STATE_DEVICE: DeviceStatus;
  /** Returns the next status, after a command or, without one, after a random change. */
  control(execution: Execution | undefined, status: DeviceStatus): DeviceStatus;
}

/** Returns a random integer from 0 to n - 1. */
const wholeBelow = (n: number) => Math.floor(Math.random() * n);
const percent = () => Math.random() * 100;
const coin = () => wholeBelow(100) < 50;
/** Returns a random number from 0.0 to 100.0. */
const reading = () => Math.round(Math.random() * 1000) / 10;

/** In percent. */
const CHANCE_OF_CHANGE = 90;

// biome-ignore lint/suspicious/noExplicitAny: each command has parameters of its own
type Commands = Record<string, (params: any, states: States) => States>;

/**
 * Returns the states after a random change, or undefined if the device doesn't change. `dice` is a random number from 0
 * to 100.
 */
type Drift = (states: States, dice: number) => States | undefined;

function actuator(initial: States, commands: Commands, drift: Drift): DemoKind {
  return {
    STATE_DEVICE: { status: 1, states: initial },
    control(execution, status) {
      const { states = {} } = status;
      if (!execution) {
        const drifted = drift(states, percent());
        return drifted ? { status: 1, states: drifted } : { ...status, status: 1 };
      }
      const { command, params } = execution as DeviceCommand;
      const react = commands[command];
      return react ? { ...status, status: 1, states: react(params, states) } : status;
    },
  };
}

const mostly =
  (change: Drift): Drift =>
  (states, dice) =>
    dice < CHANCE_OF_CHANGE ? change(states, dice) : undefined;

const demoOnOff = actuator(
  { OnOff: { on: true } },
  { OnOff: ({ on }, states) => ({ ...states, OnOff: { on } }) },
  mostly((states) => ({ ...states, OnOff: { on: coin() } })),
);

const demoRgb = actuator(
  { OnOff: { on: true }, ColorSpectrum: { colorSpectrum: BLACK_LEVEL } },
  {
    OnOff: ({ on }, states) => ({
      ...states,
      OnOff: { on },
      ColorSpectrum: { colorSpectrum: on ? 'ff:ff:00' : BLACK_LEVEL },
    }),
    ColorSpectrum: ({ colorSpectrum }, states) => ({
      ...states,
      ColorSpectrum: { colorSpectrum },
      OnOff: { on: colorSpectrum !== BLACK_LEVEL },
    }),
  },
  mostly((states) => ({ ...states, OnOff: { on: coin() } })),
);

const demoDimmer = actuator(
  { OnOff: { on: true }, Brightness: { brightness: 65 } },
  {
    OnOff: ({ on }, states) => ({ ...states, OnOff: { on }, Brightness: { brightness: on ? 100 : 0 } }),
    Brightness: ({ brightness }, states) => ({
      ...states,
      Brightness: { brightness },
      OnOff: { on: brightness > 0 },
    }),
  },
  mostly(() => ({ OnOff: { on: coin() }, Brightness: { brightness: wholeBelow(100) } })),
);

const demoFan = actuator(
  { OnOff: { on: true }, Speed: { speed: 1 } },
  {
    OnOff: ({ on }) => ({ Speed: { speed: on ? 2 : 0 }, OnOff: { on } }),
    Speed: ({ speed }) => ({ Speed: { speed }, OnOff: { on: speed > 0 } }),
  },
  mostly((states, dice) => {
    if (dice >= CHANCE_OF_CHANGE / 2) return { ...states, OnOff: { on: coin() } };
    const speed = wholeBelow(4);
    return { ...states, Speed: { speed }, OnOff: { on: speed > 0 } };
  }),
);

/** Level 0 is open, 100 closed. */
const demoCurtain = actuator(
  { OpenClose: { open: false }, StartStop: { start: false }, Level: { level: 80 } },
  {
    OpenClose: ({ open }, states) => ({
      ...states,
      OpenClose: { open },
      StartStop: { start: false },
      Level: { level: open ? 0 : 100 },
    }),
    StartStop: ({ start }, states) => ({ ...states, StartStop: { start }, OpenClose: { open: false } }),
    Level: ({ level }, states) => ({
      ...states,
      Level: { level },
      OpenClose: { open: false },
      StartStop: { start: false },
    }),
  },
  (_, dice) => ({
    Level: { level: wholeBelow(100) },
    OpenClose: { open: dice >= 30 && dice < 60 && coin() },
    StartStop: { start: dice >= 60 && dice < 90 && coin() },
  }),
);

const demoCooker = actuator(
  { OnOff: { on: true }, TemperatureControl: { temperatureControl: 4 }, Temperature: { temperature: 54 } },
  {
    OnOff: ({ on }, states) => ({ ...states, OnOff: { on } }),
    TemperatureControl: ({ temperatureControl }, states) => ({
      ...states,
      TemperatureControl: { temperatureControl },
      Temperature: { temperature: 10 * temperatureControl },
    }),
  },
  mostly(() => ({
    OnOff: { on: coin() },
    Temperature: { temperature: wholeBelow(100) },
    TemperatureControl: { temperatureControl: 2 },
  })),
);

const demoDoorLock = actuator(
  { LockUnlock: { lock: true } },
  { LockUnlock: ({ lock }) => ({ LockUnlock: { lock } }) },
  mostly(() => ({ LockUnlock: { lock: coin() } })),
);

/** Makes a simulated sensor. Any command resets it to its initial reading. */
function sensor(trait: string, field: string, initial: unknown, random: () => unknown): DemoKind {
  const status = (value: unknown): DeviceStatus => ({ status: 1, states: { [trait]: { [field]: value } } });
  return {
    STATE_DEVICE: status(initial),
    control: (execution) => status(execution ? initial : random()),
  };
}

const battery = () => wholeBelow(100);

/** The simulated sensors by trait. For a sensor with several traits, the first match counts. */
const SENSORS = (
  [
    [DEVICE_TRAIT.GasAlarm, true, coin],
    [DEVICE_TRAIT.Battery, 100, battery],
    [DEVICE_TRAIT.Pir, true, coin],
    [DEVICE_TRAIT.ContactSensor, true, coin],
    [DEVICE_TRAIT.Temperature, 30.6, reading],
    [DEVICE_TRAIT.Humidity, 86.8, reading],
    [DEVICE_TRAIT.Luminance, 100, reading],
    [DEVICE_TRAIT.WaterAlarm, true, coin],
    [DEVICE_TRAIT.SmokeAlarm, true, coin],
    [DEVICE_TRAIT.COAlarm, true, coin],
    [DEVICE_TRAIT.ShockAlarm, true, coin],
  ] as const
).map(([trait, initial, random]) => ({
  trait,
  kind: sensor(trait, SENSOR_FIELDS[trait], initial, random),
}));

const KINDS: Record<string, DemoKind> = {
  [DEVICE_TYPE.SWITCH]: demoOnOff,
  [DEVICE_TYPE.FAN]: demoFan,
  [DEVICE_TYPE.CURTAIN]: demoCurtain,
  // The demo home has no air conditioner, but one that the user has added can be switched on and off.
  [DEVICE_TYPE.DAIKIN]: demoOnOff,
  [DEVICE_TYPE.DOORLOCK]: demoDoorLock,
  [DEVICE_TYPE.COOKER]: demoCooker,
  [DEVICE_TYPE.VADRO]: sensor(DEVICE_TRAIT.Act, 'act', 1, () => wholeBelow(10)),
};

export function getDemoKind({ type, traits = [] }: DeviceRecord): DemoKind | undefined {
  const holds = (name: string) => traits.some((trait) => trait.name === name);
  if (type === DEVICE_TYPE.LIGHT) return holds(DEVICE_TRAIT.ColorSpectrum) ? demoRgb : demoDimmer;
  if (type === DEVICE_TYPE.SENSOR) return SENSORS.find(({ trait }) => holds(trait))?.kind;
  return KINDS[type];
}

/** Returns the initial status of each device by its id. */
export const initStatusDevice = (devices: DeviceRecord[]): Record<string, DeviceStatus> =>
  Object.fromEntries(
    devices.map((device) => [
      device.devid,
      copyObject(getDemoKind(device)?.STATE_DEVICE ?? { status: 1, states: {} }),
    ]),
  );

/** Always returns an empty object, because the demo home has no devices that need a special initial status. */
export const initStatusLC = (_devices: DeviceRecord[]): Record<string, DeviceStatus> => ({});
