import { API_TYPES } from '@/store/protocol/endpoints';
import type { ApiResult } from '@/store/types';
import type { Manager } from '../manager.types';
import { SILENT, tokenRequests } from './tokenRequests';

/** A user is identified by one of the two fields. */
interface Identity {
  email?: string;
  phonenumber?: string;
}

/** Requests about the user's account in the cloud. */
export const account = (manager: Manager) => {
  const { get, post } = tokenRequests(manager);

  const changePushToken = async (path: string, body: object): Promise<ApiResult | true> =>
    manager.isBotMode() || post(path, body, SILENT);

  return {
    login: (body: Identity & { password: string }) => manager.POST(API_TYPES.LOGIN, body, undefined, SILENT),
    register: (body: object) => post(API_TYPES.REGISTER, body),
    registerResendVerifyCode: (query: object) => get(API_TYPES.REGISTER_GET_VERIFY_CODE, query),
    registerConfirmVerifyCode: (body: object) => post(API_TYPES.REGISTER_CONFIRM_VERIFY_CODE, body),

    getUserInfo: () => get(API_TYPES.GET_USER_INFOR),
    updateProfile: (body: object) => post(API_TYPES.UPDATE_PROFILE, body),
    updateProfileConfirm: (body: object) => post(API_TYPES.UPDATE_PROFILE_CONFIRM, body, SILENT),
    enableVoiceService: (body: { voice_active: 0 | 1 }) => post(API_TYPES.ENABLE_VOICE_SERVICE, body),
    /** Looks up a person to share a home with. */
    checkInfoUser: (query: { email?: string; phone?: string }) => get(API_TYPES.CHECK_INFO_USER, query),

    async changePassword(body: object): Promise<ApiResult> {
      // Set before the request, because the notice of the change may arrive before the response.
      manager._userChangePassword = true;
      const response = await post(API_TYPES.CHANGE_PASSOWRD, body);
      if (!response.success) manager._userChangePassword = false;
      return response;
    },
    forgotPassword: (query: Identity) =>
      get(query.email ? API_TYPES.FORGOT_PASSOWRD_BY_EMAIL : API_TYPES.FORGOT_PASSOWRD_BY_MOBILE, query),
    forgotPasswordConfirm: (body: Identity & Record<string, unknown>) =>
      post(
        body.email
          ? API_TYPES.FORGOT_PASSOWRD_CONFIRM_VERIFYCODE_BY_EMAIL
          : API_TYPES.FORGOT_PASSOWRD_CONFIRM_VERIFYCODE_BY_MOBILE,
        body,
      ),
    resetPassword: (body: object) => post(API_TYPES.RESET_PASSWORD, body),

    /** Sets the PIN of the user's homes for the first time. */
    createPinCode: (new_pin_code: string) =>
      post(API_TYPES.PIN_CODE_UPDATE, { is_new: 1, new_pin_code }, SILENT),
    changePinCode: (old_pin_code: string, new_pin_code: string) =>
      post(API_TYPES.PIN_CODE_UPDATE, { is_new: 0, new_pin_code, old_pin_code }, SILENT),
    forGotPinCode: () => get(API_TYPES.FORGOT_PIN_CODE),

    /** Registers this phone for push messages. In demo mode nothing is sent, and it resolves to `true`. */
    addUserIdDevice: (body: { token: string }) => changePushToken(API_TYPES.ADD_USERID_DEVICE, body),
    removeUserIdDevice: (body: { token: string }) => changePushToken(API_TYPES.REMOVE_USERID_DEVICE, body),
  };
};
