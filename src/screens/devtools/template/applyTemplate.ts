import { connection } from '@/connection';
import { getRealTypeDevice } from '@/devices';
import type { AppStore } from '@/store/storeHandle';
import type { ApiResult, DeviceRecord, HomeUser, Id } from '@/store/types';
import type { HomeTemplate } from '@/templates/homeTemplate';
import { sortByJoinOrder } from './joinOrder';
import { waitForState } from './waitForState';

/** Thrown to end the work. Its message is shown to the user. */
class Stop extends Error {}

const REPORT_TIMEOUT_MS = 30_000;
const KEPT = '\nCác thay đổi đã thực hiện trước đó vẫn được giữ lại trong nhà';
const DONE = 'Config nhà thành công';
const OTHER_HOME = 'Nhà đang chọn đã thay đổi';

/**
 * Sets up the open home from a template: floor, rooms, groups, names and places of the devices, and rules. Existing
 * floors, rooms and groups are used if their number and names match; otherwise the work ends. Calls `tell` at each
 * step. Resolves to the final message for the user, which also covers work that ended early.
 */
export async function applyTemplate(
  template: HomeTemplate,
  store: AppStore,
  tell: (step: string) => void,
): Promise<string> {
  const homeid = store.getState().homeStatus.current_home_id;
  let hasChanged = false;

  const config = () => {
    const { homeStatus, homeConfig } = store.getState();
    if (homeStatus.current_home_id !== homeid) throw new Stop(OTHER_HOME);
    return homeConfig;
  };
  const send = async (request: Promise<ApiResult>, failure: string) => {
    const { success, message } = await request;
    if (!success) throw new Stop(failure + (message || 'không rõ nguyên nhân'));
    hasChanged = true;
  };

  /** Creates the entries if the home has none of their kind. Returns a function that finds the home's id for a key. */
  const settle = async <Entry extends { key: string; name: string }>({
    entries,
    held,
    step,
    create,
    failure,
    mismatch,
  }: {
    entries: Entry[];
    held: () => { id: Id; name: string }[];
    step: string;
    create: (entries: Entry[]) => Promise<ApiResult>;
    failure: string;
    mismatch: string;
  }) => {
    const count = held().length;
    if (count === 0) {
      tell(step);
      await send(create(entries), failure);
      // The response may arrive before the hub reports the new records.
      const isThere = () => entries.every(({ name }) => held().some((record) => record.name === name));
      if (!(await waitForState(store, isThere, REPORT_TIMEOUT_MS)))
        throw new Stop(`${failure}không nhận được dữ liệu mới từ HC`);
    } else if (count !== entries.length) throw new Stop(mismatch);

    const ids = new Map(
      entries.flatMap(({ key, name }) => {
        const record = held().find((one) => one.name === name);
        return record ? [[key, record.id] as const] : [];
      }),
    );
    return (key: string): Id => {
      const id = ids.get(key);
      if (id !== undefined) return id;
      const name = entries.find((entry) => entry.key === key)?.name;
      throw new Stop(`Không tìm thấy "${name}" trong nhà. Đề nghị kiểm tra lại tên`);
    };
  };

  try {
    tell('Đang kiểm tra dữ liệu...');
    // Read once. Otherwise a device that joins meanwhile would shift the names of the others.
    const devices = sortByJoinOrder(config().devices);
    if (devices.length !== template.list_devices.length)
      throw new Stop('Số lượng thiết bị trong nhà hiện tại không đúng với template');

    const floorOf = await settle({
      entries: template.list_floors,
      held: () => config().floors.map(({ floorid: id, name }) => ({ id, name })),
      step: 'Đang tạo tầng...',
      create: (floors) => connection.addOrEditFloor(floors.map(({ name }) => ({ name }))),
      failure: 'Xảy ra lỗi trong quá trình tạo tầng, ',
      mismatch: 'Số lượng tầng hiện tại không đúng với template. Đề nghị kiểm tra lại',
    });
    const roomOf = await settle({
      entries: template.list_rooms,
      held: () => config().rooms.map(({ roomid: id, name }) => ({ id, name })),
      step: 'Đang tạo phòng...',
      create: (rooms) =>
        connection.addOrEditRoom(rooms.map(({ name, floorid }) => ({ name, floorid: floorOf(floorid) }))),
      failure: 'Xảy ra lỗi trong quá trình tạo phòng, ',
      mismatch: 'Số lượng phòng hiện tại không đúng với template. Đề nghị kiểm tra lại',
    });
    const groupOf = await settle({
      entries: template.group_devices,
      held: () => config().groups.map(({ groupid: id, name }) => ({ id, name })),
      step: 'Đang tạo nhóm...',
      create: (groups) => connection.addOrEditGroup(groups.map(({ name }) => ({ name }))),
      failure: 'Xảy ra lỗi trong quá trình tạo nhóm, ',
      mismatch: 'Số lượng nhóm hiện tại không đúng với template. Đề nghị kiểm tra lại',
    });

    const changes = template.list_devices.map(({ name, iconkey, roomid, groupid }, index) => ({
      devid: devices[index].devid,
      name,
      ...(iconkey && { iconkey, real_type: getRealTypeDevice(devices[index], iconkey) }),
      ...(roomid && { roomid: roomOf(roomid) }),
      ...(groupid && { groupid: groupOf(groupid) }),
    }));
    config();
    tell('Đang update thông tin thiết bị...');
    await send(
      connection.updateInfoDevices(changes),
      'Xảy ra lỗi trong quá trình tạo update thông tin thiết bị, ',
    );

    const { rules, users } = config();
    if (rules.length === 0) {
      tell('Đang tạo rule, cảnh, lịch...');
      await send(
        connection.addOrEditRule(rulesFor(template, devices, users)),
        'Xảy ra lỗi trong quá trình tạo rule, cảnh lịch, ',
      );
      return DONE;
    }
    if (rules.length !== template.list_rules.length)
      throw new Stop('Tổng số rule, cảnh, lịch hiện tại không đúng với template. Đề nghị kiểm tra lại');
    const isSame = template.list_rules.every(({ name }) => rules.some((rule) => rule.name === name));
    return isSame ? DONE : `${DONE}\nRule, cảnh, lịch có sẵn trong nhà được giữ nguyên`;
  } catch (error) {
    if (!(error instanceof Stop)) throw error;
    return error.message + (hasChanged ? KEPT : '');
  }
}

/** Returns the template's rules with the devices and members of this home. */
function rulesFor({ list_rules }: HomeTemplate, devices: DeviceRecord[], users: HomeUser[]) {
  const place = <Part extends { devid: Id }>(part: Part): Part => ({
    ...part,
    devid: devices[Number(part.devid) - 1].devid,
  });
  const push = users
    .filter(({ enable }) => Number(enable) === 1)
    .flatMap(({ phone, email }) => [phone, email].filter((address): address is string => !!address));
  return list_rules.map((rule) => ({
    ...rule,
    in: { ...rule.in, ...(rule.in?.devices && { devices: rule.in.devices.map(place) }) },
    out: {
      ...rule.out,
      ...(rule.out?.devices && { devices: rule.out.devices.map(place) }),
      ...(rule.out?.notify?.content && {
        notify: { push, sms: [], email: [], content: rule.out.notify.content },
      }),
    },
  }));
}
