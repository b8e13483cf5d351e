import type { DeviceCommand, Execution, States } from '@/store/types';
import { type DeviceLike, findTrait, hasColour, mainTrait } from '../deviceLike';
import { getIrAcDataCommand, getIrDataCommand, type IrCodeSet } from '../ir/frames';
import { IRV2_ALL_TYPE, IRV2_ID_FAN, IRV2_ID_TV } from '../ir/vocabulary';
import {
  CURTAIN_MAX_LEVEL,
  DEVICE_TRAIT,
  DEVICE_TYPE,
  MODE_DAIKIN,
  SPEED_DAIKIN,
  TEMP_DAIKIN,
} from '../vocabulary';
import { alarmOf, measurementOf } from './sensors';

const { OnOff, Brightness, ColorSpectrum, ColdWarmColor } = DEVICE_TRAIT;

const off = () => ({ [OnOff]: { on: false } });
const dark = () => ({ [Brightness]: { brightness: 0 } });
const black = () => ({ [ColorSpectrum]: { colorSpectrum: '00:00:00' } });
const cold = () => ({ [ColdWarmColor]: { coldWarmColor: 0 } });

/** What an editor starts with, and what a tile shows, for a device that hasn't reported any states. */
export function getDefaultValueDevice(device?: DeviceLike | null): States | undefined {
  if (!device) return undefined;
  switch (device.type) {
    case DEVICE_TYPE.SWITCH:
    case DEVICE_TYPE.INPUT:
    case DEVICE_TYPE.IR:
      return off();
    case DEVICE_TYPE.LIGHT:
      return { ...off(), ...(hasColour(device) ? black() : dark()) };
    case DEVICE_TYPE.LIGHTV2:
      return { ...off(), ...(hasColour(device) && black()), ...dark(), ...cold() };
    case DEVICE_TYPE.FAN:
      return { ...off(), [DEVICE_TRAIT.Speed]: { speed: 0 } };
    case DEVICE_TYPE.CAMERA:
      return { [DEVICE_TRAIT.CameraEvent]: { eventType: 2 } };
    case DEVICE_TYPE.CURTAIN:
      return {
        [DEVICE_TRAIT.OpenClose]: { open: false },
        [DEVICE_TRAIT.StartStop]: { start: false },
        [DEVICE_TRAIT.Level]: { level: CURTAIN_MAX_LEVEL },
      };
    case DEVICE_TYPE.DAIKIN:
      return defaultsOfAirConditioner(device);
    case DEVICE_TYPE.QXYALELOCK:
      return { [DEVICE_TRAIT.LockUnlock]: { act: 'unlocked' } };
    case DEVICE_TYPE.DOORLOCK:
      return { [DEVICE_TRAIT.LockUnlock]: { lock: false } };
    case DEVICE_TYPE.SENSOR:
    case DEVICE_TYPE.BATTERY:
      return defaultsOfSensor(mainTrait(device)?.name);
    case DEVICE_TYPE.VADRO:
      return { [DEVICE_TRAIT.Act]: { act: 0 } };
    default:
      return {};
  }
}

function defaultsOfAirConditioner(device: DeviceLike): States {
  const { TemperatureSetting, Speed, TemperatureControl } = DEVICE_TRAIT;
  const lowest = (trait: string, fallback: number) => findTrait(device, trait)?.min ?? fallback;
  return {
    [OnOff]: { on: true },
    [TemperatureSetting]: { temperatureSetting: lowest(TemperatureSetting, MODE_DAIKIN[0].mode) },
    [Speed]: { speed: lowest(Speed, SPEED_DAIKIN[0].speed) },
    [TemperatureControl]: { temperatureControl: lowest(TemperatureControl, TEMP_DAIKIN.min) },
  };
}

function defaultsOfSensor(trait?: string): States {
  const measurement = measurementOf(trait);
  if (trait && measurement) return { [trait]: { [measurement.field]: measurement.start } };
  const alarm = alarmOf(trait);
  if (trait && alarm) return { [trait]: { [alarm.field]: false } };
  if (trait === DEVICE_TRAIT.ShockAlarm) return { [trait]: { shockAlarm: 0 } };
  if (trait === DEVICE_TRAIT.HeatAlarm) return { [trait]: { heatAlarm: 'Normal' } };
  return {};
}

/** A step that sends a code-library frame, with the button or setting that the frame was made from. */
export interface IrV2Command extends DeviceCommand {
  arrIr: Readonly<Record<string, string | number>>;
}

const switchTo = (on: boolean): DeviceCommand => ({ command: OnOff, params: { on } });

/** What a device does when it is newly put into a scene, rule or schedule; "" when its remote has no code for it. */
export function getDefaultExecutionDevice(device: DeviceLike): Execution | '' | undefined {
  if (device.execution) return device.execution as Execution;
  switch (device.type) {
    case DEVICE_TYPE.IR: {
      if (!Array.isArray(device.irCommands)) return switchTo(true);
      const [first] = device.irCommands;
      return first && { command: DEVICE_TRAIT.IrActive, params: { irActive: first.commandId } };
    }
    case DEVICE_TYPE.COOKER:
    case DEVICE_TYPE.DAIKIN:
      return [switchTo(false)];
    case DEVICE_TYPE.SPEAKER:
      return undefined;
    case DEVICE_TYPE.IRV2:
      return powerOn(device.irtype, device.irData as IrCodeSet | undefined) ?? '';
    default:
      return switchTo(true);
  }
}

function powerOn(kind: unknown, codeSet?: IrCodeSet): IrV2Command | undefined {
  if (kind === IRV2_ALL_TYPE.IR_AC) {
    if (!codeSet?.cmd_rule) return undefined;
    const arrIr = { power: 1, fan: 10, swing: 0, mode: 3, temp: 24 };
    const { power, fan, swing, mode, temp } = arrIr;
    return irV2Command(arrIr, getIrAcDataCommand(codeSet.cmd_rule, power, mode, fan, temp, swing));
  }
  const buttonid = kind === IRV2_ALL_TYPE.IR_FAN ? IRV2_ID_FAN.on_off : IRV2_ID_TV.power;
  const frame = getIrDataCommand(kind, codeSet, codeSet?.ir_code?.[buttonid]);
  return frame ? irV2Command({ buttonid }, frame) : undefined;
}

const irV2Command = (arrIr: IrV2Command['arrIr'], irActiveV2: string): IrV2Command => ({
  command: DEVICE_TRAIT.IrActiveV2,
  arrIr,
  params: { irActiveV2 },
});
