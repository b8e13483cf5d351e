import { type DeviceLike, hasColour } from './deviceLike';
import { isMeasuring } from './states/sensors';
import { DEVICE_TYPE } from './vocabulary';

const CARD_OF_TYPE = {
  [DEVICE_TYPE.SWITCH]: 'DeviceOnOff',
  [DEVICE_TYPE.LIGHT]: 'DeviceDimmer',
  [DEVICE_TYPE.CURTAIN]: 'DeviceCurtain',
  [DEVICE_TYPE.FAN]: 'DeviceFan',
  [DEVICE_TYPE.DOORLOCK]: 'DeviceDoorLock',
  [DEVICE_TYPE.CAMERA]: 'DeviceCameraControl',
  [DEVICE_TYPE.DAIKIN]: 'DeviceAirConditioner',
  [DEVICE_TYPE.COOKER]: 'DeviceCooker',
  [DEVICE_TYPE.SENSOR]: 'DeviceSensor',
  [DEVICE_TYPE.VADRO]: 'DeviceSensor',
  [DEVICE_TYPE.BATTERY]: 'DeviceSensor',
  [DEVICE_TYPE.SPEAKER]: 'DeviceSpeaker',
  [DEVICE_TYPE.IR]: 'DeviceRemote',
  [DEVICE_TYPE.IRV2]: 'DeviceRemote',
  [DEVICE_TYPE.INPUT]: 'DeviceInput',
  [DEVICE_TYPE.TESSO]: 'DeviceVoiceSpeaker',
} as const;

const EDITOR_OF_TYPE = {
  [DEVICE_TYPE.SWITCH]: 'StatusSwitch',
  [DEVICE_TYPE.LIGHT]: 'DimmerControlPanel',
  [DEVICE_TYPE.CURTAIN]: 'StatusCurtain',
  [DEVICE_TYPE.FAN]: 'FanControlPanel',
  [DEVICE_TYPE.QXYALELOCK]: 'StatusOptions',
  [DEVICE_TYPE.DOORLOCK]: 'StatusOptions',
  [DEVICE_TYPE.INPUT]: 'StatusOptions',
  [DEVICE_TYPE.SENSOR]: 'StatusOptions',
  [DEVICE_TYPE.BATTERY]: 'StatusOptions',
  [DEVICE_TYPE.SPEAKER]: 'StatusSpeaker',
  [DEVICE_TYPE.CAMERA]: 'StatusCamera',
  [DEVICE_TYPE.DAIKIN]: 'StatusAirConditioner',
  [DEVICE_TYPE.VADRO]: 'StatusGestureRemote',
} as const;

export type DeviceCardName = (typeof CARD_OF_TYPE)[keyof typeof CARD_OF_TYPE] | 'DeviceRGB' | 'DeviceDefault';

export type StateEditorName =
  | (typeof EDITOR_OF_TYPE)[keyof typeof EDITOR_OF_TYPE]
  | 'StatusColor'
  | 'StatusSensorLevel'
  | 'StatusDefault';

const isColourLight = (device: DeviceLike) => device.type === DEVICE_TYPE.LIGHT && hasColour(device);

/** The card that shows a device as a tile; none without a device. */
export function chooseDeviceCard(device?: DeviceLike | null): DeviceCardName | undefined {
  if (!device) return undefined;
  if (isColourLight(device)) return 'DeviceRGB';
  return CARD_OF_TYPE[device.type as keyof typeof CARD_OF_TYPE] ?? 'DeviceDefault';
}

/** The editor of a device's target state in scenes, rules and schedules; none without a device or its type. */
export function chooseStateEditor(device?: DeviceLike | null): StateEditorName | undefined {
  if (!device?.type) return undefined;
  if (isColourLight(device)) return 'StatusColor';
  if (isMeasuring(device)) return 'StatusSensorLevel';
  return EDITOR_OF_TYPE[device.type as keyof typeof EDITOR_OF_TYPE] ?? 'StatusDefault';
}
