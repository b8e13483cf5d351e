import type {
  CameraRecord,
  DeviceRecord,
  FloorRecord,
  GroupRecord,
  HcRecord,
  HomeUser,
  Id,
  RemoteRecord,
  RoomRecord,
  RuleRecord,
  States,
} from '@/store/types';

export interface HomeConfig {
  floors: FloorRecord[];
  rooms: RoomRecord[];
  groups: GroupRecord[];
  devices: DeviceRecord[];
  rules: RuleRecord[];
  remotes: RemoteRecord[];
  cameras: CameraRecord[];
  users: HomeUser[];
  hcs: HcRecord[];
}

export const HUB_MAC = '02:00:00:00:00:01';
const BLASTER = `${HUB_MAC}_IR_020000000099`;

const zwaveId = (node: string) => `${HUB_MAC}_zwave-${node}`;

/** Ids of the sample devices. */
export const sampleDevice = {
  lamp: zwaveId('11-6-0'),
  socket: zwaveId('11-6-1'),
  dimmer: zwaveId('12-1-0'),
  colourLight: zwaveId('13-2-0'),
  fan: zwaveId('14-3-0'),
  curtain: zwaveId('15-4-0'),
  doorLock: zwaveId('16-5-0'),
  thermometer: zwaveId('17-9-0'),
  doorContact: zwaveId('18-11-0'),
  motionSensor: zwaveId('19-12-0'),
  smokeSensor: zwaveId('20-14-0'),
  speaker: `${HUB_MAC}_speaker_0200000000000000000000AA`,
  secondSpeaker: `${HUB_MAC}_speaker_0200000000000000000000BB`,
  blaster: BLASTER,
};

type Trait = string | [name: string, min: number, max: number];

/** The sample devices. The last trait of each is its main one. */
const rows: [id: string, type: string, name: string, roomid: Id, traits: Trait[], states: States][] = [
  [sampleDevice.lamp, 'SWITCH', 'Lamp', '1', ['OnOff'], { OnOff: { on: false } }],
  [sampleDevice.socket, 'SWITCH', 'Socket', '1', ['OnOff'], { OnOff: { on: true } }],
  [
    sampleDevice.dimmer,
    'LIGHT',
    'Ceiling light',
    '1',
    ['OnOff', ['Brightness', 0, 100]],
    { OnOff: { on: true }, Brightness: { brightness: 60 } },
  ],
  [
    sampleDevice.colourLight,
    'LIGHT',
    'Mood light',
    '3',
    ['OnOff', ['Brightness', 0, 100], 'ColorSpectrum'],
    { OnOff: { on: false }, Brightness: { brightness: 40 }, ColorSpectrum: { colorSpectrum: 'FF:FF:00' } },
  ],
  [
    sampleDevice.fan,
    'FAN',
    'Fan',
    '3',
    ['OnOff', ['Speed', 0, 3]],
    { OnOff: { on: true }, Speed: { speed: 2 } },
  ],
  [
    sampleDevice.curtain,
    'CURTAIN',
    'Curtain',
    '1',
    ['OnOff', 'StartStop', ['Level', 0, 100]],
    { Level: { level: 17 }, OpenClose: { open: false }, StartStop: { start: false } },
  ],
  [sampleDevice.doorLock, 'DOORLOCK', 'Front door', '4', ['LockUnlock'], { LockUnlock: { lock: true } }],
  [
    sampleDevice.thermometer,
    'SENSOR',
    'Thermometer',
    '1',
    ['Temperature'],
    { Temperature: { temperature: 24.5 } },
  ],
  [
    sampleDevice.doorContact,
    'SENSOR',
    'Door contact',
    '4',
    ['ContactAlarm'],
    { ContactAlarm: { csAlarm: false } },
  ],
  [sampleDevice.motionSensor, 'SENSOR', 'Motion', '4', ['PirAlarm'], { PirAlarm: { pirAlarm: false } }],
  [sampleDevice.smokeSensor, 'SENSOR', 'Smoke', '2', ['SmokeAlarm'], { SmokeAlarm: { smokeAlarm: false } }],
  [
    sampleDevice.speaker,
    'SPEAKER',
    'Kitchen radio',
    '2',
    ['Speaker', 'LoopMode', 'ChangeChannel', 'ConfigSpeaker', 'PlayController'],
    {
      Speaker: { volume: 30, mute: '0' },
      ChangeChannel: { changeChannel: '0' },
      LoopMode: { loopMode: 0 },
      PlayController: { value: { status: 'pause' } },
    },
  ],
  [
    sampleDevice.secondSpeaker,
    'SPEAKER',
    'Bedroom radio',
    '3',
    ['Speaker', 'LoopMode', 'ChangeChannel', 'ConfigSpeaker', 'PlayController'],
    { Speaker: { volume: 50, mute: '0' }, PlayController: { value: { status: 'pause' } } },
  ],
  [sampleDevice.blaster, 'IR', 'IR blaster', '1', ['IrConfig', 'IrActive'], {}],
];

export const createSampleStates = (): Map<Id, States> =>
  new Map(rows.map(([id, , , , , states]) => [id, structuredClone(states)]));

/** Two floors, four rooms, a device of most kinds, a scene, a rule, a schedule and two members. */
export const createSampleConfig = (homeid: Id): HomeConfig => ({
  floors: [
    { floorid: '1', name: 'Ground floor', order: 1 },
    { floorid: '2', name: 'Upstairs', order: 2 },
  ],
  rooms: [
    { roomid: '1', floorid: '1', name: 'Living room', order: 101 },
    { roomid: '2', floorid: '1', name: 'Kitchen', order: 102 },
    { roomid: '3', floorid: '2', name: 'Bedroom', order: 201 },
    { roomid: '4', floorid: '1', name: 'Hall', order: 103 },
  ],
  groups: [{ groupid: '1', name: 'Evening lights', enable: 1, traits: [{ name: 'OnOff', is_main: true }] }],
  devices: rows.map(([devid, type, name, roomid, traits]) => {
    const hash = devid.slice(HUB_MAC.length + 1);
    return {
      devid,
      hash,
      machc: HUB_MAC,
      brigde_key: type === 'IR' ? 'irwifi' : hash.split(/[-_]/)[0],
      macdev: hash.startsWith('zwave') ? hash.slice(0, hash.lastIndexOf('-')) : hash,
      type,
      name,
      roomid,
      groupid: '-1',
      shortcut_by_user: { 7: type === 'SWITCH' ? 1 : 0 },
      traits: traits.map((trait, index) => {
        const isMain = index === traits.length - 1;
        if (typeof trait === 'string') return { name: trait, is_main: isMain };
        const [traitName, min, max] = trait;
        return { name: traitName, is_main: isMain, min, max };
      }),
    };
  }),
  rules: [
    {
      ruleid: '1',
      name: 'Good night',
      type: 1,
      enable: 1,
      active: 0,
      shortcut_by_user: { 7: 1 },
      iconkey: '-1',
      rooms: ['1'],
      in: {},
      out: {
        devices: [
          { devid: sampleDevice.lamp, delay: 0, execution: { command: 'OnOff', params: { on: false } } },
          {
            devid: sampleDevice.doorLock,
            delay: 0,
            execution: { command: 'LockUnlock', params: { lock: true } },
          },
        ],
      },
    },
    {
      ruleid: '2',
      name: 'Light on motion',
      type: 0,
      enable: 1,
      active: 0,
      iconkey: '-1',
      in: {
        logic: 0,
        devices: [{ devid: sampleDevice.motionSensor, cond: 0, states: { PirAlarm: { pirAlarm: true } } }],
      },
      out: {
        devices: [
          { devid: sampleDevice.lamp, delay: 0, execution: { command: 'OnOff', params: { on: true } } },
        ],
        scenes: [],
      },
    },
    {
      ruleid: '3',
      name: 'Curtain at seven',
      type: 3,
      enable: 1,
      active: 0,
      iconkey: '-1',
      in: {
        schedule: {
          starttime: '07:00',
          endtime: '07:00',
          repeat: { type: 0, date: '1111100', abouttime: {} },
        },
      },
      out: {
        devices: [
          { devid: sampleDevice.curtain, delay: 0, execution: { command: 'Level', params: { level: 0 } } },
        ],
      },
    },
  ],
  remotes: [
    {
      remoteid: 'tv',
      devid: BLASTER,
      machc: HUB_MAC,
      brigde_key: 'irwifi',
      type: 'IR',
      name: 'TV',
      irtype: '0',
      roomid: '1',
      irCommands: [{ buttonId: 'tv_power', commandId: '22' }],
    },
  ],
  cameras: [],
  users: [
    { userid: 7, name: 'Anna', email: 'anna@example.com', admin: 1, user_type: 0, enable: 1, pin: '4711' },
    {
      userid: 8,
      name: 'Ben',
      email: 'ben@example.com',
      admin: 0,
      user_type: 0,
      enable: 1,
      devices: [sampleDevice.lamp, sampleDevice.dimmer],
      remotes: [],
      rules: ['1'],
    },
  ],
  hcs: [
    {
      mac: HUB_MAC,
      home_id: homeid,
      hc_id: 1,
      is_master: 1,
      is_connect: 1,
      is_active: 1,
      ip: '127.0.0.1',
      hc_version: 2,
      fwversion: '1.0.17',
      timezone: '+07:00',
      network_interface: 'LAN',
      system_info: { software: { application_version_number: 30 } },
    },
  ],
});
