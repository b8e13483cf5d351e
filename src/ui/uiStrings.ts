import { stringTable } from '@/strings/stringTable';

/** Names for what has no text of its own, and the few texts that the kit brings along. */
export const uiStrings = stringTable({
  add: ['Add', 'Thêm'],
  back: ['Back', 'Quay lại'],
  choose: ['Choose', 'Lựa chọn'],
  clear: ['Clear', 'Xoá'],
  close: ['Close', 'Đóng'],
  nothingFound: ['Nothing found', 'Không tìm thấy kết quả'],
  countryCode: ['Country code', 'Mã quốc gia'],
  hidePassword: ['Hide password', 'Ẩn mật khẩu'],
  monthAfter: ['Next month', 'Tháng sau'],
  monthBefore: ['Previous month', 'Tháng trước'],
  closeFullScreen: ['Leave full screen', 'Thoát toàn màn hình'],
  fullScreen: ['Full screen', 'Toàn màn hình'],
  hideControls: ['Hide controls', 'Ẩn nút điều khiển'],
  livePicturesNeedPhone: [
    'Live pictures need the app on a phone or tablet',
    'Cần ứng dụng trên điện thoại hoặc máy tính bảng để xem hình trực tiếp',
  ],
  loading: ['Loading', 'Đang tải'],
  moveDown: ['Move down', 'Chuyển xuống'],
  moveUp: ['Move up', 'Chuyển lên'],
  pause: ['Pause', 'Tạm dừng'],
  play: ['Play', 'Phát'],
  recordings: ['Recordings', 'Bản ghi'],
  reload: ['Try again', 'Thử lại'],
  search: ['Search', 'Tìm kiếm'],
  selectAll: ['Select all', 'Chọn tất cả'],
  showControls: ['Show controls', 'Hiện nút điều khiển'],
  showPassword: ['Show password', 'Hiện mật khẩu'],
});
