import { BLACK_LEVEL, DEVICE_TRAIT, DEVICE_TYPE } from '@/devices';
import type { DeviceCommand, DeviceRecord, DeviceStatus, Execution, States } from '@/store/types';
import { copyObject } from './copyObject';
import { SENSOR_FIELDS } from './demoTraits';

/** The initial status and the behaviour of one kind of simulated device. Has no state of its own. */
interface DemoKind {
  STATE_DEVICE: DeviceStatus;
  /** Returns the status after the command. Without a command, the status changes at random. */
  control(execution: Execution | undefined, status: DeviceStatus): DeviceStatus;
}

/** Returns a random integer from 0 to n - 1. */
const randomInteger = (n: number) => Math.floor(Math.random() * n);
const randomPercent = () => Math.random() * 100;
const randomBoolean = () => randomInteger(100) < 50;
/** Returns a random number from 0.0 to 100.0. */
const randomReading = () => Math.round(Math.random() * 1000) / 10;

/** In percent. */
const CHANCE_OF_CHANGE = 90;

// biome-ignore lint/suspicious/noExplicitAny: each command has parameters of its own
type Commands = Record<string, (params: any, states: States) => States>;

/**
 * Returns the states after a random change, or undefined if the device doesn't change. `randomValue` is a number from
 * 0 to 100.
 */
type RandomChange = (states: States, randomValue: number) => States | undefined;

function createActuator(initial: States, commands: Commands, changeRandomly: RandomChange): DemoKind {
  return {
    STATE_DEVICE: { status: 1, states: initial },
    control(execution, status) {
      const { states = {} } = status;
      if (!execution) {
        const changed = changeRandomly(states, randomPercent());
        return changed ? { status: 1, states: changed } : { ...status, status: 1 };
      }
      const { command, params } = execution as DeviceCommand;
      const applyCommand = commands[command];
      return applyCommand ? { ...status, status: 1, states: applyCommand(params, states) } : status;
    },
  };
}

const withChangeChance =
  (change: RandomChange): RandomChange =>
  (states, randomValue) =>
    randomValue < CHANCE_OF_CHANGE ? change(states, randomValue) : undefined;

const demoOnOff = createActuator(
  { OnOff: { on: true } },
  { OnOff: ({ on }, states) => ({ ...states, OnOff: { on } }) },
  withChangeChance((states) => ({ ...states, OnOff: { on: randomBoolean() } })),
);

const demoRgb = createActuator(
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
  withChangeChance((states) => ({ ...states, OnOff: { on: randomBoolean() } })),
);

const demoDimmer = createActuator(
  { OnOff: { on: true }, Brightness: { brightness: 65 } },
  {
    OnOff: ({ on }, states) => ({ ...states, OnOff: { on }, Brightness: { brightness: on ? 100 : 0 } }),
    Brightness: ({ brightness }, states) => ({
      ...states,
      Brightness: { brightness },
      OnOff: { on: brightness > 0 },
    }),
  },
  withChangeChance(() => ({
    OnOff: { on: randomBoolean() },
    Brightness: { brightness: randomInteger(100) },
  })),
);

const demoFan = createActuator(
  { OnOff: { on: true }, Speed: { speed: 1 } },
  {
    OnOff: ({ on }) => ({ Speed: { speed: on ? 2 : 0 }, OnOff: { on } }),
    Speed: ({ speed }) => ({ Speed: { speed }, OnOff: { on: speed > 0 } }),
  },
  withChangeChance((states, randomValue) => {
    if (randomValue >= CHANCE_OF_CHANGE / 2) return { ...states, OnOff: { on: randomBoolean() } };
    const speed = randomInteger(4);
    return { ...states, Speed: { speed }, OnOff: { on: speed > 0 } };
  }),
);

/** Level 0 is open, 100 closed. */
const demoCurtain = createActuator(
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
  (_, randomValue) => ({
    Level: { level: randomInteger(100) },
    OpenClose: { open: randomValue >= 30 && randomValue < 60 && randomBoolean() },
    StartStop: { start: randomValue >= 60 && randomValue < 90 && randomBoolean() },
  }),
);

const demoCooker = createActuator(
  { OnOff: { on: true }, TemperatureControl: { temperatureControl: 4 }, Temperature: { temperature: 54 } },
  {
    OnOff: ({ on }, states) => ({ ...states, OnOff: { on } }),
    TemperatureControl: ({ temperatureControl }, states) => ({
      ...states,
      TemperatureControl: { temperatureControl },
      Temperature: { temperature: 10 * temperatureControl },
    }),
  },
  withChangeChance(() => ({
    OnOff: { on: randomBoolean() },
    Temperature: { temperature: randomInteger(100) },
    TemperatureControl: { temperatureControl: 2 },
  })),
);

const demoDoorLock = createActuator(
  { LockUnlock: { lock: true } },
  { LockUnlock: ({ lock }) => ({ LockUnlock: { lock } }) },
  withChangeChance(() => ({ LockUnlock: { lock: randomBoolean() } })),
);

/** Makes a simulated sensor. Any command resets it to its initial reading. */
function createSensor(trait: string, field: string, initial: unknown, random: () => unknown): DemoKind {
  const createStatus = (value: unknown): DeviceStatus => ({
    status: 1,
    states: { [trait]: { [field]: value } },
  });
  return {
    STATE_DEVICE: createStatus(initial),
    control: (execution) => createStatus(execution ? initial : random()),
  };
}

const randomBatteryLevel = () => randomInteger(100);

/** The simulated sensors by trait. For a sensor with several traits, the first match counts. */
const SENSORS = (
  [
    [DEVICE_TRAIT.GasAlarm, true, randomBoolean],
    [DEVICE_TRAIT.Battery, 100, randomBatteryLevel],
    [DEVICE_TRAIT.Pir, true, randomBoolean],
    [DEVICE_TRAIT.ContactSensor, true, randomBoolean],
    [DEVICE_TRAIT.Temperature, 30.6, randomReading],
    [DEVICE_TRAIT.Humidity, 86.8, randomReading],
    [DEVICE_TRAIT.Luminance, 100, randomReading],
    [DEVICE_TRAIT.WaterAlarm, true, randomBoolean],
    [DEVICE_TRAIT.SmokeAlarm, true, randomBoolean],
    [DEVICE_TRAIT.COAlarm, true, randomBoolean],
    [DEVICE_TRAIT.ShockAlarm, true, randomBoolean],
  ] as const
).map(([trait, initial, random]) => ({
  trait,
  kind: createSensor(trait, SENSOR_FIELDS[trait], initial, random),
}));

const KINDS: Record<string, DemoKind> = {
  [DEVICE_TYPE.SWITCH]: demoOnOff,
  [DEVICE_TYPE.FAN]: demoFan,
  [DEVICE_TYPE.CURTAIN]: demoCurtain,
  // Neither the demo home nor the devices that join it include an air conditioner, so on and off are enough.
  [DEVICE_TYPE.DAIKIN]: demoOnOff,
  [DEVICE_TYPE.DOORLOCK]: demoDoorLock,
  [DEVICE_TYPE.COOKER]: demoCooker,
  [DEVICE_TYPE.VADRO]: createSensor(DEVICE_TRAIT.Act, 'act', 1, () => randomInteger(10)),
};

export function getDemoKind({ type, traits = [] }: DeviceRecord): DemoKind | undefined {
  const hasTrait = (name: string) => traits.some((trait) => trait.name === name);
  if (type === DEVICE_TYPE.LIGHT) return hasTrait(DEVICE_TRAIT.ColorSpectrum) ? demoRgb : demoDimmer;
  if (type === DEVICE_TYPE.SENSOR) return SENSORS.find(({ trait }) => hasTrait(trait))?.kind;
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
