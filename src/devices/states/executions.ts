import type { DeviceCommand, Execution, States } from '@/store/types';
import { type DeviceLike, type Fields, fieldsOf, hasColour, type StatesLike } from '../deviceLike';
import { getLevelFromValue, getValueFromLevel } from '../levels';
import { DEVICE_TRAIT, DEVICE_TYPE, MODE_DAIKIN, SPEED_DAIKIN, TEMP_DAIKIN } from '../vocabulary';
import { getDefaultValueDevice } from './defaults';

/** `selectOnOff` tells that the user chose plain on or off for a colour light, not a colour. */
export type EditorStates = States & { selectOnOff?: unknown };

const { OnOff, Brightness, ColorSpectrum, ColdWarmColor, Speed, Level, OpenClose, StartStop } = DEVICE_TRAIT;
const { LockUnlock, Act, TemperatureSetting, TemperatureControl } = DEVICE_TRAIT;

const step = (command: string, params: Fields): DeviceCommand => ({ command, params });

/** Traits of a white-tone light, each with its field and the value that it has when off. */
const WHITE_TONE_LIGHT = [
  [OnOff, 'on', false],
  [ColorSpectrum, 'colorSpectrum', '00:00:00'],
  [Brightness, 'brightness', 0],
  [ColdWarmColor, 'coldWarmColor', 0],
] as const;

const airConditionerOff = (): States => ({
  [OnOff]: { on: false },
  [TemperatureSetting]: { temperatureSetting: MODE_DAIKIN[0].mode },
  [Speed]: { speed: SPEED_DAIKIN[0].speed },
  [TemperatureControl]: { temperatureControl: TEMP_DAIKIN.min },
});

/**
 * What a scene, rule or schedule stores for a device's target states. Nothing for devices that can't be a target
 * or whose own editor builds it.
 */
export function getExecutionFromState(device: DeviceLike): Execution | undefined {
  const edited = device.states as StatesLike | undefined;
  const states: StatesLike = { ...getDefaultValueDevice(device), ...edited };
  const params = (trait: string, field: string) => ({ [field]: fieldsOf(states, trait)?.[field] });
  const isOn = (level: string) => {
    const onOff = fieldsOf(edited, OnOff);
    // Hubs may report a level alone; tiles show that as on.
    return !!(onOff ? onOff.on : fieldsOf(edited, level));
  };

  switch (device.type) {
    case DEVICE_TYPE.SWITCH:
      return step(OnOff, params(OnOff, 'on'));
    case DEVICE_TYPE.LIGHT:
      if (hasColour(device)) {
        return states.selectOnOff
          ? step(OnOff, params(OnOff, 'on'))
          : step(ColorSpectrum, { name: 'rgb', ...params(ColorSpectrum, 'colorSpectrum') });
      }
      return isOn(Brightness)
        ? step(Brightness, params(Brightness, 'brightness'))
        : step(OnOff, { on: false });
    case DEVICE_TYPE.LIGHTV2:
      return whiteToneLight(device, (trait) => fieldsOf(edited, trait)).map(([trait, fields]) =>
        step(trait, fields),
      );
    case DEVICE_TYPE.FAN:
      return isOn(Speed) ? step(Speed, params(Speed, 'speed')) : step(OnOff, { on: false });
    case DEVICE_TYPE.CURTAIN:
      return step(Level, { level: getValueFromLevel(getLevelFromValue(fieldsOf(states, Level)?.level)) });
    case DEVICE_TYPE.DOORLOCK:
      return step(LockUnlock, params(LockUnlock, 'lock'));
    case DEVICE_TYPE.VADRO:
      return step(Act, params(Act, 'act'));
    case DEVICE_TYPE.DAIKIN:
      return Object.entries(airConditionerOff()).map(([trait, fields]) =>
        step(trait, fieldsOf(edited, trait) ?? fields),
      );
    default:
      return undefined;
  }
}

/** The light's traits with their fields; all off when one of them is missing. */
function whiteToneLight(device: DeviceLike, read: (trait: string) => Fields | undefined): [string, Fields][] {
  const traits = WHITE_TONE_LIGHT.filter(([trait]) => trait !== ColorSpectrum || hasColour(device));
  const isComplete = traits.every(([trait]) => read(trait));
  return traits.map(([trait, field, off]) => [trait, { [field]: isComplete ? read(trait)?.[field] : off }]);
}

/** The target states that a stored execution stands for, as its editor shows them. */
export function getStatesFromExecution(
  device: DeviceLike,
  execution?: Execution | '' | null,
): EditorStates | undefined {
  if (!execution) return undefined;
  if (!Array.isArray(execution)) {
    return device.type === DEVICE_TYPE.DAIKIN
      ? { ...airConditionerOff(), [OnOff]: { on: !!execution.params } }
      : statesOfStep(device, execution);
  }
  const steps = execution.filter(Boolean);
  if (!steps.length) return { [OnOff]: { on: false } };
  if (device.type === DEVICE_TYPE.DAIKIN) return statesOfAirConditioner(steps);
  if (device.type !== DEVICE_TYPE.LIGHTV2) return statesOfStep(device, steps[0]);

  const paramsOf = (trait: string) => steps.find(({ command }) => command === trait)?.params;
  const states: States = Object.fromEntries(whiteToneLight(device, paramsOf));
  return Object.assign(states, { selectOnOff: states[OnOff].on });
}

/** A setting switches the device on, so an "off" counts only when it comes last. */
function statesOfAirConditioner(steps: DeviceCommand[]): States {
  const states = airConditionerOff();
  for (const { command, params } of steps) {
    if (!(command in states)) continue;
    states[OnOff] = { on: true };
    states[command] = params;
  }
  return states;
}

function statesOfStep(device: DeviceLike, { command, params }: DeviceCommand): EditorStates | undefined {
  switch (device.type) {
    case DEVICE_TYPE.SWITCH:
      return { [OnOff]: params };
    case DEVICE_TYPE.LIGHT:
      if (hasColour(device)) return statesOfColourLight(command, params);
      return command === OnOff
        ? { [OnOff]: { on: false }, [Brightness]: { brightness: 0 } }
        : { [OnOff]: { on: true }, [Brightness]: params };
    case DEVICE_TYPE.FAN:
      return command === OnOff
        ? { [OnOff]: { on: false }, [Speed]: { speed: 0 } }
        : { [OnOff]: { on: true }, [Speed]: params };
    case DEVICE_TYPE.CURTAIN: {
      const states: States = {
        [StartStop]: { start: true },
        [OpenClose]: { open: false },
        [Level]: { level: 0 },
      };
      return { ...states, [command === StartStop || command === OpenClose ? command : Level]: params };
    }
    case DEVICE_TYPE.DOORLOCK:
      return { [LockUnlock]: params };
    case DEVICE_TYPE.VADRO:
      return { [Act]: params };
    case DEVICE_TYPE.SENSOR:
    case DEVICE_TYPE.UNKNOW:
      return { [OnOff]: { on: false } };
    default:
      return undefined;
  }
}

function statesOfColourLight(command: string, params?: Fields): EditorStates {
  if (command !== OnOff) {
    return { [OnOff]: { on: true }, [ColorSpectrum]: { name: 'rgb', colorSpectrum: params?.colorSpectrum } };
  }
  const colorSpectrum = params?.on ? 'ff:ff:ff' : '00:00:00';
  const states: States = { [OnOff]: { on: params?.on }, [ColorSpectrum]: { name: 'rgb', colorSpectrum } };
  return Object.assign(states, { selectOnOff: true });
}
