import { connection } from '@/connection';
import { getRealTypeDevice } from '@/devices';
import type { AppStore } from '@/store/storeHandle';
import type { ApiResult, DeviceRecord, HomeUser, Id } from '@/store/types';
import type { HomeTemplate } from '@/templates/homeTemplate';
import { sortByJoinOrder } from './joinOrder';
import { waitForState } from './waitForState';

/** Thrown to stop applying the template. Its message is shown to the user. */
class TemplateError extends Error {}

const REPORT_TIMEOUT_MS = 30_000;
const CHANGES_KEPT_TEXT = '\nCác thay đổi đã thực hiện trước đó vẫn được giữ lại trong nhà';
const SUCCESS_TEXT = 'Config nhà thành công';
const HOME_CHANGED_TEXT = 'Nhà đang chọn đã thay đổi';

/**
 * Sets up the current home from a template: floors, rooms, groups, rules, and the names and rooms of the devices. Uses
 * existing floors, rooms and groups if their number and names match those of the template, and stops otherwise. Calls
 * `onStep` at each step. Resolves to the final message for the user, which is an error message if it has stopped.
 */
export async function applyTemplate(
  template: HomeTemplate,
  store: AppStore,
  onStep: (step: string) => void,
): Promise<string> {
  const homeid = store.getState().homeStatus.current_home_id;
  let hasChanged = false;

  const config = () => {
    const { homeStatus, homeConfig } = store.getState();
    if (homeStatus.current_home_id !== homeid) throw new TemplateError(HOME_CHANGED_TEXT);
    return homeConfig;
  };
  const send = async (request: Promise<ApiResult>, failureText: string) => {
    const { success, message } = await request;
    if (!success) throw new TemplateError(failureText + (message || 'không rõ nguyên nhân'));
    hasChanged = true;
  };

  /**
   * Creates the template's floors, rooms or groups if the home has none. Returns a function that takes a key from the
   * template, such as "floor_1", and returns the id of the record with the same name in the home.
   */
  const prepareRecords = async <Entry extends { key: string; name: string }>({
    entries,
    getRecords,
    step,
    create,
    failureText,
    mismatchText,
  }: {
    entries: Entry[];
    getRecords: () => { id: Id; name: string }[];
    step: string;
    create: (entries: Entry[]) => Promise<ApiResult>;
    failureText: string;
    mismatchText: string;
  }) => {
    const count = getRecords().length;
    if (count === 0) {
      onStep(step);
      await send(create(entries), failureText);
      // The response may arrive before the hub reports the new records.
      const areReported = () =>
        entries.every(({ name }) => getRecords().some((record) => record.name === name));
      if (!(await waitForState(store, areReported, REPORT_TIMEOUT_MS)))
        throw new TemplateError(`${failureText}không nhận được dữ liệu mới từ HC`);
    } else if (count !== entries.length) throw new TemplateError(mismatchText);

    const ids = new Map(
      entries.flatMap(({ key, name }) => {
        const record = getRecords().find((one) => one.name === name);
        return record ? [[key, record.id] as const] : [];
      }),
    );
    return (key: string): Id => {
      const id = ids.get(key);
      if (id !== undefined) return id;
      const name = entries.find((entry) => entry.key === key)?.name;
      throw new TemplateError(`Không tìm thấy "${name}" trong nhà. Đề nghị kiểm tra lại tên`);
    };
  };

  try {
    onStep('Đang kiểm tra dữ liệu...');
    // The first device gets the first name in the template, and so on. The devices are read only once, because a device
    // that joins during the setup could change their positions.
    const devices = sortByJoinOrder(config().devices);
    if (devices.length !== template.list_devices.length)
      throw new TemplateError('Số lượng thiết bị trong nhà hiện tại không đúng với template');

    const getFloorId = await prepareRecords({
      entries: template.list_floors,
      getRecords: () => config().floors.map(({ floorid: id, name }) => ({ id, name })),
      step: 'Đang tạo tầng...',
      create: (floors) => connection.addOrEditFloor(floors.map(({ name }) => ({ name }))),
      failureText: 'Xảy ra lỗi trong quá trình tạo tầng, ',
      mismatchText: 'Số lượng tầng hiện tại không đúng với template. Đề nghị kiểm tra lại',
    });
    const getRoomId = await prepareRecords({
      entries: template.list_rooms,
      getRecords: () => config().rooms.map(({ roomid: id, name }) => ({ id, name })),
      step: 'Đang tạo phòng...',
      create: (rooms) =>
        connection.addOrEditRoom(rooms.map(({ name, floorid }) => ({ name, floorid: getFloorId(floorid) }))),
      failureText: 'Xảy ra lỗi trong quá trình tạo phòng, ',
      mismatchText: 'Số lượng phòng hiện tại không đúng với template. Đề nghị kiểm tra lại',
    });
    const getGroupId = await prepareRecords({
      entries: template.group_devices,
      getRecords: () => config().groups.map(({ groupid: id, name }) => ({ id, name })),
      step: 'Đang tạo nhóm...',
      create: (groups) => connection.addOrEditGroup(groups.map(({ name }) => ({ name }))),
      failureText: 'Xảy ra lỗi trong quá trình tạo nhóm, ',
      mismatchText: 'Số lượng nhóm hiện tại không đúng với template. Đề nghị kiểm tra lại',
    });

    const changes = template.list_devices.map(({ name, iconkey, roomid, groupid }, index) => ({
      devid: devices[index].devid,
      name,
      ...(iconkey && { iconkey, real_type: getRealTypeDevice(devices[index], iconkey) }),
      ...(roomid && { roomid: getRoomId(roomid) }),
      ...(groupid && { groupid: getGroupId(groupid) }),
    }));
    config();
    onStep('Đang update thông tin thiết bị...');
    await send(
      connection.updateInfoDevices(changes),
      'Xảy ra lỗi trong quá trình tạo update thông tin thiết bị, ',
    );

    const { rules, users } = config();
    if (rules.length === 0) {
      onStep('Đang tạo rule, cảnh, lịch...');
      await send(
        connection.addOrEditRule(createRules(template, devices, users)),
        'Xảy ra lỗi trong quá trình tạo rule, cảnh lịch, ',
      );
      return SUCCESS_TEXT;
    }
    if (rules.length !== template.list_rules.length)
      throw new TemplateError(
        'Tổng số rule, cảnh, lịch hiện tại không đúng với template. Đề nghị kiểm tra lại',
      );
    const hasSameRules = template.list_rules.every(({ name }) => rules.some((rule) => rule.name === name));
    return hasSameRules ? SUCCESS_TEXT : `${SUCCESS_TEXT}\nRule, cảnh, lịch có sẵn trong nhà được giữ nguyên`;
  } catch (error) {
    if (!(error instanceof TemplateError)) throw error;
    return error.message + (hasChanged ? CHANGES_KEPT_TEXT : '');
  }
}

/** Returns the template's rules with the devices and members of this home. */
function createRules({ list_rules }: HomeTemplate, devices: DeviceRecord[], users: HomeUser[]) {
  const withDeviceId = <Part extends { devid: Id }>(part: Part): Part => ({
    ...part,
    devid: devices[Number(part.devid) - 1].devid,
  });
  const push = users
    .filter(({ enable }) => Number(enable) === 1)
    .flatMap(({ phone, email }) => [phone, email].filter((address): address is string => !!address));
  return list_rules.map((rule) => ({
    ...rule,
    in: { ...rule.in, ...(rule.in?.devices && { devices: rule.in.devices.map(withDeviceId) }) },
    out: {
      ...rule.out,
      ...(rule.out?.devices && { devices: rule.out.devices.map(withDeviceId) }),
      ...(rule.out?.notify?.content && {
        notify: { push, sms: [], email: [], content: rule.out.notify.content },
      }),
    },
  }));
}
