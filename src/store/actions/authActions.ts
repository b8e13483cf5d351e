import { actionTypes } from '../actionTypes';
import type { AuthenState } from '../slices/authen';
import type { ConfigState, UserInfo } from '../slices/config';
import type { OtaState } from '../slices/ota';
import type { ApiResult } from '../types';
import { withoutPayload, withPayload } from './creators';

/** The account that signs in or registers, identified by email address or phone number. */
export interface Identity {
  email?: string;
  phonenumber?: string;
}

export interface SignInIdentity extends Identity {
  username?: string;
  password: string;
}

/** A picture that the user has chosen. It has to be uploaded before the record that contains it is sent. */
export interface PickedPicture {
  sourceURL: string;
  filename?: string;
}

/** The changed fields of the profile. A new picture in `avatar` is uploaded before they are sent. */
export type ProfileFields = Omit<UserInfo, 'avatar'> & { avatar?: unknown };

interface ProfileUpdate {
  data: ProfileFields;
  onDoneUpdate?: (result?: unknown) => void;
}

export const autoLogin = withPayload(actionTypes.AUTO_LOGIN)();
export const changeTypeLogin = withPayload(actionTypes.CHANGE_TYPE_LOGIN)();
export const refreshToken = withPayload(actionTypes.REFRESH_TOKEN)<string>();
/** `callbackLogin` is called when the account's email address isn't verified yet. */
export const loginAction = withPayload(actionTypes.LOGIN_ACTION)<
  SignInIdentity & { callbackLogin?: (result?: unknown) => void }
>();
/** `token` is set only when the user has signed in manually. The automatic sign-in keeps the stored token. */
export const loginSuccess = withPayload(actionTypes.LOGIN_SUCCESS)<{
  token?: string;
  data: SignInIdentity;
}>();
export const loginFailed = withoutPayload(actionTypes.LOGIN_FAILED);
export const logOut = withoutPayload(actionTypes.LOGOUT);

export const register = withPayload(actionTypes.REGESTER)<
  SignInIdentity & { password_confirm: string; onDone?: (result?: unknown) => void }
>();
export const registerResendVerifyCode = withPayload(actionTypes.REGISTER_RESEND_VERIFYCODE)<Identity>();
export const registerConfirmVerifyCode = withPayload(actionTypes.REGISTER_CONFIRM_VERIFYCODE)<
  Identity & { verify_code: string; action_type: string }
>();
export const registerFailed = withoutPayload(actionTypes.REGESTER_FAILED);
export const createPasswordSuccess = withPayload(actionTypes.CREATE_PASSWORD_SUCCESS)<SignInIdentity>();

export const updateProfile = withPayload(actionTypes.UPDATE_PROFILE)<ProfileUpdate>();
export const updateProfileSuccess = withPayload(actionTypes.UPDATE_PROFILE_SUCCESS)<ApiResult>();
export const updateProfileFailed = withoutPayload(actionTypes.UPDATE_PROFILE_FAILED);
export const updateProfileRegister = withPayload(actionTypes.UPDATE_PROFILE_REGISTER)<ProfileUpdate>();
export const verifyEmail = withPayload(actionTypes.VERYFY_EMAIL)<ProfileUpdate>();
export const verifyEmailSuccess = withPayload(actionTypes.VERYFY_EMAIL_SUCCESS)<unknown>();
export const verifyEmailFailed = withoutPayload(actionTypes.VERYFY_EMAIL_FAILED);

export const userUpdateProfile = withPayload(actionTypes.USER_UPDATE_PROFILE)<
  ProfileUpdate & { needConfirm?: boolean }
>();
export const userUpdateProfileSuccess = (payload: Partial<UserInfo>, needConfirm?: boolean) => ({
  type: actionTypes.USER_UPDATE_PROFILE_SUCCESS,
  payload,
  needConfirm,
});
export const userUpdateProfileFailed = withoutPayload(actionTypes.USER_UPDATE_PROFILE_FAILED);
/**
 * `data` is the request body with the verification code. `dataUpdate` contains the profile fields that the code
 * confirms.
 */
export const userUpdateProfileConfirm = withPayload(actionTypes.USER_UPDATE_PROFILE_CONFIRM)<{
  data: Record<string, unknown>;
  dataUpdate: Partial<UserInfo>;
  onDoneConfirm?: (result?: unknown) => void;
  onRefused?: (reason: string) => void;
}>();
export const userUpdateProfileConfirmSuccess = withPayload(actionTypes.USER_UPDATE_PROFILE_CONFIRM_SUCCESS)<
  Partial<UserInfo>
>();
export const userUpdateProfileConfirmFailed = withoutPayload(actionTypes.USER_UPDATE_PROFILE_CONFIRM_FAILED);

export const getUserInfo = withPayload(actionTypes.GET_USER_INFOR)();
export const getUserInfoSuccess = withPayload(actionTypes.GET_USER_INFOR_SUCCESS)<UserInfo>();
export const getUserInfoFailed = withoutPayload(actionTypes.GET_USER_INFOR_FAILED);
export const changeLocation = withPayload(actionTypes.CHANGE_LOCATION)<AuthenState['location']>();

export const notifyWhenHadNewFwHC = withPayload(actionTypes.NOTIFY_WHEN_HAD_NEW_FW_HC)<
  ConfigState['notifyWhenHadNewFwHC']
>();
export const getLastFwHcSuccess = withPayload(actionTypes.GET_LAST_FW_HC_SUCCESS)<OtaState['dataFW']>();
