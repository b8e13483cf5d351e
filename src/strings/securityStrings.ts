import { stringTable } from './stringTable';

export const securityStrings = stringTable({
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
});
