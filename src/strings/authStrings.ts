/*
 * Holds the English and Vietnamese wording for signing in, registering, confirming a code and
 * setting or changing a password. Each entry pairs a key with its two texts, English first, and
 * the whole object is passed to `stringTable` once, when the module loads. There is no logic here,
 * so a rule such as the minimum password length is only worded in these texts, not checked by
 * them.
 */
import { stringTable } from './stringTable';

/**
 * The position in a pair stands for the language, so two swapped texts still compile. Some entries
 * are parts of a sentence: `chuaNhanDuocMa` ends in a comma and `resend` starts in lower case, and
 * `codeSentTo` stops before the recipient. `errorPasswordMinLength` has the number 6 typed into
 * both texts, so another limit means editing both by hand. `confirmPassword` and
 * `errorConfirmPasswordIsNull` share their English text but differ in Vietnamese, so merging them
 * would lose one Vietnamese wording.
 */
export const authStrings = stringTable({
  login: ['Login', 'Đăng nhập'],
  username: ['Username', 'Tên người dùng'],
  password: ['Password', 'Mật khẩu'],
  email: ['Email', 'Email'],
  phonenumber: ['Phone number', 'Số điện thoại'],
  forgotPassword: ['Forgot password', 'Quên mật khẩu'],
  keepMeSignedIn: ['Remember me', 'Ghi nhớ đăng nhập'],
  loginWithEmail: ['Login with email?', 'Đăng nhập bằng email?'],
  notAccount: ["You don't have account?", 'Bạn chưa có tài khoản?'],

  register: ['Register', 'Đăng ký'],
  registerWithEmail: ['Register with email?', 'Đăng ký bằng email?'],
  haveAccount: ['You have an account?', 'Bạn đã có tài khoản?'],
  termOfService: ['Term of services', 'Điều khoản dịch vụ'],
  privacyPolicy: ['Privacy Policy', 'Chính sách bảo mật'],
  errorTermOfService: [
    "You don't accept with us term of services",
    'Bạn chưa đồng ý với điều khoản dịch vụ của chúng tôi',
  ],
  errorPrivacyPolicy: [
    "You don't accept with us privacy policy",
    'Bạn chưa đồng ý với chính sách bảo mật của chúng tôi',
  ],

  sendVerifyCode: ['Send verify code', 'Gửi mã xác nhận'],
  codeSentTo: ['The code was sent to', 'Mã xác nhận đã được gửi đến'],
  verifyCode: ['Verify code', 'Mã xác nhận'],
  chuaNhanDuocMa: ['You have not received the code yet,', 'Bạn chưa nhận được mã,'],
  resend: ['resend', 'gửi lại'],
  errorConfirmCodeIsNull: ["Confirm code can't blank", 'Mã xác nhận không được để trống'],

  resetPassword: ['Set password', 'Đặt mật khẩu'],
  newPassword: ['New password', 'Mật khẩu mới'],
  oldPassword: ['Old password', 'Mật khẩu cũ'],
  confirmPassword: ['Repeat the password', 'Nhập lại mật khẩu'],
  titleChangePassword: ['Change password', 'Đổi mật khẩu'],
  titleSetup: ['Setup', 'Cài đặt'],
  successRestPassword: ['Reset password success', 'Đặt lại mật khẩu thành công'],
  successChangePassword: ['Change password success', 'Đổi mật khẩu thành công'],
  errorPasswordMinLength: ['Password must be at least 6 characters long', 'Mật khẩu phải có ít nhất 6 kí tự'],
  errorNewPasswordIsNull: ['Enter a password', 'Vui lòng nhập mật khẩu'],
  errorOldPasswordIsNull: ["Old password can't blank", 'Mật khẩu cũ không được để trống'],
  errorConfirmPasswordIsNull: ['Repeat the password', 'Vui lòng nhập lại mật khẩu'],
  errorConfirmPasswordNotEqualPassword: ['Confirm password is wrong', 'Mật khẩu xác nhận không khớp'],

  errorUsernameIsNull: ["Username can't blank", 'Tên người dùng không được để trống'],
  errorPhoneNumberIsNull: ["Phone number can't blank", 'Số điện thoại không được để trống'],
  errorPasswordIsNull: ["Password can't blank", 'Mật khẩu không được để trống'],
  errorEmailIsNull: ["Email can't blank", 'Email không được để trống'],
  errorEmailNotValid: ['Email is invalid', 'Email không hợp lệ'],
  errorPhoneNumberIncludesSpace: [
    'Phone numbers cannot contain spaces',
    'Số điện thoại không được chứa khoảng trắng',
  ],

  next: ['Next', 'Tiếp theo'],
  back: ['Back', 'Quay lại'],
  update: ['Update', 'Cập nhật'],
  demoMode: ['Demo mode', 'Dùng thử'],
});
