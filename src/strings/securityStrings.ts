import { createStringTable } from './stringTable';

export const securityStrings = createStringTable({
  security: ['Security', 'An ninh'],
  warning: ['Warning', 'Cảnh báo'],
  safe: ['Safe', 'An toàn'],
  allCamera: ['All cameras', 'Tất cả camera'],
  showAll: ['Show all', 'Xem tất cả'],
  armingNeedsPin: [
    "This home has no PIN yet, and you couldn't disarm it without one. Its administrator has to create the PIN first",
    'Nhà này chưa có mã PIN, và bạn không thể tắt canh gác nếu thiếu mã. Quản trị viên của nhà cần tạo mã PIN trước',
  ],
  demoHasNoPin: [
    'The demo home has no PIN. What you protect here still works at one tap',
    'Nhà demo không có mã PIN. Thiết bị được bảo vệ ở đây vẫn hoạt động khi chạm một lần',
  ],
  delete: ['Delete', 'Xoá'],
  successDeleteRule: ['Rule deleted', 'Xoá rule thành công'],
  titleEmptyRule: ["You don't have security devices", 'Bạn chưa có thiết bị an ninh nào'],
  output: ['Output', 'Đầu ra'],
  everyThing: ['Every Things', 'Mọi thứ'],
  all: ['All', 'Tất cả'],
  on: ['On', 'Bật'],
  off: ['Off', 'Tắt'],
  ok: ['OK', 'OK'],
  edit: ['Edit', 'Sửa'],
  cancel: ['Cancel', 'Huỷ'],
  done: ['Done', 'Xong'],
  notify: ['Notification', 'Thông báo'],
  error: ['Error', 'Lỗi'],
});
