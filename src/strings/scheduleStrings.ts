import { dayNames } from './dayNames';
import { stringTable } from './stringTable';

export const scheduleStrings = stringTable({
  schedule: ['Schedule', 'Lịch'],
  scheduleDevice: ['Schedule device', 'Lịch thiết bị'],
  listScheduleDevice: ['Schedules', 'Lịch'],
  scheduleList: ['Schedule List', 'Danh sách lịch'],
  edit: ['Edit', 'Sửa'],
  delete: ['Delete', 'Xoá'],
  deleteSchedule: ['Delete schedule', 'Xoá lịch'],
  detailSchedule: ['Schedule details', 'Chi tiết lịch'],
  status: ['Status', 'Trạng thái'],
  successAddSchedule: ['Schedule Added', 'Thêm lịch thành công'],
  successEditSchedule: ['Schedule Edited', 'Sửa lịch thành công'],
  successDeleteSchedule: ['Deleted schedule', 'Xoá lịch thành công'],

  settingSchedule: ['Schedule setting', 'Cài đặt lịch'],
  chooseDevice: ['Choose device', 'Chọn thiết bị'],
  floor: ['Floor', 'Tầng'],
  timer: ['Timer', 'Hẹn giờ'],
  cancel: ['Cancel', 'Huỷ'],
  done: ['Done', 'Xong'],
  errorNotSelectDevice: ['Please select device', 'Vui lòng chọn thiết bị'],

  repeat: ['Repeat', 'Lặp lại'],
  repeatByWeek: ['Repeat by day of week', 'Lặp lại theo thứ trong tuần'],
  repeatAbouttime: ['Every few days', 'Cách vài ngày'],
  beginday: ['Begin day', 'Ngày bắt đầu'],
  afterDay: ['Interval in days', 'Chu kỳ (ngày)'],
  afterOfDay: ['Number of days', 'Nhập số ngày'],
  none: ['None', 'Không'],
  ...dayNames,

  remind: ['Remind', 'Nhắc nhở'],
  errorContentIsNull: ["Content field can't be empty", 'Nội dung không được để trống'],
});
