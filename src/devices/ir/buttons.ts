import { getDeviceText, type TextKey } from '../deviceTexts';
import { getOwnValue } from '../keyTable';
import {
  IR_ID_AIR,
  type IR_ID_FAN,
  type IR_ID_TV,
  type IRV2_ID_FAN,
  type IRV2_ID_STB,
  type IRV2_ID_TV,
} from './vocabulary';

interface IrButtonInfo {
  icon: string;
  /** Label on the button, the same in every language; empty if the icon is enough. */
  name: string;
  displayName: string;
}

type TvButton = readonly [
  icon: string,
  text: TextKey,
  learnedTv: keyof typeof IR_ID_TV | null,
  tv: keyof typeof IRV2_ID_TV | null,
  setTopBox: keyof typeof IRV2_ID_STB | null,
];

const LEARNED_TV = 2;
const TV = 3;
const SET_TOP_BOX = 4;

const TV_BUTTONS: readonly TvButton[] = [
  ['icon-ir-tv-0', 'irChannel0', 'tv_ch0', 'number_0', 'number_0'],
  ['icon-ir-tv-1', 'irChannel1', 'tv_ch1', 'number_1', 'number_1'],
  ['icon-ir-tv-2', 'irChannel2', 'tv_ch2', 'number_2', 'number_2'],
  ['icon-ir-tv-3', 'irChannel3', 'tv_ch3', 'number_3', 'number_3'],
  ['icon-ir-tv-4', 'irChannel4', 'tv_ch4', 'number_4', 'number_4'],
  ['icon-ir-tv-5', 'irChannel5', 'tv_ch5', 'number_5', 'number_5'],
  ['icon-ir-tv-6', 'irChannel6', 'tv_ch6', 'number_6', 'number_6'],
  ['icon-ir-tv-7', 'irChannel7', 'tv_ch7', 'number_7', 'number_7'],
  ['icon-ir-tv-8', 'irChannel8', 'tv_ch8', 'number_8', 'number_8'],
  ['icon-ir-tv-9', 'irChannel9', 'tv_ch9', 'number_9', 'number_9'],
  ['icon-ir-tv-channel-down', 'irChannelDown', 'tv_channel_dow', 'channel_down', 'channel_down'],
  ['icon-ir-tv-channel-up', 'irChannelUp', 'tv_channel_up', 'channel_up', 'channel_up'],
  ['icon-ir-tv-exit', 'irExit', 'tv_edit', 'exit', 'exit'],
  ['icon-ir-tv-info', 'irInfo', 'tv_info', 'tv_radio', 'info'],
  ['icon-ir-tv-input', 'irInput', 'tv_input', 'source', null],
  ['icon-ir-tv-list', 'irList', 'tv_list', 'chn_list', null],
  ['icon-ir-tv-menu-01', 'irMenu', 'tv_menu', 'menu', 'menu'],
  ['icon-ir-tv-arrow-up', 'irMenuUp', 'tv_menu_up', 'up', 'up'],
  ['icon-ir-tv-arrow-down', 'irMenuDown', 'tv_menu_down', 'down', 'down'],
  ['icon-ir-arrow-left-01', 'irMenuLeft', 'tv_menu_left', 'left', 'left'],
  ['icon-ir-tv-arrow-right', 'irMenuRight', 'tv_menu_right', 'right', 'right'],
  ['icon-ir-tv-ok', 'irMenuOK', 'tv_menu_ok', 'enter', 'enter'],
  ['icon-ir-tv-power', 'irPower', 'tv_power', 'power', 'power'],
  ['icon-ir-tv-volume-up', 'irVolumeUp', 'tv_vol_up', 'volume_up', 'volume_up'],
  ['icon-ir-tv-volume-down', 'irVolDown', 'tv_vol_dow', 'volume_down', 'volume_down'],
  ['icon-ir-tv-volume-off', 'irMute', 'tv_mute', 'mute', 'mute'],
  ['icon-ir-tv-smart-hub', 'irSmartHub', 'tv_smart_hub', null, null],
  ['icon-ir-tv-return', 'irEnter', 'tv_enter', 'return', null],
  ['icon-ir-tv-return', 'irBack', null, null, 'back'],
  ['icon-ir-home', 'irHome', null, null, 'home'],
  ['icon-ir-del', 'irDelete', null, null, 'delete'],
  ['icon-ir-tv-forward', 'irPageUp', null, null, 'page_up'],
  ['icon-ir-tv-rewind', 'irPageDown', null, null, 'page_down'],
];

function findTvButton(remote: typeof LEARNED_TV | typeof TV | typeof SET_TOP_BOX, id: unknown): IrButtonInfo {
  const [icon, text] = TV_BUTTONS.find((button) => button[remote] === id) ?? TV_BUTTONS[0];
  return { icon, name: '', displayName: getDeviceText(text) };
}

export const irGetIconAndNameTV = (buttonId: unknown): IrButtonInfo => findTvButton(LEARNED_TV, buttonId);
export const irv2GetIconAndNameTV = (buttonId: unknown): IrButtonInfo => findTvButton(TV, buttonId);
export const irv2GetIconAndNameSTB = (buttonId: unknown): IrButtonInfo => findTvButton(SET_TOP_BOX, buttonId);

type FanButton = readonly [
  icon: string,
  name: string,
  text: TextKey,
  learnedFan: keyof typeof IR_ID_FAN,
  fan: keyof typeof IRV2_ID_FAN,
];

const LEARNED_FAN = 3;
const FAN = 4;

const FAN_BUTTONS: readonly FanButton[] = [
  ['icon-ir-fan-power', 'On/Off', 'irOnOff', 'fan_onOff', 'on_off'],
  ['icon-ir-fan-auto', 'Auto', 'irAuto', 'fan_auto', 'auto'],
  ['icon-ir-fan-speed', 'Speed', 'irSpeed', 'fan_speed', 'speed'],
  ['icon-ir-fan-swing', 'Swing', 'irSwing', 'fan_swing', 'swing'],
  ['icon-ir-fan-timer-off', 'Timer', 'irTimer', 'fan_timer', 'timer'],
];

function findFanButton(remote: typeof LEARNED_FAN | typeof FAN, id: unknown): IrButtonInfo {
  const [icon, name, text] = FAN_BUTTONS.find((button) => button[remote] === id) ?? FAN_BUTTONS[0];
  return { icon, name, displayName: getDeviceText(text) };
}

export const irGetIconAndNameFan = (buttonId: unknown): IrButtonInfo => findFanButton(LEARNED_FAN, buttonId);
export const irv2GetIconAndNameFan = (buttonId: unknown): IrButtonInfo => findFanButton(FAN, buttonId);

/** Returns the icon and the texts of the "on" or the "off" button. Other buttons show the setting that they send. */
export function irGetIconAndNameAir(buttonId: unknown): IrButtonInfo {
  const isOff = buttonId === IR_ID_AIR.air_off;
  return {
    icon: 'icon-ir-tv-volume-up',
    name: isOff ? 'Off' : 'On',
    displayName: getDeviceText(isOff ? 'irOff' : 'irOn'),
  };
}

const AIR_ICONS: Readonly<Record<string, string>> = {
  on_off: 'icon-ir-tv-power',
  temp_up: 'icon-ir-tv-volume-up',
  temp_down: 'icon-ir-tv-volume-down',
  mode: 'icon-ir-ac-cool',
  fan: 'icon-ir-fan-speed',
  swing: 'icon-ir-fan-swing',
};

/** Returns only an icon, because these buttons have no text. */
export const irv2GetIconAndNameAir = (buttonId: unknown): IrButtonInfo => ({
  icon: getOwnValue(AIR_ICONS, buttonId) ?? 'icon-ir-tv-power',
  name: '',
  displayName: '',
});

/** Whether a learned remote has a command for a button. */
export const getActiveButtonIr = (buttonId: unknown, irCommands?: unknown): boolean =>
  Array.isArray(irCommands) && irCommands.some((command) => command?.buttonId === buttonId);

const MODE_NAMES = new Map<unknown, string>([
  [0, 'Auto'],
  [2, 'Dry'],
  [3, 'Cool'],
  [4, 'Heat'],
  [6, 'Fan'],
]);

const FAN_NAMES = new Map<unknown, string>([
  [10, 'Auto'],
  [3, 'Low'],
  [5, 'Mid'],
  [7, 'High'],
]);

const SWING_NAMES = new Map<unknown, string>([
  [1, 'Auto'],
  [0, 'No'],
]);

/** Names for the mode, fan and swing codes of an `AirSetting`. Unknown codes count as "Auto". */
export const getModeName = (code: unknown): string => MODE_NAMES.get(code) ?? 'Auto';
export const getFanName = (code: unknown): string => FAN_NAMES.get(code) ?? 'Auto';
export const getSwingName = (code: unknown): string => SWING_NAMES.get(code) ?? 'Auto';
