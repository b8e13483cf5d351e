import { createKeyTable } from '../keyTable';

/** Separates the remote's id from the button's id in the key of a learned command. */
export const IR_PREFIX_KEY = '__buttonId__';

/** Kinds of learned remotes. */
export const IR_TYPE = {
  REMOTE_TV: '0',
  REMOTE_FAN: '1',
  REMOTE_AIR: '3',
  REMOTE_AMPLY1: '4',
  REMOTE_AMPLY2: '5',
} as const;

export const IR_ID_TV = createKeyTable(
  'tv_power',
  'tv_input',
  'tv_vol_up',
  'tv_vol_dow',
  'tv_channel_up',
  'tv_channel_dow',
  'tv_menu_up',
  'tv_menu_down',
  'tv_menu_left',
  'tv_menu_right',
  'tv_menu_ok',
  'tv_ch1',
  'tv_ch2',
  'tv_ch3',
  'tv_ch4',
  'tv_ch5',
  'tv_ch6',
  'tv_ch7',
  'tv_ch8',
  'tv_ch9',
  'tv_ch0',
  'tv_menu',
  'tv_edit',
  'tv_list',
  'tv_info',
  'tv_mute',
  'tv_smart_hub',
  'tv_enter',
);

export const IR_ID_FAN = createKeyTable('fan_onOff', 'fan_timer', 'fan_swing', 'fan_auto', 'fan_speed');

export const IR_ID_AIR = createKeyTable(
  'air_on',
  'air_off',
  'air_btn1',
  'air_btn2',
  'air_btn3',
  'air_btn4',
  'air_btn5',
  'air_btn6',
);

/** Choices for a learned air-conditioner preset, in the order shown. Presets store a property name, such as "low". */
export const IR_MODE = { auto: 'auto', heat: 'heat', dry: 'dry', cool: 'cool' } as const;
export const IR_FAN_MODE = { auto: 'AUTO', low: 'LOW', mid: 'MID', high: 'HIGH' } as const;
export const IR_SWING_MODE = { auto: 'AUTO', low: 'LOW', mid: 'MID', high: 'HIGH' } as const;

/** Kinds of remotes in the IR code library. */
export const IRV2_ALL_TYPE = createKeyTable(
  'IR_AC',
  'IR_CAMERA',
  'IR_DVD',
  'IR_FAN',
  'IR_SPEAKER',
  'IR_BOX',
  'IR_TV',
  'IR_STB',
);

export const IRV2_TYPE = [
  { key: 'IR_AC', text: 'kindAc', icon: 'icon-ir2-ac' },
  { key: 'IR_CAMERA', text: 'camera', icon: 'icon-ir2-camera' },
  { key: 'IR_DVD', text: 'kindDvd', icon: 'icon-ir2-av' },
  { key: 'IR_FAN', text: 'irFan', icon: 'icon-ir2-fan' },
  { key: 'IR_SPEAKER', text: 'speaker', icon: 'icon-ir2-speaker' },
  { key: 'IR_BOX', text: 'kindBox', icon: 'icon-ir2-box' },
  { key: 'IR_STB', text: 'kindSetTopBox', icon: 'icon-ir2-box' },
  { key: 'IR_TV', text: 'ic-zw-tv', icon: 'icon-ir2-tv' },
] as const;

export const IRV2_ID_TV = createKeyTable(
  'power',
  'source',
  'volume_up',
  'volume_down',
  'channel_up',
  'channel_down',
  'up',
  'down',
  'left',
  'right',
  'return',
  'number_1',
  'number_2',
  'number_3',
  'number_4',
  'number_5',
  'number_6',
  'number_7',
  'number_8',
  'number_9',
  'number_0',
  'menu',
  'exit',
  'chn_list',
  'tv_radio',
  'mute',
  'enter',
);

export const IRV2_ID_STB = createKeyTable(
  'back',
  'channel_down',
  'channel_up',
  'delete',
  'down',
  'enter',
  'exit',
  'home',
  'info',
  'left',
  'menu',
  'mute',
  'number_0',
  'number_1',
  'number_2',
  'number_3',
  'number_4',
  'number_5',
  'number_6',
  'number_7',
  'number_8',
  'number_9',
  'page_down',
  'page_up',
  'power',
  'right',
  'up',
  'volume_down',
  'volume_up',
);

export const IRV2_ID_FAN = createKeyTable('auto', 'on_off', 'speed', 'swing', 'timer');

export const IRV2_ID_AIR = createKeyTable('on_off', 'temp_up', 'temp_down', 'mode', 'fan', 'swing');
