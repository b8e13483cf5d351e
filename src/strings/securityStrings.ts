import { createStringTable } from './stringTable';

export const securityStrings = createStringTable({
  security: ['Security', 'An ninh'],
  warning: ['Warning', 'Cảnh báo'],
  safe: ['Safe', 'An toàn'],
  allCamera: ['All cameras', 'Tất cả camera'],
  showAll: ['Show all', 'Xem tất cả'],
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
