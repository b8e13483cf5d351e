/*
 * Tests applying a template, clearing a home, sorting devices and checking a home for faults. The
 * tests for templates and clearing sign in to the app with a simulated cloud and then look at the
 * home in that cloud. Sorting and checking run on plain data without the app. The expected numbers
 * depend on the first template, which has 25 devices, 6 rooms, 1 floor and 4 rules.
 */
import { setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { HUB_MAC } from '@tests/peers/sampleHome';
import { connection } from '@/connection';
import type { DeviceRecord, RuleRecord } from '@/store/types';
import { TEMPLATES } from '@/templates';
import { type HomeData, sections } from './checker/checkHomeData';
import { applyTemplate } from './template/applyTemplate';
import { deleteHomeConfig } from './template/deleteHomeConfig';
import { sortByJoinOrder } from './template/joinOrder';

const phone = setUpPhoneWithCloud();
const template = TEMPLATES[0];

/** Returns the devices of five panels, which have five endpoints each. The newest device comes first. */
const newDevices = (count = 25): DeviceRecord[] =>
  Array.from({ length: count }, (_, index) => {
    // Index 0 gives 'zwave-c0ffee-8-0' and index 24 gives 'zwave-c0ffee-12-4'. The node numbers
    // run from 8 to 12, so sorting them as text would put 10 before 8 and fail the test.
    const hash = `zwave-c0ffee-${Math.floor(index / 5) + 8}-${index % 5}`;
    return { devid: `${HUB_MAC}_${hash}`, hash, machc: HUB_MAC, type: 'SWITCH', brigde_key: 'zwave' };
  }).reverse();

/**
 * The config is written before `signIn`, so that the app starts with it. `config` is assigned last
 * and so overrides the defaults; the users are not among the defaults and stay as they were.
 */
async function openHome(config: Partial<typeof phone.cloud.home.config>) {
  const empty = { floors: [], rooms: [], groups: [], rules: [], remotes: [], cameras: [] };
  Object.assign(phone.cloud.home.config, empty, { devices: newDevices() }, config);
  const app = await phone.signIn();
  return { app, home: phone.cloud.home.config, apply: () => applyTemplate(template, app.store, () => {}) };
}

test('a template names the devices of an empty home in the order in which they joined', async () => {
  const { home, apply } = await openHome({});
  expect(await apply()).toBe('Config nhà thành công');
  const named = home.devices.toReversed();
  expect(named.map(({ name }) => name)).toEqual(template.list_devices.map(({ name }) => name));
  const getRoomName = ({ roomid }: DeviceRecord) => home.rooms.find((room) => room.roomid === roomid)?.name;
  // The template gives the device at index 12 no room, so the update leaves out its roomid.
  expect([11, 12, 24].map((index) => getRoomName(named[index]))).toEqual([
    'Phòng ngủ Master',
    undefined,
    'Phòng Khách',
  ]);
  expect(home.rooms.every(({ floorid }) => floorid === home.floors[0].floorid)).toBe(true);

  const [opens, , guard, leaves] = home.rules;
  // Rules in a template refer to devices by position, counted from 1, so position 21 must become
  // the id of `named[20]`.
  expect(opens.in?.devices?.[0].devid).toBe(named[20].devid);
  expect(leaves.out?.devices?.map(({ devid }) => devid)).toEqual(
    named.slice(0, 19).map(({ devid }) => devid),
  );
  expect(guard.out?.notify?.push).toEqual(
    home.users
      .filter(({ enable }) => Number(enable) === 1)
      .flatMap(({ phone: number, email }) => [number, email].filter(Boolean)),
  );

  // Applying the template a second time creates nothing new.
  expect(await apply()).toBe('Config nhà thành công');
  // The second run reuses the floors, rooms and groups because their numbers and names match, and
  // it creates no rules because the home already has some.
  expect([home.floors.length, home.rooms.length, home.rules.length]).toEqual([1, 6, 4]);
});

const rooms = (...names: string[]) =>
  names.map((name, index) => ({ roomid: String(index), floorid: '1', name }));
const otherRule: RuleRecord = { ruleid: 'r', name: 'Own', type: 0 };

// The last column is the number of devices that have a name afterwards. It is 0 where the run
// stops before the devices are updated, and 25 where the rules cause the warning, because they are
// handled after the devices.
test.each([
  ['a device is missing', { devices: newDevices(24) }, /^Số lượng thiết bị .* template$/, 0],
  [
    'the home has a room that is not in the template',
    { rooms: rooms('Attic') },
    /^Số lượng phòng .*\n.*vẫn được giữ lại/,
    0,
  ],
  [
    'a room has another name than in the template',
    {
      floors: [{ floorid: '1', name: 'Tầng 1' }],
      rooms: rooms(...template.list_rooms.map(({ name }) => name.replace('Khách', 'khách'))),
    },
    /^Không tìm thấy "Phòng Khách".*\n.*vẫn được giữ lại/,
    0,
  ],
  [
    'the home has a rule that is not in the template',
    { rules: [otherRule] },
    /^Tổng số rule.*\n.*vẫn được giữ lại/,
    25,
  ],
  [
    'the home has as many rules as the template, but different ones',
    { rules: Array(4).fill(otherRule) },
    /^Config .*\n.*giữ nguyên/,
    25,
  ],
])('applying a template returns a warning if %s', async (_, config, message, named) => {
  const { home, apply } = await openHome(config);
  // The sentence with 'vẫn được giữ lại' is added only if a request succeeded before the stop.
  // With the room 'Attic' the floor has already been created; with a device missing nothing has
  // been sent, so that pattern ends after the first line.
  expect(await apply()).toMatch(message);
  expect(home.devices.filter(({ name }) => name)).toHaveLength(named);
});

test('applying a template stops at the first request that is refused', async () => {
  const { home, apply } = await openHome({});
  // Floors and rooms are created before groups, so the message goes on with the sentence about
  // kept changes, while the devices are still unnamed.
  jest
    .spyOn(connection, 'addOrEditGroup')
    .mockResolvedValueOnce({ success: false, statusCode: 500, message: 'The hub is full' });
  expect(await apply()).toMatch(/^Xảy ra lỗi trong quá trình tạo nhóm, The hub is full\n/);
  expect(home.devices.some(({ name }) => name)).toBe(false);
});

test('devices without a node number in their hash come last in the join order', () => {
  // Node 6 comes before 17, although '17' sorts first as text, and the last number decides between
  // equal nodes. The zigbee hash follows the zwave ones despite its smaller number 3.
  const hashes = ['IR_0200', 'zwave-5-6-1', undefined, 'zwave-4-17-0', 'zwave-5-6-0', 'zigbee-ab-3-1'];
  const devices = hashes.map((hash) => ({ devid: hash ?? 'none', hash, type: 'SWITCH' }));
  expect(sortByJoinOrder(devices).map(({ devid }) => devid)).toEqual([
    'zwave-5-6-0',
    'zwave-5-6-1',
    'zwave-4-17-0',
    'zigbee-ab-3-1',
    'IR_0200',
    'none',
  ]);
});

test('clearing a home deletes its rooms and rules but keeps its devices', async () => {
  const app = await phone.signIn();
  const { home } = phone.cloud;
  const devices = home.config.devices.length;
  await deleteHomeConfig(app.store);
  const { floors, rooms: left, groups, rules } = home.config;
  expect([floors, left, groups, rules].flat()).toEqual([]);
  expect(home.config.devices).toHaveLength(devices);
  expect(app.screen.isLoading).toBe(false);
});

/**
 * Some values pass only because of how they are compared: roomid 12 matches '12', admin '1' equals
 * 1, and an empty floor name is not an unset one.
 */
const createValidHome = (): HomeData => ({
  floors: [{ floorid: 1, name: '' }],
  rooms: [{ roomid: '12', floorid: 1, name: 'Hall' }],
  groups: [],
  rules: [],
  devices: [{ devid: 'a', machc: HUB_MAC, type: 'SWITCH', roomid: 12, traits: [] }],
  users: [{ userid: 7, admin: '1' }],
  cameras: [],
  remotes: [],
  hcs: [{ mac: HUB_MAC, hc_id: 3 }],
  status: { a: { states: {} } },
});
/**
 * A change replaces a whole list, not single records, and `status` keeps its only entry, for
 * device 'a'. All sections run, so a case also fails if an unrelated section reports something.
 */
const findFaults = (change: object) =>
  sections.flatMap(({ check }) => check({ ...createValidHome(), ...change } as HomeData));
const output = { devices: [{ devid: 'a', delay: 0, execution: { command: 'OnOff', params: {} } }] };

// The expected messages are complete and in the order of the sections. Rule 'v' yields none
// because no section selects type 5, and rule 'u' yields just one because its empty name ends the
// check.
test.each<[string, object, string[]]>([
  ['no faults in a valid home', {}, []],
  ['a missing administrator', { users: [] }, ['Nhà không có tài khoản admin']],
  ['a floor without id and name', { floors: [{}] }, ['Không tồn tại floorid 0']],
  [
    'a device without a hub',
    { devices: [{ devid: 'a', machc: 'other' }] },
    ['Thiết bị devid=a không thuộc hc nào'],
  ],
  [
    'a device of unknown type with a deleted room and no states',
    { devices: [{ devid: 'b', hc_id: 3, type: 'UNKNOW', roomid: '5', traits: [] }] },
    [
      'Không xác định được loại thiết bị devid=b',
      'Thiết bị devid=b thuộc một phòng đã xoá hoặc không tồn tại trong nhà',
      'Thiết bị devid=b không có trạng thái',
    ],
  ],
  [
    'faults in rules',
    {
      rules: [
        { ruleid: 'r', name: 'Empty', type: '0' },
        { ruleid: 's', name: 'Valid', type: 2, in: { devices: [] }, out: output },
        {
          ruleid: 't',
          name: 'Notifying',
          type: 0,
          in: { schedule: { starttime: '07:00' } },
          out: { scenes: [{ ruleid: 9, delay: 0 }], notify: { push: [], sms: [], email: [], content: '' } },
        },
        { ruleid: 'u', name: '', type: 1 },
        { ruleid: 'v', type: 5 },
      ],
    },
    [
      'Rule Empty lỗi không có đầu vào',
      'Rule Empty lỗi không có đầu ra',
      'Rule Notifying lỗi thời gian kết thúc không tồn tại',
      'Rule Notifying lỗi cảnh đầu ra không tồn tại trong nhà',
      'Rule Notifying lỗi thông báo đầu ra không tồn tại push hoặc sms hoặc email',
      'Tên cảnh id=u không tồn tại',
    ],
  ],
  [
    'faults in schedules',
    {
      rules: [
        { ruleid: 1, type: 3, out: { devices: [] } },
        {
          ruleid: 2,
          type: 3,
          in: { schedule: { starttime: '7', endtime: '8', repeat: { type: '1', abouttime: { day: '1' } } } },
          out: { devices: [{ devid: 'gone', execution: {} }], notify: { content: '' } },
        },
      ],
    },
    [
      'Lịch 1 lỗi không tồn tại thiết bị',
      'Lịch 2 lỗi ngày tháng lặp lại',
      'Lịch 2 lỗi thiết bị đầu ra không tồn tại trong nhà',
      'Lịch 2 lỗi thông báo đầu ra thời gian báo trước không tồn tại',
    ],
  ],
])('checking a home reports %s', (_, change, faults) => expect(findFaults(change)).toEqual(faults));
