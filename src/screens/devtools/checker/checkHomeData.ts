/*
 * Looks for missing or inconsistent values in the records of a home and returns messages for them,
 * without changing the records. The exported list of sections is the entry point: a section's
 * check takes the whole home and picks the lists it needs. Checks pair conditions with messages
 * and then keep every message or only the first. Rules, scenes and schedules share one list and
 * are told apart by type. The sections are built while the module loads, so the checks they name
 * directly must stay hoisted function declarations, whereas the const helpers below are needed
 * only when a check runs.
 */
import { DEVICE_TYPE } from '@/devices';
import type { RootState } from '@/store/rootState';
import { isNullOrUndefinded as isUnset } from '@/store/services/validators';
import type { DeviceRecord, HcRecord, Id, OutputDevice, RuleRecord } from '@/store/types';

export type HomeData = Pick<
  RootState['homeConfig'],
  'floors' | 'rooms' | 'groups' | 'rules' | 'devices' | 'users' | 'cameras' | 'remotes' | 'hcs'
> & { status: RootState['homeStatus']['devices'] };

export type SectionName =
  | 'floors'
  | 'rooms'
  | 'groups'
  | 'rules'
  | 'scenes'
  | 'schedules'
  | 'cameras'
  | 'remotes'
  | 'users'
  | 'devices';

interface Section {
  name: SectionName;
  /** Text of the loading overlay while the check runs. */
  status: string;
  check: (data: HomeData) => string[];
}

/**
 * True for every falsy value, so an id of 0 or an empty text counts as missing. Use `isUnset`
 * where such a value is valid, as for a delay of 0.
 */
const isBlank = (value: unknown): boolean => !value;
const isObject = (value: unknown): boolean => typeof value === 'object' && value !== null;

const isText = (value: unknown) => typeof value === 'string';
/** Compares by value, because hubs and the cloud send some numbers as text. */
const isEqual = (a: unknown, b: unknown): boolean =>
  a === b || (isText(a) !== isText(b) && !isUnset(a) && !isUnset(b) && Number(a) === Number(b));
/**
 * Matches by value, so `isOfType(0, 2)` also finds a rule with type '0'.
 */
const isOfType =
  (...types: number[]) =>
  ({ type }: RuleRecord): boolean =>
    types.some((one) => isEqual(type, one));

/** Possible faults, each with the message to report. */
type Checks = [isWrong: boolean, message: string][];
/**
 * The conditions have all been evaluated before they are filtered, so a later one can't rely on an
 * earlier one having passed and must cope with missing values itself.
 */
const getMessages = (checks: Checks): string[] =>
  checks.filter(([isWrong]) => isWrong).map(([, message]) => message);
/** Returns only the first message, for records where one message is enough. */
const getFirstMessage = (checks: Checks): string[] => getMessages(checks).slice(0, 1);

/** Checks that a record has an id and a name. The name may be empty. */
const createIdentityChecks = (
  id: unknown,
  name: unknown,
  index: number,
  field: string,
  kind: string,
): Checks => [
  [isBlank(id), `Không tồn tại ${field} ${index}`],
  [isUnset(name), `Tên ${kind} id=${id} không tồn tại`],
];

/** Every check of a home, in the order in which they run. */
export const sections: Section[] = [
  {
    name: 'floors',
    status: 'Đang kiểm tra dữ liệu tầng...',
    // The index counts from 0. A first floor with neither id nor name gives only 'Không tồn tại
    // floorid 0'.
    check: ({ floors }) =>
      floors.flatMap(({ floorid, name }, index) =>
        getFirstMessage(createIdentityChecks(floorid, name, index, 'floorid', 'floor')),
      ),
  },
  {
    name: 'rooms',
    status: 'Đang kiểm tra dữ liệu phòng...',
    check: ({ rooms }) =>
      rooms.flatMap(({ floorid, roomid, name }, index) =>
        getFirstMessage([
          [isBlank(floorid), `Phòng ${index} không thuộc tầng nào`],
          ...createIdentityChecks(roomid, name, index, 'roomid', 'phòng'),
        ]),
      ),
  },
  {
    name: 'groups',
    status: 'Đang kiểm tra dữ liệu nhóm...',
    check: ({ groups }) =>
      groups.flatMap(({ groupid, name }, index) =>
        getFirstMessage(createIdentityChecks(groupid, name, index, 'groupid', 'nhóm')),
      ),
  },
  { name: 'rules', status: 'Đang kiểm tra dữ liệu rule...', check: checkRules },
  { name: 'scenes', status: 'Đang kiểm tra dữ liệu cảnh...', check: checkScenes },
  { name: 'schedules', status: 'Đang kiểm tra dữ liệu lịch...', check: checkSchedules },
  {
    name: 'cameras',
    status: 'Đang kiểm tra dữ liệu camera...',
    check: ({ cameras }) =>
      cameras.flatMap(({ camid, name }, index) =>
        getFirstMessage(createIdentityChecks(camid, name, index, 'camid', 'camera')),
      ),
  },
  {
    name: 'remotes',
    status: 'Đang kiểm tra dữ liệu remote...',
    // A remote without a devid would normally fail the search for its original device too, but
    // only the first message is kept. irData is required only for type IRV2.
    check: ({ remotes, devices }) =>
      remotes.flatMap(({ devid, remoteid, type, irData }, index) =>
        getFirstMessage([
          [isBlank(devid), `Không tồn tại devid của remote ${index}`],
          [isBlank(remoteid), `Không tồn tại remoteid của remote ${index}`],
          [!isInHome(devices, devid), `Không tồn tại thiết bị gốc của remoteid=${remoteid}`],
          [type === DEVICE_TYPE.IRV2 && !isObject(irData), `Không tồn tại irData của remoteid=${remoteid}`],
        ]),
      ),
  },
  {
    name: 'users',
    status: 'Đang kiểm tra dữ liệu users...',
    // Faults of single users come first, then the one that concerns the whole home. An empty user
    // list therefore still gives the message about the administrator.
    check: ({ users }) => [
      ...users.flatMap(({ userid }, index) =>
        isBlank(userid) ? [`Không tồn tại userid của user ${index}`] : [],
      ),
      ...(users.some(({ admin }) => isEqual(admin, 1)) ? [] : ['Nhà không có tài khoản admin']),
    ],
  },
  { name: 'devices', status: 'Đang kiểm tra dữ liệu thiết bị...', check: checkDevices },
];

const isInHome = (devices: DeviceRecord[], id: Id): boolean => devices.some(({ devid }) => devid === id);

/**
 * An empty name counts as missing here, because the name introduces the messages below. Without an
 * id or a name, the content of the rule is skipped. `index` is the position among the rules of
 * types 0 and 2, not in the whole list.
 */
function checkRules({ rules, devices }: HomeData): string[] {
  return rules.filter(isOfType(0, 2)).flatMap(({ ruleid, name, in: input, out }, index) => {
    if (isBlank(ruleid)) return [`Không tồn tại ruleid ${index}`];
    if (isBlank(name)) return [`Tên rule id=${ruleid} không tồn tại`];
    const schedule = input?.schedule;
    const notify = out?.notify;
    const channels = [notify?.push, notify?.sms, notify?.email];
    // The messages start with a space because the final `map` puts the rule's name before them, as
    // in 'Rule Empty lỗi không có đầu vào'. An empty device list still counts as input or output.
    return [
      ...getMessages([
        [isBlank(input?.devices) && isBlank(schedule), ' lỗi không có đầu vào'],
        [isBlank(out?.devices) && isBlank(out?.scenes) && isBlank(notify), ' lỗi không có đầu ra'],
      ]),
      ...(input?.devices || []).flatMap(({ devid, cond, states }) =>
        getFirstMessage([
          [isBlank(devid), ' lỗi thiết bị đầu vào không tồn tại devid'],
          [isUnset(cond), ' lỗi thiết bị đầu vào không tồn tại điều kiện thiết bị'],
          [!isObject(states), ' lỗi thiết bị đầu vào không tồn tại trạng thái thiết bị'],
        ]),
      ),
      ...checkTimes(schedule),
      ...checkOutputs(out?.devices, devices, true),
      ...(out?.scenes || []).flatMap((scene) =>
        getFirstMessage([
          [isBlank(scene.ruleid), ' lỗi cảnh đầu ra không tồn tại ruleid'],
          [isUnset(scene.delay), ' lỗi cảnh đầu ra không tồn tại độ trễ'],
          [!rules.some((rule) => rule.ruleid === scene.ruleid), ' lỗi cảnh đầu ra không tồn tại trong nhà'],
        ]),
      ),
      ...(notify
        ? getMessages([
            [
              channels.every(isBlank) || channels.every((channel) => !!channel && channel.length === 0),
              ' lỗi thông báo đầu ra không tồn tại push hoặc sms hoặc email',
            ],
            [isUnset(notify.content), ' lỗi thông báo đầu ra không tồn tại'],
          ])
        : []),
    ].map((message) => `Rule ${name}${message}`);
  });
}

/**
 * A scene needs no input, but a schedule that is present must have a start time; an end time isn't
 * required. A notification alone is enough as output.
 */
function checkScenes({ rules, devices }: HomeData): string[] {
  return rules.filter(isOfType(1)).flatMap(({ ruleid, name, in: input, out }, index) => {
    if (isBlank(ruleid)) return [`Không tồn tại sceneid ${index}`];
    if (isBlank(name)) return [`Tên cảnh id=${ruleid} không tồn tại`];
    const schedule = input?.schedule;
    return [
      ...getMessages([
        [isBlank(out?.devices) && isBlank(out?.notify), ' lỗi không có đầu ra'],
        [!!schedule && isBlank(schedule.starttime), ' lỗi thời gian bắt đầu không tồn tại'],
      ]),
      ...checkOutputs(out?.devices, devices, true),
      ...checkReminder(out),
    ].map((message) => `Cảnh ${name}${message}`);
  });
}

/**
 * Messages use the id, so a missing name is no fault here. Unlike for rules and scenes, an empty
 * list of output devices is reported, and the outputs need no delay, hence the `false`.
 */
function checkSchedules({ rules, devices }: HomeData): string[] {
  return rules.filter(isOfType(3)).flatMap(({ ruleid, in: input, out }, index) => {
    if (isBlank(ruleid)) return [`Không tồn tại scheduleid ${index}`];
    const schedule = input?.schedule;
    return [
      ...getMessages([[!out?.devices?.length, ' lỗi không tồn tại thiết bị']]),
      ...checkTimes(schedule),
      ...checkRepeat(schedule),
      ...checkOutputs(out?.devices, devices, false),
      ...checkReminder(out),
    ].map((message) => `Lịch ${ruleid}${message}`);
  });
}

type Schedule = NonNullable<RuleRecord['in']>['schedule'];

const checkTimes = (schedule: Schedule): string[] =>
  schedule
    ? getMessages([
        [isBlank(schedule.starttime), ' lỗi thời gian bắt đầu không tồn tại'],
        [isBlank(schedule.endtime), ' lỗi thời gian kết thúc không tồn tại'],
      ])
    : [];

/**
 * Gives at most one message. Type 1 or '1' needs day, month, year and `after`, which may be 0;
 * other types need `date`. With type '1' and only day '1', the blank month is enough for the
 * message.
 */
function checkRepeat(schedule: Schedule): string[] {
  const repeat = schedule?.repeat;
  if (!repeat) return [];
  if (!isEqual(repeat.type, 1)) return getMessages([[isBlank(repeat.date), ' lỗi chu kỳ lặp lại']]);
  const { day, month, year, after } = repeat.abouttime || {};
  return getMessages([[[day, month, year].some(isBlank) || isUnset(after), ' lỗi ngày tháng lặp lại']]);
}

/**
 * Gives at most one message for each output. If no delay is needed, an output with devid 'gone'
 * and an empty execution object passes the first three checks and is reported because no device
 * has that id.
 */
const checkOutputs = (
  outputs: OutputDevice[] | undefined,
  devices: DeviceRecord[],
  needsDelay: boolean,
): string[] =>
  (outputs || []).flatMap(({ devid, delay, execution }) =>
    getFirstMessage([
      [isBlank(devid), ' lỗi thiết bị đầu ra không tồn tại devid'],
      [needsDelay && isUnset(delay), ' lỗi thiết bị đầu ra không tồn tại độ trễ'],
      [isBlank(execution), ' lỗi thiết bị đầu ra không tồn tại excution'],
      [!isInHome(devices, devid), ' lỗi thiết bị đầu ra không tồn tại trong nhà'],
    ]),
  );

const checkReminder = (out: RuleRecord['out']): string[] =>
  out?.notify
    ? getMessages([
        [isUnset(out.notify.before), ' lỗi thông báo đầu ra thời gian báo trước không tồn tại'],
        [isUnset(out.notify.content), ' lỗi thông báo đầu ra không tồn tại'],
      ])
    : [];

/**
 * A missing id or hub ends the checks of a device with a single message. The four remaining faults
 * are independent and can all be reported.
 */
function checkDevices({ devices, rooms, hcs, status }: HomeData): string[] {
  return devices.flatMap((device, index) => {
    const { devid, type, roomid, traits } = device;
    if (isBlank(devid)) return [`Không tồn tại devid của thiết bị index=${index}`];
    if (!hcs.some((hub) => isHubOf(hub, device))) return [`Thiết bị devid=${devid} không thuộc hc nào`];
    // A device without a room is valid, and so is roomid '-1'. Room ids are compared by value, so
    // 12 matches '12'.
    const isRoomKnown =
      isUnset(roomid) || roomid === '-1' || rooms.some((room) => isEqual(room.roomid, roomid));
    return getMessages([
      [type === DEVICE_TYPE.UNKNOW || isUnset(type), `Không xác định được loại thiết bị devid=${devid}`],
      [!isRoomKnown, `Thiết bị devid=${devid} thuộc một phòng đã xoá hoặc không tồn tại trong nhà`],
      [isBlank(traits), `Thiết bị devid=${devid} không tồn tại traits device`],
      [!isObject(status[devid]?.states), `Thiết bị devid=${devid} không có trạng thái`],
    ]);
  });
}

/** Whether the device belongs to the hub. Devices of first-generation hubs have the hub's MAC in the field `hc`. */
function isHubOf({ mac, hc_id }: HcRecord, device: DeviceRecord & { hc?: string }): boolean {
  // If `hc` is set, it alone decides, even when another field would match.
  if (!isUnset(device.hc)) return device.hc === mac;
  // `hc_id` takes precedence over `machc`. Without the test for an unset `machc`, a device with
  // none of these fields would match a hub that has no mac.
  return isUnset(device.hc_id) ? !isUnset(device.machc) && device.machc === mac : device.hc_id === hc_id;
}
