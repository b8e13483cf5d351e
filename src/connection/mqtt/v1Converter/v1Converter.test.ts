import { homeConfigDefault } from '@/store/slices/homeConfig';
import type { DeviceRecord, HcObject, RuleRecord } from '@/store/types';
import { configV1ToV2, configV2ToV1, controlV2ToV1, convertV2ToV2, statusV1ToV2 } from '.';
import { getDeviceTypeV1ByTypeAndTraitsV2, traitsByDeviceTypeV1 } from './deviceTypes';
import {
  errorV1ToV2,
  getTimeCurrent,
  topicV1ToV2,
  topicV2ToV1,
  type V1Message,
  type V1Record,
} from './frame';
import { irTypeV1toV2, irTypeV2toV1 } from './irKeys';
import { repeatDateV1ToV2, repeatDateV2ToV1 } from './rules';

const log = jest.spyOn(console, 'log').mockImplementation(() => {});
afterAll(() => log.mockRestore());

const MAC = '02:AA:00:00:00:01';
const HUB = MAC.toLowerCase();
const LAMP = `${HUB}_zwave-6-0`;
const DIMMER = `${HUB}_zigbee-1a2b-1`;

const device = (devid: string, type: string, names: string[]) =>
  ({ devid, type, traits: names.map((name) => ({ name })) }) as DeviceRecord;

const scene: RuleRecord = {
  ruleid: 5,
  name: 'Night',
  type: 1,
  enable: 1,
  in: {},
  out: { devices: [{ devid: LAMP, delay: 0, execution: { command: 'OnOff', params: { on: false } } }] },
};

const home = {
  ...homeConfigDefault,
  devices: [device(LAMP, 'SWITCH', ['OnOff']), device(DIMMER, 'LIGHT', ['OnOff', 'Brightness'])],
  groups: [{ groupid: 3, name: 'All', deviceType: 'LIGHT', traits: [{ name: 'Brightness' }] }],
  rules: [scene],
};

const ask = (cmd: string, object: HcObject) => ({ cmd, reqid: 'r1', objects: [object] });
const translateControl = (cmd: string, object: HcObject) =>
  controlV2ToV1(convertV2ToV2(ask(cmd, object), home))?.str_cmd;
const translateConfig = (cmd: string, object: HcObject) =>
  configV2ToV1(convertV2ToV2(ask(cmd, object), home))?.str_cmd;
const createV1Message = (str_cmd: string, more?: Partial<V1Message>): V1Message => ({
  reqid: 'r1',
  str_cmd,
  ...more,
});
const bodyOf = (frame = ''): V1Record => JSON.parse(frame.slice(frame.indexOf('{'), -'$end'.length));

const ruleOurs = {
  ruleid: 7,
  name: 'Evening',
  type: 0,
  enable: 1,
  rooms: [1],
  in: {
    devices: [
      {
        devid: DIMMER,
        cond: 4,
        states: { OnOff: { on: true }, Brightness: { brightness: 40 } },
      },
    ],
    logic: 0,
    schedule: { starttime: '07:30', endtime: '22:00', repeat: { type: 0, date: '1111100' } },
  },
  out: {
    devices: [
      { devid: LAMP, delay: 5, execution: { command: 'OnOff', params: { on: true } } },
      {
        devid: DIMMER,
        delay: 0,
        execution: [
          { command: 'OnOff', params: { on: true } },
          { command: 'Brightness', params: { brightness: 50 } },
        ],
      },
    ],
    scenes: [{ ruleid: 5, delay: 2 }],
    groups: [{ groupid: 3, delay: 1, execution: { command: 'Brightness', params: { brightness: 9 } } }],
    notify: { push: ['anna'], sms: ['123'], content: 'Dark', before: 5, notifyTimes: 2 },
  },
  active: 0,
};
const lampRef = { machc: HUB, devid: '6', net: 0, ord: '0' };
const dimmerRef = { machc: HUB, devid: '1a2b', net: 1, ord: '1' };
const ruleTheirs = {
  ruleid: 7,
  name: 'Evening',
  type: 0,
  enable: 0,
  rooms: [1],
  in: {
    dev: [{ ...dimmerRef, cond: 3, type: '2', val: { state: 'on', level: '40' } }],
    mode: null,
    logic: 0,
  },
  out: {
    dev: [
      { ...lampRef, timer: 5, type: '1', val: { state: 'on' } },
      {
        ...dimmerRef,
        timer: 0,
        type: '2',
        val: {
          lst: [
            { state: 'on', level: '-1' },
            { state: 'on', level: '50' },
          ],
        },
      },
    ],
    scenes: [{ ruleid: 5, timer: 2 }],
    groups: [{ groupid: 3, timer: 1, type: '2', val: { state: 'on', level: '9' } }],
  },
  timeschedule: { time: { starttime: '0730', endtime: '2200' }, rp: { type: 0, date: '1111100' } },
  notify: {
    push: [{ content: 'Dark', user: ['anna'], before: 5 }],
    msm: [{ content: 'Dark', phonenumber: ['123'], before: 5 }],
    notifyTimes: 2,
  },
  isactiverule: 0,
};

const lists: [type: string, theirHead: string, ourHead: string, ours: V1Record, theirs: V1Record][] = [
  ['rules', 'rule=sync', '$rule=add', ruleOurs, ruleTheirs],
  ['floors', 'floor=sync', '$floor=add', { floorid: 1, name: 'The $end' }, { floorid: 1, name: 'The $end' }],
  ['rooms', 'room=sync', '$room=add', { roomid: 2, name: 'Den' }, { roomid: 2, name: 'Den' }],
  [
    'groups',
    '$group=sync',
    '$group=add',
    { groupid: 3, name: 'All', devices: [DIMMER], deviceType: 'LIGHT', traits: traitsByDeviceTypeV1(2, 1) },
    { groupid: 3, name: 'All', devices: [dimmerRef], deviceType: '2' },
  ],
  ['users', 'user=sync', '$user=add', { userid: 7, name: 'Anna' }, { userid: 7, name: 'Anna' }],
];

test.each(lists)(
  'a list of %s is unchanged after conversion to V1 and back',
  (type, theirHead, ourHead, ours, theirs) => {
    const frame = translateConfig('post', { type, data: [ours] }) ?? '';
    expect(frame.startsWith(`${ourHead}{`)).toBe(true);
    expect(bodyOf(frame)).toEqual({ lst: [theirs] });
    expect(bodyOf(translateConfig('sync', { type, data: [ours] }))).toEqual({ lst: [theirs] });
    const message = configV1ToV2(
      createV1Message(`${theirHead}${JSON.stringify({ lst: [theirs] })}$end`, { versions: '12' }),
    );
    expect(message).toEqual({ cmd: 'sync', reqid: 'r1', objects: [{ type, versions: 12, data: [ours] }] });
  },
);

test('a rule with SMS but no push messages keeps its recipients after conversion', () => {
  const notify = { msm: [{ content: 'Dark', phonenumber: ['123'] }] };
  const translated = configV1ToV2(
    createV1Message(`rule=sync${JSON.stringify({ lst: [{ ...ruleTheirs, notify }] })}$end`, {
      versions: '12',
    }),
  );
  const [rule] = translated?.objects[0].data ?? [];
  expect(
    bodyOf(translateConfig('post', { type: 'rules', data: [{ ...rule, enable: 0 }] })).lst[0].notify,
  ).toEqual(notify);
});

test.each<[cmd: string, object: HcObject, frame: string]>([
  [
    'set',
    { type: 'devices', data: [DIMMER], execution: { command: 'Brightness', params: { brightness: 40 } } },
    '$dev=set{"dev":[{"devid":"1a2b","net":1,"ord":"1","type":"2","val":{"state":"on","level":"40"}}]}$end',
  ],
  [
    'set',
    { type: 'groups', data: [3], execution: { command: 'OnOff', params: { on: false } } },
    'group=set{"lst":[{"groupid":3,"type":"2","val":{"state":"off","level":"-1"}}]}$end',
  ],
  ['set', { type: 'rules', data: [3, 5] }, '$rule=actv{"lst":[{"ruleid":3},{"ruleid":5}]}$end'],
  [
    'set',
    { type: 'learn_mode', data: [{ brigde_key: 'zwave', action: 1, machc: MAC }] },
    `$dev=learnmode{"mac":"${MAC}","act":1,"net":0}$end`,
  ],
  [
    'set',
    { type: 'advanced', data: [{ brigde_key: 'zwave', command: 'confSet', machc: MAC, hash: 'h' }] },
    `$dev=advanced{"command":"confSet","hash":"h","net":0,"mac":"${MAC}"}$end`,
  ],
])('the request to %s %j converts to %s', (cmd, object, frame) => {
  expect(translateControl(cmd, object)).toBe(frame);
});

test.each<[cmd: string, object: HcObject, frame: string | undefined]>([
  ['delete', { type: 'floors', data: [1, 2] }, 'floor=del{"lst":[{"floorid":1},{"floorid":2}]}$end'],
  ['delete', { type: 'rules', data: [1] }, '$rule=del{"lst":[{"ruleid":1}]}$end'],
  ['delete', { type: 'devices', data: [LAMP] }, '$dev=rmv{"dev":[{"devid":"6","net":0,"ord":"0"}]}$end'],
  [
    'post',
    { type: 'devices', data: [{ devid: LAMP, name: 'Lamp' }] },
    `$dev=syncinfores{"dev":[{"machc":"${HUB}","devid":"6","net":0,"ord":"0","name":"Lamp"}]}$end`,
  ],
  [
    'set',
    { type: 'join', data: [{ brigde_key: 'irwifi', action: 0, machc: MAC, param: ['a'], value: 'b' }] },
    `$dev=add{"mac":"${MAC}","act":1,"param":"b"}$end`,
  ],
  [
    'post',
    { type: 'remotes', data: [{ remoteid: 4, irCommands: [] }] },
    '$ir=add{"lst":[{"componentcode":"-1","irid":"-1","irview":"-1","irtype":"","devkey":"4"}]}$end',
  ],
  [
    'post',
    {
      type: 'remotes',
      data: [
        {
          remoteid: 4,
          irCommands: [
            { buttonId: 'air_btn1', commandId: 8, arrIr: { mode: 1, temp: 24, fan: 2, swing: 0 } },
          ],
        },
      ],
    },
    '$ir=add{"lst":[{"componentcode":"4__buttonId__air_btn1","irid":"8","irtype":"","devkey":"4","irview":"1/24/2/0"}]}$end',
  ],
  [
    'post',
    { type: 'remotes', data: [{ remoteid: 4, name: 'TV' }] },
    '$irremote=add{"lst":[{"remoteid":4,"name":"TV"}]}$end',
  ],
  [
    'sync',
    { type: 'devices', data: [{ devid: DIMMER, name: 'Dimmer', type: 'LIGHT', traits: [] }] },
    `$dev=lstres{"dev":[{"machc":"${HUB}","devid":"1a2b","net":1,"ord":"1","type":"2","name":"Dimmer","traits":[]}]}$end`,
  ],
  [
    'set',
    { type: 'restore', data: [{ versions: { users: 3 }, backup_file_link: 'b', machc: MAC }] },
    `$db=getversionres{"lst":[{"users":3,"backup_file_link":"b","machc":"${MAC}","restore":1}]}$end`,
  ],
  ['get', { type: 'devices_status', data: [] }, undefined],
  ['delete', { type: 'devices', data: ['no hub'] }, undefined],
])('the request to %s %j converts to %s', (cmd, object, frame) => {
  expect(translateConfig(cmd, object)).toBe(frame);
});

test('a request that changes one field of a rule contains the whole rule', () => {
  const frame = translateConfig('post', { type: 'rules', data: [{ ruleid: 5, enable: 0 }] });
  expect(bodyOf(frame).lst).toEqual([
    {
      ruleid: 5,
      name: 'Night',
      type: 1,
      enable: 1,
      in: {},
      out: { dev: [{ ...lampRef, timer: 0, type: '1', val: { state: 'off' } }] },
      timeschedule: {},
      notify: {},
    },
  ]);
});

test.each([undefined, '', {}, []])('a rule can be sent if the command of an action is %j', (execution) => {
  const out = { devices: [{ devid: LAMP, delay: 0, execution }] };
  const [rule] = bodyOf(translateConfig('post', { type: 'rules', data: [{ ruleid: 5, out }] })).lst;
  expect(rule.out.dev[0].val).toEqual(Array.isArray(execution) ? { lst: [] } : {});
});

test('a command for several devices is not sent if one of them is unknown', () => {
  const execution = { command: 'OnOff', params: { on: true } };
  expect(
    translateControl('set', { type: 'devices', data: [LAMP, `${HUB}_zwave-9-0`], execution }),
  ).toBeUndefined();
});

const ref = (net: number) => ({ machc: MAC, devid: 6, net, ord: 0 });

test.each<[frame: string, body: V1Record, object: HcObject]>([
  [
    '$dev=stt',
    { dev: [{ ...ref(0), type: 1, val: { state: 'on' } }] },
    { type: 'devices', data: [{ devid: LAMP, status: 1, type: 'SWITCH', states: { OnOff: { on: true } } }] },
  ],
  ['dev=off', { dev: [{ hc: MAC, devid: 6, net: 0, ord: 0 }] }, { type: 'devices_off', data: [LAMP] }],
  [
    'dev=addres',
    { net: 1, mac: MAC, status: 1 },
    { type: 'devices_join', data: [{ status: 1, machc: MAC }] },
  ],
  [
    'dev=addres',
    { net: 0, mac: MAC, status: 1 },
    { type: 'devices_join', data: [{ status: 1, machc: MAC, bridgeKey: 'zwave' }] },
  ],
  ['rule=actvres', { ret: '1', lst: [{ ruleid: 5 }] }, { type: 'rules', data: [{ ruleid: 5, status: 0 }] }],
  ['rule=actvres', { ret: 0, lst: [{ ruleid: 5 }] }, { type: 'rules', data: [{ ruleid: 5, status: 1 }] }],
  ['msg=error', { content: 'Full' }, { type: 'msg', data: [{ type: 'error', content: 'Full' }] }],
])("the report %s%j converts to the app's message", (head, body, object) => {
  expect(statusV1ToV2(createV1Message(`${head}${JSON.stringify(body)}$end`))).toEqual({
    cmd: 'status',
    reqid: 'r1',
    objects: [object],
  });
});

const row = { hc: MAC, devid: 6, net: 1, ord: 0, mac: '00:11:1a:2b', type: '128', name: 'Motion' };
const irRemote = {
  hc: MAC,
  devid: 6,
  net: 0,
  ord: 0,
  remoteversion: 'remote',
  devkey: 'r',
  irtype: 'Air Conditioning',
  lst: [{ irview: 'lgirbutton3', irid: '8', arrIr: { Temp: '24', Mode: 'cool', Fan: 1, Swing: 2 } }],
};
test("the hub's devices and remotes convert to the app's records", () => {
  expect(
    configV1ToV2(createV1Message(`dev=sync${JSON.stringify({ dev: [row] })}$end`))?.objects[0].data,
  ).toEqual([
    {
      ...row,
      devid: `${HUB}_zigbee-6-0`,
      hash: 'zigbee-6-0',
      machc: MAC,
      brigde_key: 'zigbee',
      macdev: 'zigbee-1a2b',
      type: 'SENSOR',
      traits: [{ name: 'PirAlarm', is_main: true }],
    },
  ]);
  const remotes = configV1ToV2(createV1Message(`ir=sync${JSON.stringify({ lst: [irRemote] })}$end`));
  expect(remotes?.objects[0].data[0]).toMatchObject({
    remoteid: 'r',
    type: 'IR',
    irtype: '3',
    irCommands: [{ buttonId: 'air_btn3', commandId: 8, arrIr: { temp: 24, mode: 'cool', fan: 1, swing: 2 } }],
  });
});

test('a converted room contains only the fields that the hub has sent', () => {
  const message = configV1ToV2(createV1Message('room=addres{"lst":[{"roomid":2,"name":"Den"}]}$end'));
  expect(message?.objects[0].data).toStrictEqual([{ roomid: 2, name: 'Den' }]);
});

test.each([
  ['SENSOR', ['PirAlarm', 'Battery'], '127'],
  ['SENSOR', ['Battery', 'PirAlarm'], '128'],
  ['SENSOR', ['GasAlarm'], '11'],
  ['LIGHT', ['OnOff', 'ColorSpectrum'], '6'],
  ['LIGHT', [], '2'],
  ['BATTERY', [], 0],
])('a %s with the traits %j gets the device type code %s', (type, names, code) => {
  expect(
    getDeviceTypeV1ByTypeAndTraitsV2(
      type,
      names.map((name) => ({ name })),
    ),
  ).toBe(code);
});

type Converter = (value: never) => unknown;

test.each<[name: string, toV1: Converter, toV2: Converter, ours: unknown, theirs: unknown]>([
  ['a kind of remote', irTypeV2toV1, irTypeV1toV2, 3, 'Air Conditioning'],
  ['an unknown kind of remote', irTypeV2toV1, irTypeV1toV2, '7', '7'],
  ['a list of weekdays', repeatDateV2ToV1, repeatDateV1ToV2, '1000010', '0000101'],
  ['an MQTT topic', topicV2ToV1, topicV1ToV2, 'home/hc/status', 'home/hcv1/status'],
  ['an error code', errorV1ToV2, errorV1ToV2, 611, 611],
])("%s converts to the hub's form and back", (_name, toV1, toV2, ours, theirs) => {
  expect([toV1(ours as never), toV2(theirs as never)]).toEqual([theirs, ours]);
});

test('getTimeCurrent returns the time in seconds', () => {
  jest.useFakeTimers({ now: 1500 });
  expect(getTimeCurrent()).toBe(1.5);
  jest.useRealTimers();
});

/** Returns a random number generator that gives the same numbers in every run. */
function createDice(seed: number): (sides: number) => number {
  let state = seed;
  return (sides) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

test('10,000 damaged messages are converted or dropped without an error', () => {
  const bodies: [string, V1Record][] = [
    ['$dev=stt', { dev: [{ ...ref(0), type: 13, val: { state: 'on', level: '255:0:0' } }] }],
    ['$dev=sync', { dev: [row] }],
    ['$rule=sync', { lst: [ruleTheirs] }],
    ['$ir=sync', { lst: [irRemote] }],
    ['$group=sync', { lst: [{ devices: [dimmerRef], deviceType: '2' }] }],
    ['$notify=push', { devid: [ref(1)], content: 'Rain' }],
    ['$db=requestsync', { lst: { users: 1 } }],
  ];
  const roll = createDice(7);
  const parts = ['', 'null', '{}', '[]', '"', '$end', '0', '{', ',', '"__proto__"', '\u0000', '-1', '=', ':'];
  let read = 0;
  for (let round = 0; round < 10_000; round += 1) {
    const [head, body] = bodies[round % bodies.length];
    const text = `${head}${JSON.stringify(body)}$end`;
    // Replaces a whole JSON value in every second message, so that some messages remain valid JSON.
    const values = [...text.matchAll(/(?<=:)("[^"]*"|-?\d+|\[[^[\]]*\]|\{[^{}]*\})/g)];
    const hit = values[roll(values.length)];
    const [start, length] = round % 2 ? [hit.index, hit[0].length] : [roll(text.length), roll(9)];
    const str_cmd = text.slice(0, start) + parts[roll(parts.length)] + text.slice(start + length);
    for (const translate of [statusV1ToV2, configV1ToV2])
      for (const object of translate(createV1Message(str_cmd))?.objects ?? []) read += object ? 1 : 0;
  }
  expect(read).toBeGreaterThan(1000);
  expect(read).toBeLessThan(10_000);
  expect(Object.keys(Object.prototype)).toEqual([]);
  for (const nonsense of [undefined, null, 5, {}, '', '{', '$end'])
    expect(statusV1ToV2(createV1Message(nonsense as string))).toBeUndefined();
});
