import { createStringTable } from '@/strings/stringTable';

/** Error messages of the simulated cloud. */
export const demoStrings = createStringTable({
  notSupported: [
    'This is DEMO mode, this function is not supported',
    'Đây là chế độ dùng thử, chức năng này không được hỗ trợ',
  ],
  noAccount: ['Account does not exist', 'Tài khoản không tồn tại'],
  wrongPassword: ['Incorrect password', 'Mật khẩu không đúng'],
  wrongCode: [
    (code) =>
      `Verification code is incorrect, This is the demo mode, please try again with the confirmation code '${code}'`,
    (code) => `Mã xác nhận không đúng. Đây là chế độ dùng thử, vui lòng thử lại với mã xác nhận '${code}'`,
  ],
  noHome: ['No home found', 'Không tồn tại nhà'],
  noPlaylist: ['Playlist not found', 'Playlist không tồn tại'],
  unreadable: ['Error failed to initialize DB', 'Không thể khởi tạo dữ liệu dùng thử'],
});
