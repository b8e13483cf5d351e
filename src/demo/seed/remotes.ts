import { DEVICE_TRAIT, DEVICE_TYPE, IR_ID_AIR, IR_ID_TV, IR_TYPE } from '@/devices';
import type { RemoteRecord } from '@/store/types';
import { main, secondary } from '../demoTraits';
import { Util } from './util';

/** The TV's buttons, in the order in which the blaster has learned them. */
const TV_BUTTONS = [
  IR_ID_TV.tv_mute,
  IR_ID_TV.tv_input,
  IR_ID_TV.tv_vol_up,
  IR_ID_TV.tv_vol_dow,
  IR_ID_TV.tv_menu_up,
  IR_ID_TV.tv_menu_right,
  IR_ID_TV.tv_menu_down,
  IR_ID_TV.tv_menu_left,
  IR_ID_TV.tv_menu_ok,
  IR_ID_TV.tv_channel_up,
  IR_ID_TV.tv_channel_dow,
  IR_ID_TV.tv_enter,
  IR_ID_TV.tv_smart_hub,
  IR_ID_TV.tv_menu,
  IR_ID_TV.tv_ch1,
  IR_ID_TV.tv_ch2,
  IR_ID_TV.tv_ch3,
  IR_ID_TV.tv_ch4,
  IR_ID_TV.tv_ch5,
  IR_ID_TV.tv_ch6,
  IR_ID_TV.tv_ch7,
  IR_ID_TV.tv_ch8,
  IR_ID_TV.tv_ch9,
  IR_ID_TV.tv_ch0,
  IR_ID_TV.tv_list,
  IR_ID_TV.tv_power,
];
const FIRST_TV_COMMAND = 22;

const createPresetCommand = (buttonId: string, commandId: string, temp: number, fan: string) => ({
  buttonId,
  commandId,
  arrIr: { mode: 'cool', swing: 'mid', temp, fan },
});

const AIR_COMMANDS = [
  { buttonId: IR_ID_AIR.air_off, commandId: '8' },
  { buttonId: IR_ID_AIR.air_on, commandId: '10' },
  createPresetCommand(IR_ID_AIR.air_btn1, '11', 18, 'high'),
  createPresetCommand(IR_ID_AIR.air_btn2, '12', 19, 'high'),
  createPresetCommand(IR_ID_AIR.air_btn3, '13', 21, 'low'),
  createPresetCommand(IR_ID_AIR.air_btn4, '14', 22, 'low'),
  createPresetCommand(IR_ID_AIR.air_btn5, '15', 23, 'mid'),
  createPresetCommand(IR_ID_AIR.air_btn6, '17', 24, 'mid'),
];

/** The fields that a remote copies from its IR blaster. */
const createBlasterFields = (mac: string, ip: string, port: number, DevId: number) => ({
  devid: `${Util.mac_hc}_IR_${mac}`,
  hash: `IR_${mac}`,
  machc: Util.mac_hc,
  brigde_key: 'irwifi',
  macdev: mac,
  type: DEVICE_TYPE.IR,
  traits: [main(DEVICE_TRAIT.IrActive), secondary(DEVICE_TRAIT.IrConfig)],
  attr: { ip, port, mac, DevSts: true, DevId },
});

const airConditioner = {
  ...createBlasterFields('B4E62D5C0A17', '192.168.0.42', 1029, 40213),
  remoteid: 'k2v8xq0d5mz7rj1w9tn4cb6hy3ps0fga',
  name: 'AC',
  irtype: IR_TYPE.REMOTE_AIR,
  irCommands: AIR_COMMANDS,
};

export const IRDevices: RemoteRecord[] = [
  {
    ...createBlasterFields('B4E62D5C09F3', '192.168.0.41', 1028, 40187),
    remoteid: 'w6n1ty9c4hf8ke2z0rb5mqx7dj3vs6pa',
    name: 'TV',
    irtype: IR_TYPE.REMOTE_TV,
    roomid: 'roomid_996',
    irCommands: TV_BUTTONS.map((buttonId, index) => ({
      buttonId,
      commandId: String(FIRST_TV_COMMAND + index),
    })),
    shortcut_by_user: { 23: 0 },
    owner_create: 23,
    owner_update: 23,
  },
  ...['roomid_990', 'roomid_997', 'roomid_982', 'roomid_984'].map((roomid) => ({
    ...airConditioner,
    roomid,
  })),
];
