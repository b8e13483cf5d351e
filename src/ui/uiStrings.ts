import { stringTable } from '@/strings/stringTable';

/** Names for what has no text of its own, and the few texts that the kit brings along. */
export const uiStrings = stringTable({
  back: ['Back', 'Quay lại'],
  choose: ['Choose', 'Lựa chọn'],
  clear: ['Clear', 'Xoá'],
  close: ['Close', 'Đóng'],
  nothingFound: ['Nothing found', 'Không tìm thấy kết quả'],
  countryCode: ['Country code', 'Mã quốc gia'],
  hidePassword: ['Hide password', 'Ẩn mật khẩu'],
  monthAfter: ['Next month', 'Tháng sau'],
  monthBefore: ['Previous month', 'Tháng trước'],
  loading: ['Loading', 'Đang tải'],
  moveDown: ['Move down', 'Chuyển xuống'],
  moveUp: ['Move up', 'Chuyển lên'],
  search: ['Search', 'Tìm kiếm'],
  selectAll: ['Select all', 'Chọn tất cả'],
  showPassword: ['Show password', 'Hiện mật khẩu'],
});
