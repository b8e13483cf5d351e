import type { Id } from '@/store/types';
import { deviceStrings } from '@/strings';
import { type DeviceLike, hasColour, mainTrait } from '../deviceLike';
import { DEVICE_TRAIT, DEVICE_TYPE } from '../vocabulary';

/** The name of a device, or one made from its ids. */
export function getDeviceName(device?: DeviceLike | null): string {
  if (!device) return ' ';
  const name = String(device.name ?? '').trim();
  if (name) return name;
  if (device.brigde_key === 'zigbee' && device.macdev) return String(device.macdev).slice(-4);
  if (device.type === DEVICE_TYPE.IR && device.remoteid) return String(device.remoteid).slice(-6);
  const devid = String(device.devid ?? '');
  if (device.brigde_key === 'zwave') {
    const [zwaveHome, node, endpoint] = devid.split('-').slice(-3);
    return endpoint === undefined ? ' ' : `${zwaveHome.slice(-4)}-${node}-${endpoint}`;
  }
  if (device.type === DEVICE_TYPE.SPEAKER && device.mac) return String(device.mac);
  return devid.slice(-6) || ' ';
}

/** The name of a device's kind. */
export function getDefaultNameDevice(device?: DeviceLike | null): string {
  if (!device) return 'UNKNOWN';
  switch (device.type) {
    case DEVICE_TYPE.SWITCH:
      return deviceStrings.deviceOnOff;
    case DEVICE_TYPE.LIGHT:
      return hasColour(device) ? deviceStrings.deviceRGB : deviceStrings.deviceDimmer;
    case DEVICE_TYPE.LIGHTV2:
      return hasColour(device) ? 'RGBWW' : 'WW';
    case DEVICE_TYPE.FAN:
      return deviceStrings.deviceFan;
    case DEVICE_TYPE.CURTAIN:
      return deviceStrings.deviceCurtain;
    case DEVICE_TYPE.CAMERA:
      return deviceStrings.camera;
    case DEVICE_TYPE.IR:
    case DEVICE_TYPE.IRV2:
      return deviceStrings.deviceIR;
    case DEVICE_TYPE.QXYALELOCK:
      return deviceStrings.deviceYaleLock;
    case DEVICE_TYPE.DOORLOCK:
      return deviceStrings.deviceDoorLock;
    case DEVICE_TYPE.DAIKIN:
      return deviceStrings.deviceDaikin;
    case DEVICE_TYPE.SPEAKER:
      return deviceStrings.speaker;
    case DEVICE_TYPE.INPUT:
      return deviceStrings.moduleInput;
    case DEVICE_TYPE.VADRO:
      return deviceStrings.deviceVadroSensor;
    case DEVICE_TYPE.SENSOR:
    case DEVICE_TYPE.BATTERY:
      return getSensorName(mainTrait(device)?.name);
    default:
      return 'Unknow';
  }
}

function getSensorName(trait?: string): string {
  switch (trait) {
    case DEVICE_TRAIT.Battery:
      return deviceStrings.deviceBatterySensor;
    case DEVICE_TRAIT.Luminance:
      return deviceStrings.deviceLightSensor;
    case DEVICE_TRAIT.Humidity:
      return deviceStrings.deviceHumiditySensor;
    case DEVICE_TRAIT.Temperature:
      return deviceStrings.deviceTempSensor;
    case DEVICE_TRAIT.Power:
      return deviceStrings.devicePowerSensor;
    case DEVICE_TRAIT.Voltage:
      return deviceStrings.deviceVoltageSensor;
    case DEVICE_TRAIT.Ampe:
      return deviceStrings.deviceCurrentSensor;
    case DEVICE_TRAIT.ContactSensor:
      return deviceStrings.deviceDoorSensor;
    case DEVICE_TRAIT.Pir:
      return deviceStrings.deviceMotionSensor;
    case DEVICE_TRAIT.COAlarm:
      return deviceStrings.deviceCOSensor;
    case DEVICE_TRAIT.SmokeAlarm:
      return deviceStrings.deviceSmokeSensor;
    case DEVICE_TRAIT.WaterAlarm:
      return deviceStrings.deviceWatterSensor;
    case DEVICE_TRAIT.GasAlarm:
      return deviceStrings.deviceGarSensor;
    case DEVICE_TRAIT.ShockAlarm:
      return deviceStrings.deviceVirSensor;
    case DEVICE_TRAIT.HeatAlarm:
      return deviceStrings.deviceHeatSensor;
    default:
      return deviceStrings.deviceSensor;
  }
}

interface TypeFilterRow {
  /** "-1" stands for every type. */
  type: string;
  name: string;
}

export function getAllTypeDevice(): TypeFilterRow[] {
  return [
    { type: '-1', name: deviceStrings.allTypeDevice },
    { type: DEVICE_TYPE.SWITCH, name: deviceStrings.deviceTypeSwitch },
    { type: DEVICE_TYPE.LIGHT, name: deviceStrings.deviceTypeLight },
    { type: DEVICE_TYPE.FAN, name: deviceStrings.deviceTypeFan },
    { type: DEVICE_TYPE.CURTAIN, name: deviceStrings.deviceTypeCurtain },
    { type: DEVICE_TYPE.DOORLOCK, name: deviceStrings.deviceTypeDoorlock },
    { type: DEVICE_TYPE.SENSOR, name: deviceStrings.deviceTypeSensor },
    { type: DEVICE_TYPE.DAIKIN, name: deviceStrings.deviceTypeDaikin },
    { type: DEVICE_TYPE.VADRO, name: deviceStrings.deviceTypeVadro },
    { type: DEVICE_TYPE.BATTERY, name: deviceStrings.deviceTypeBattery },
    { type: DEVICE_TYPE.UNKNOW, name: deviceStrings.deviceTypeUnknow },
  ];
}

/** The MAC of the hub that holds a device: of its home's hubs, or else the one the device itself names. */
export function getMacHcFromHcs(
  device: DeviceLike,
  hcs?: readonly { mac: string; hc_id?: Id }[] | null,
): string | undefined {
  const hub = device.hc_id ? hcs?.find((hc) => hc.hc_id === device.hc_id) : undefined;
  return hub?.mac ?? (device.machc as string | undefined);
}
