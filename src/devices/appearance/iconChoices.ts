import { type DeviceLike, iconKeyOf } from '../deviceLike';
import { deviceText, type TextKey } from '../deviceTexts';
import { DEVICE_TYPE, REAL_TYPE_DEVICE } from '../vocabulary';

interface IconChoice {
  /** Becomes the device's `iconkey`. */
  key: string;
  name: string;
}

/** Pictures a user may choose; a pair gives the text key of a picture that isn't named after itself. */
const CHOICES: Readonly<Record<string, readonly (TextKey | readonly [icon: string, text: TextKey])[]>> = {
  [DEVICE_TYPE.SWITCH]: [
    'ic-zw-light-bulb',
    'ic-zw-bell',
    'ic-zw-camera',
    'ic-zw-chandelier',
    'ic-zw-church-lamp',
    'ic-zw-compact',
    'ic-zw-decorative-light',
    'ic-zw-dimmer',
    'ic-zw-down-light',
    'ic-zw-drop-light',
    'icon-ir2-ac',
    'ic-zw-fan',
    'ic-zw-fluorescent',
    'ic-zw-gate',
    'ic-zw-heating-lamp',
    'ic-zw-ic-zw-IrrigationValve',
    'ic-zw-led',
    'ic-zw-light-pole',
    'ic-zw-motor',
    'ic-zw-night-light',
    'ic-zw-overhead-light',
    'ic-zw-siren',
    'ic-zw-speaker',
    'ic-zw-switch',
    'ic-zw-tv',
    ['toys', 'ic-zw-ventilator'],
    'ic-zw-wall-light',
    'ic-zw-water-heater',
    'ic-zw-power-strip',
    ['color-lens', 'ic-zw-rgb'],
    ['signal_wifi_4_bar_lock', 'wifi'],
    'mic',
  ],
  [DEVICE_TYPE.LIGHT]: [
    ['ic-zw-overhead-light', 'ic-zw-dimmer'],
    ['color-lens', 'ic-zw-rgb'],
  ],
  [DEVICE_TYPE.FAN]: ['ic-zw-fan'],
  [DEVICE_TYPE.CURTAIN]: ['device-curtain-horizontal-0', 'cutain-vertical-0', 'cutain-screen-0'],
  [DEVICE_TYPE.DOORLOCK]: ['ic-zw-door-lock-keypad'],
  [DEVICE_TYPE.INPUT]: [
    'ic-zw-switch',
    'ic-zw-water-alarm',
    'ic-zw-smoke-alarm',
    'ic-zw-gas-alarm',
    'ic-zw-co-alarm',
    'ic-zw-security-door',
    'ic-zw-sencer-motion',
  ],
};

export function getIconByTypeForSetting(device?: DeviceLike | null): IconChoice[] {
  return (CHOICES[String(device?.type)] ?? []).map((choice) => {
    const [key, textKey] = typeof choice === 'string' ? [choice, choice] : choice;
    return { key, name: deviceText(textKey) };
  });
}

type RealType = (typeof REAL_TYPE_DEVICE)[keyof typeof REAL_TYPE_DEVICE];

const KIND_OF_SWITCH: Readonly<Record<string, RealType | undefined>> = {
  'ic-zw-light-bulb': REAL_TYPE_DEVICE.Light,
  'ic-zw-chandelier': REAL_TYPE_DEVICE.Light,
  'ic-zw-church-lamp': REAL_TYPE_DEVICE.Light,
  'ic-zw-compact': REAL_TYPE_DEVICE.Light,
  'ic-zw-decorative-light': REAL_TYPE_DEVICE.Light,
  'ic-zw-drop-light': REAL_TYPE_DEVICE.Light,
  'ic-zw-fluorescent': REAL_TYPE_DEVICE.Light,
  'ic-zw-light-pole': REAL_TYPE_DEVICE.Light,
  'ic-zw-overhead-light': REAL_TYPE_DEVICE.Light,
  'ic-zw-wall-light': REAL_TYPE_DEVICE.Light,
  'ic-zw-bell': REAL_TYPE_DEVICE.Bell,
  'ic-zw-camera': REAL_TYPE_DEVICE.Camera,
  'ic-zw-dimmer': REAL_TYPE_DEVICE.Dimmer,
  'ic-zw-down-light': REAL_TYPE_DEVICE.Downlight,
  'ic-zw-fan': REAL_TYPE_DEVICE.Fan,
  'ic-zw-gate': REAL_TYPE_DEVICE.Gate,
  'ic-zw-heating-lamp': REAL_TYPE_DEVICE.HeatAlarm,
  'ic-zw-ic-zw-IrrigationValve': REAL_TYPE_DEVICE.IrrigationValve,
  'ic-zw-led': REAL_TYPE_DEVICE.Led,
  'ic-zw-motor': REAL_TYPE_DEVICE.Motor,
  'ic-zw-night-light': REAL_TYPE_DEVICE.NightLight,
  'ic-zw-siren': REAL_TYPE_DEVICE.Siren,
  'ic-zw-speaker': REAL_TYPE_DEVICE.Speaker,
  'ic-zw-tv': REAL_TYPE_DEVICE.Tivi,
  'ic-zw-ventilator': REAL_TYPE_DEVICE.Ventilator,
  'ic-zw-water-heater': REAL_TYPE_DEVICE.WaterHeater,
  'ic-zw-power-strip': REAL_TYPE_DEVICE.PowerStrip,
  'color-lens': REAL_TYPE_DEVICE.RGB,
};

/** The kind to report to the hub for a device that shows a picture: the one given, or its own. */
export function getRealTypeDevice(device?: DeviceLike | null, icon?: string): RealType {
  const iconkey = icon || (device ? iconKeyOf(device) : undefined);
  switch (device?.type) {
    case DEVICE_TYPE.SWITCH:
      return KIND_OF_SWITCH[iconkey ?? ''] ?? REAL_TYPE_DEVICE.Switch;
    case DEVICE_TYPE.LIGHT:
      if (iconkey === 'ic-zw-overhead-light') return REAL_TYPE_DEVICE.Dimmer;
      return iconkey === 'color-lens' ? REAL_TYPE_DEVICE.RGB : REAL_TYPE_DEVICE.Light;
    case DEVICE_TYPE.FAN:
      return REAL_TYPE_DEVICE.Fan;
    case DEVICE_TYPE.CURTAIN:
      return REAL_TYPE_DEVICE.Curtain;
    case DEVICE_TYPE.DOORLOCK:
      return REAL_TYPE_DEVICE.DoorLock;
    case DEVICE_TYPE.SENSOR:
    case DEVICE_TYPE.BATTERY:
      return REAL_TYPE_DEVICE.Sensor;
    case DEVICE_TYPE.DAIKIN:
      return REAL_TYPE_DEVICE.Daikin;
    default:
      return REAL_TYPE_DEVICE.Unknow;
  }
}
