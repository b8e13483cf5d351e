import type { RuleRecord } from '@/store/types';
import type { HomeTemplate, TemplateDevice } from './homeTemplate';
import { BEDROOM_1_SWITCH, BEDROOM_2_SWITCH, MASTER_BEDROOM_SWITCH, type Plan, plans } from './plans';
import { type TemplateName, templateNames } from './templateNames';

/** Icons by device name. "Đèn Chùm 1" and "Đèn Chùm 2" have the icon of "Đèn Chùm". */
const ICONS: Record<string, string> = {
  Downlight: 'ic-zw-down-light',
  'Đèn Downlight': 'ic-zw-down-light',
  'Đèn Trần': 'ic-zw-down-light',
  'DC Pmaster': 'ic-zw-down-light',
  'DC PN': 'ic-zw-down-light',
  'Đèn Sảnh': 'ic-zw-drop-light',
  'Đèn Hành Lang': 'ic-zw-drop-light',
  'Đèn Chùm': 'ic-zw-chandelier',
  'Đèn Hắt Trần': 'ic-zw-fluorescent',
  'Đèn Hắt Bếp': 'ic-zw-fluorescent',
  'Quạt Hút': 'ic-zw-ventilator',
  'Bình Nóng Lạnh': 'ic-zw-water-heater',
};

/** The endpoints of the door sensor. The first one reports whether the door is open. */
const DOOR_SENSOR = ['Cảm Biến Cửa', 'Ánh Sáng', 'Nhiệt Độ', 'Độ ẩm', 'Pin'];

const LIGHT_OFF_DELAY_S = 180;
const SECOND_BATCH_DELAY_S = 2;

const withKeys = (kind: string, names: string[]) =>
  names.map((name, index) => ({ key: `${kind}_${index + 1}`, name }));

/**
 * Maps the second switch of each bedroom's ceiling light to the group that contains the switch and the light. The
 * second switches aren't assigned to a room.
 */
const SECOND_SWITCHES: Record<string, string> = {
  'DC Pmaster': MASTER_BEDROOM_SWITCH,
  'DC PN1': BEDROOM_1_SWITCH,
  'DC PN2': BEDROOM_2_SWITCH,
};

function toTemplate(template_name: TemplateName): HomeTemplate {
  const { rooms, groups, ...ruleOptions } = plans[template_name];
  const switches = rooms
    .flatMap(([, devices], room) =>
      devices.split(', ').map((name, position, names) => ({
        name,
        roomid: SECOND_SWITCHES[name] ? undefined : `room_${room + 1}`,
        group: SECOND_SWITCHES[name] ?? SECOND_SWITCHES[names[position + 1]],
      })),
    )
    .map(({ name, roomid, group }, index): TemplateDevice => {
      const iconkey = ICONS[name.replace(/ ?\d+$/, '')];
      const groupid = group && `group_${groups.indexOf(group) + 1}`;
      return { key: index + 1, name, iconkey, ...(roomid && { roomid }), ...(groupid && { groupid }) };
    });
  const sensor = DOOR_SENSOR.map((title, index): TemplateDevice => {
    return { key: switches.length + index + 1, name: title, roomid: 'room_1' };
  });
  return {
    template_name,
    list_floors: withKeys('floor', ['Tầng 1']),
    list_rooms: withKeys(
      'room',
      rooms.map(([name]) => name),
    ).map((room) => ({ ...room, floorid: 'floor_1' })),
    group_devices: withKeys('group', groups),
    list_devices: [...switches, ...sensor],
    list_rules: createRules(ruleOptions, sensor[0].key),
  };
}

function createRules(
  {
    light,
    turnsLightOff = true,
    securityPeriod: [starttime, endtime],
    leavingBatches: [firstBatch, lastDevice],
  }: Omit<Plan, 'rooms' | 'groups'>,
  door: number,
): HomeTemplate['list_rules'] {
  const createRule = (
    name: string,
    type: number,
    content: Partial<RuleRecord>,
  ): Omit<RuleRecord, 'ruleid'> => ({
    name,
    type,
    enable: 1,
    active: 0,
    shortcut: 0,
    iconkey: '-1',
    ...content,
  });
  const createDoorTrigger = (isOpen: boolean) => ({
    logic: 0,
    devices: [{ devid: door, cond: 0, states: { ContactAlarm: { csAlarm: isOpen } } }],
  });
  const createSwitchAction = (devid: number, on: boolean, delay: number) => ({
    devid,
    delay,
    execution: { command: 'OnOff', params: { on } },
  });
  return [
    createRule('Mở cửa', 0, {
      in: createDoorTrigger(true),
      out: { devices: [createSwitchAction(light, true, 0)] },
    }),
    ...(turnsLightOff
      ? [
          createRule('Đóng cửa', 0, {
            in: createDoorTrigger(false),
            out: { devices: [createSwitchAction(light, false, LIGHT_OFF_DELAY_S)] },
          }),
        ]
      : []),
    createRule('Cửa Mở', 2, {
      in: {
        ...createDoorTrigger(true),
        schedule: { starttime, endtime, repeat: { type: 0, date: '1111111', abouttime: {} } },
      },
      out: {
        devices: [createSwitchAction(light, true, 0)],
        notify: { push: [], sms: [], email: [], content: 'Cửa mở!' },
      },
    }),
    createRule('Cảnh ra ngoài', 1, {
      roomid: null,
      in: {},
      out: {
        devices: Array.from({ length: lastDevice }, (_, index) =>
          createSwitchAction(index + 1, false, index < firstBatch ? 0 : SECOND_BATCH_DELAY_S),
        ),
      },
    }),
  ];
}

/** The homes that the app can set up by itself. Don't change these objects. */
export const TEMPLATES: readonly HomeTemplate[] = templateNames.map(toTemplate);
