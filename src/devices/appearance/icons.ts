import {
  type DeviceLike,
  type Fields,
  fieldsOf,
  hasColour,
  hasTraits,
  iconKeyOf,
  mainTrait,
  type StatesLike,
  toNumber,
} from '../deviceLike';
import { IR_TYPE, IRV2_ALL_TYPE } from '../ir/vocabulary';
import { getLevelFromValue } from '../levels';
import { DEVICE_TRAIT, DEVICE_TYPE } from '../vocabulary';
import { icons } from './iconSelection.json';

type IconTable = Readonly<Record<string, string | undefined>>;

const UNKNOWN_ICON = 'device-unknown';

const ICON_OF_IR: IconTable = {
  [IR_TYPE.REMOTE_FAN]: 'ic-zw-fan',
  [IR_TYPE.REMOTE_TV]: 'ic-zw-tv',
  [IR_TYPE.REMOTE_AIR]: 'ic-zw-thermostat',
};

const ICON_OF_IRV2: IconTable = {
  [IRV2_ALL_TYPE.IR_FAN]: 'icon-ir2-fan',
  [IRV2_ALL_TYPE.IR_TV]: 'icon-ir2-tv',
  [IRV2_ALL_TYPE.IR_STB]: 'icon-ir2-box',
  [IRV2_ALL_TYPE.IR_AC]: 'icon-ir2-ac',
  [IRV2_ALL_TYPE.IR_BOX]: 'icon-ir2-box',
  [IRV2_ALL_TYPE.IR_CAMERA]: 'icon-ir2-camera',
  [IRV2_ALL_TYPE.IR_DVD]: 'icon-ir2-av',
  [IRV2_ALL_TYPE.IR_SPEAKER]: 'icon-ir2-speaker',
};

const ICON_OF_SENSOR: IconTable = {
  [DEVICE_TRAIT.Battery]: 'ic-zw-power-management-100',
  [DEVICE_TRAIT.Luminance]: 'ic-zw-luminace',
  [DEVICE_TRAIT.Humidity]: 'ic-zw-humidity',
  [DEVICE_TRAIT.Temperature]: 'ic-zw-heat-alarm',
  [DEVICE_TRAIT.Power]: 'ic-zw-metter',
  [DEVICE_TRAIT.Voltage]: 'ic-zw-metter',
  [DEVICE_TRAIT.Ampe]: 'ic-zw-metter',
  [DEVICE_TRAIT.ContactSensor]: 'ic-zw-security-door',
  [DEVICE_TRAIT.Pir]: 'ic-zw-sencer-motion',
  [DEVICE_TRAIT.COAlarm]: 'ic-zw-co-alarm',
  [DEVICE_TRAIT.SmokeAlarm]: 'ic-zw-smoke-alarm',
  [DEVICE_TRAIT.WaterAlarm]: 'ic-zw-water-alarm',
  [DEVICE_TRAIT.GasAlarm]: 'ic-zw-gas-alarm',
  [DEVICE_TRAIT.ShockAlarm]: 'vibration',
  [DEVICE_TRAIT.HeatAlarm]: 'ic-zw-heat-alarm',
};

const ICON_OF_GESTURE: IconTable = {
  0: 'device-vadro-normal',
  1: 'device-vadro-swipe-right',
  2: 'device-vadro-swipe-left',
  3: 'device-vadro-up',
  4: 'device-vadro-down',
  5: 'device-vadro-left',
  6: 'device-vadro-right',
  7: 'device-vadro-hold',
  8: 'device-vadro-1-touch',
  9: 'device-vadro-2-touch',
  10: 'device-vadro-3-touch',
  11: 'device-vadro-4-touch',
  12: 'device-vadro-5-touch',
  21: 'device-vadro-1-touch-1',
  22: 'device-vadro-2-touch1',
  23: 'device-vadro-hold-1',
  24: 'device-vadro-1-touch-2',
  25: 'device-vadro-2-touch-2',
  26: 'device-vadro-hold-2',
  27: 'device-vadro-1-touch-3',
  28: 'device-vadro-2-touch-3',
  29: 'device-vadro-hold-3',
};

const pictures = new Set(icons.map(({ properties }) => properties.name));

/** The picture that was chosen for a device, if the app has it. */
function pictureKeyOf(device: DeviceLike): string | undefined {
  const iconkey = iconKeyOf(device);
  return iconkey && pictures.has(iconkey) ? iconkey : undefined;
}

/** The picture of a device's tile. */
export function getDefaultIconDevice(device?: DeviceLike | null, states?: StatesLike): string | undefined {
  if (!device) return undefined;
  const iconkey = pictureKeyOf(device);

  switch (device.type) {
    case DEVICE_TYPE.CURTAIN:
      return getIconCurtain(device, states);
    case DEVICE_TYPE.SPEAKER:
      return 'ic-zw-speaker';
    case DEVICE_TYPE.CAMERA:
      return 'ic-zw-camera';
    case DEVICE_TYPE.COOKER:
      return 'induction_cooker';
    case DEVICE_TYPE.IR:
      return ICON_OF_IR[String(device.irtype)] ?? 'settings_remote';
    case DEVICE_TYPE.IRV2:
      return ICON_OF_IRV2[String(device.irtype)] ?? 'icon-remote';
    case DEVICE_TYPE.INPUT:
      return iconkey ?? 'settings_input_composite';
  }

  if (states && !hasTraits(device)) return UNKNOWN_ICON;
  const main = mainTrait(device);
  const stateIcon = main && getIconStateByTrait(main.name, fieldsOf(states, main.name));
  return stateIcon ?? iconkey ?? getIconOfType(device);
}

function getIconOfType(device: DeviceLike): string {
  switch (device.type) {
    case DEVICE_TYPE.SWITCH:
      return 'ic-zw-light-bulb';
    case DEVICE_TYPE.LIGHT:
      if (!hasTraits(device)) return UNKNOWN_ICON;
      return hasColour(device) ? 'color-lens' : 'ic-zw-overhead-light';
    case DEVICE_TYPE.LIGHTV2:
      return hasTraits(device) ? 'color-lens' : UNKNOWN_ICON;
    case DEVICE_TYPE.FAN:
      return 'ic-zw-fan';
    case DEVICE_TYPE.DAIKIN:
      return 'ic-zw-thermostat';
    case DEVICE_TYPE.DOORLOCK:
    case DEVICE_TYPE.QXYALELOCK:
      return 'ic-zw-door-lock-keypad';
    case DEVICE_TYPE.VADRO:
      return 'device-vadro-normal';
    case DEVICE_TYPE.SENSOR:
    case DEVICE_TYPE.BATTERY:
      return ICON_OF_SENSOR[mainTrait(device)?.name ?? ''] ?? UNKNOWN_ICON;
    default:
      return UNKNOWN_ICON;
  }
}

/** The picture of one trait's state; few traits have one. */
export function getIconStateByTrait(trait: string, state?: Fields | null): string | undefined {
  if (!state) return undefined;
  switch (trait) {
    case DEVICE_TRAIT.Battery:
      return getBatteryIcon(toNumber(state.battery));
    case DEVICE_TRAIT.GasAlarm:
      return state.gasAlarm ? 'ic-zw-ga-alarm-active' : 'ic-zw-gas-alarm';
    case DEVICE_TRAIT.Act:
      return ICON_OF_GESTURE[toNumber(state.act)];
    default:
      return undefined;
  }
}

function getBatteryIcon(percent: number): string {
  if (percent === 0) return 'ic-zw-power-management-00';
  if (!(percent <= 90)) return 'ic-zw-power-management-100';
  return `ic-zw-power-management-${Math.max(10, Math.ceil(percent / 10) * 10)}`;
}

const CURTAIN_KINDS: IconTable = {
  'device-curtain-horizontal-0': 'horizontal',
  'cutain-vertical-0': 'vertical',
  'cutain-screen-0': 'screen',
};

/** A curtain's pictures from closed to open. */
function getArrayIcon(kind?: string): string[] {
  const prefix = kind === 'vertical' || kind === 'screen' ? `cutain-${kind}-` : 'device-curtain-horizontal-';
  return [0, 1, 2, 3, 4, 5, 6].map((step) => prefix + step);
}

/** The closed and the open picture of a device's kind of curtain. */
export function getCurtainEnds(device?: DeviceLike | null): { closed: string; open: string } {
  const icons = getArrayIcon(CURTAIN_KINDS[String(device?.iconkey)]);
  return { closed: icons[0], open: icons[6] };
}

/** The picture of a curtain at its level. */
export function getIconCurtain(device: DeviceLike, states?: StatesLike): string | undefined {
  const iconkey = pictureKeyOf(device) ?? 'device-curtain-horizontal-0';
  if (!states) return iconkey;
  const state = fieldsOf(states, DEVICE_TRAIT.Level);
  if (!state) return UNKNOWN_ICON;
  const kind = CURTAIN_KINDS[iconkey];
  return kind && getArrayIcon(kind)[6 - getLevelFromValue(state.level)];
}
