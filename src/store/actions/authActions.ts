import { actionTypes } from '../actionTypes';
import type { AuthenState } from '../slices/authen';
import type { UserInfo } from '../slices/config';
import type { ActionRecord, ApiResult, Id } from '../types';
import { bare, withPayload } from './creators';

/** Who signs in or registers: by e-mail address or by phone number. */
export interface Identity {
  email?: string;
  phonenumber?: string;
}

export interface SignInIdentity extends Identity {
  username?: string;
  password: string;
}

/** A picture that the workflow uploads before the record that holds it is sent. */
export interface PickedPicture {
  sourceURL: string;
  filename?: string;
  [field: string]: unknown;
}

export type ProfileFields = Record<string, unknown>;

interface ProfileUpdate {
  data: ProfileFields;
  onDoneUpdate?: (result?: unknown) => void;
}

export const autoLogin = withPayload(actionTypes.AUTO_LOGIN);
export const changeTypeLogin = withPayload(actionTypes.CHANGE_TYPE_LOGIN);
export const refreshToken = withPayload<string>(actionTypes.REFRESH_TOKEN);
/** `callbackLogin` is called when the account's e-mail address isn't verified yet. */
export const loginAction = withPayload<SignInIdentity & { callbackLogin?: (result?: unknown) => void }>(
  actionTypes.LOGIN_ACTION,
);
/** Only a sign-in by hand brings a new token. */
export const loginSuccess = withPayload<{ token?: string; data: SignInIdentity }>(actionTypes.LOGIN_SUCCESS);
export const loginFailed = bare(actionTypes.LOGIN_FAILED);
export const logOut = bare(actionTypes.LOGOUT);

export const register = withPayload<
  SignInIdentity & { password_confirm: string; onDone?: (result?: unknown) => void }
>(actionTypes.REGESTER);
export const registerResendVerifyCode = withPayload<Identity>(actionTypes.REGISTER_RESEND_VERIFYCODE);
export const registerConfirmVerifyCode = withPayload<Identity & { verify_code: string; action_type: string }>(
  actionTypes.REGISTER_CONFIRM_VERIFYCODE,
);
export const registerFailed = bare(actionTypes.REGESTER_FAILED);
export const createPasswordSuccess = withPayload<SignInIdentity>(actionTypes.CREATE_PASSWORD_SUCCESS);

export const updateProfile = withPayload<ProfileUpdate>(actionTypes.UPDATE_PROFILE);
export const updateProfileSuccess = withPayload<ApiResult>(actionTypes.UPDATE_PROFILE_SUCCESS);
export const updateProfileFailed = bare(actionTypes.UPDATE_PROFILE_FAILED);
export const updateProfileRegister = withPayload<ProfileUpdate>(actionTypes.UPDATE_PROFILE_REGISTER);
export const verifyEmail = withPayload<ProfileUpdate>(actionTypes.VERYFY_EMAIL);
export const verifyEmailSuccess = withPayload<unknown>(actionTypes.VERYFY_EMAIL_SUCCESS);
export const verifyEmailFailed = bare(actionTypes.VERYFY_EMAIL_FAILED);

export const userUpdateProfile = withPayload<ProfileUpdate & { needConfirm?: boolean }>(
  actionTypes.USER_UPDATE_PROFILE,
);
export const userUpdateProfileSuccess = (payload: ProfileFields, needConfirm?: boolean): ActionRecord => ({
  type: actionTypes.USER_UPDATE_PROFILE_SUCCESS,
  payload,
  needConfirm,
});
export const userUpdateProfileFailed = bare(actionTypes.USER_UPDATE_PROFILE_FAILED);
/** `data` is the request with the code, `dataUpdate` the fields that it confirms. */
export const userUpdateProfileConfirm = withPayload<{
  data: Record<string, unknown>;
  dataUpdate: ProfileFields;
  onDoneConfirm?: (result?: unknown) => void;
}>(actionTypes.USER_UPDATE_PROFILE_CONFIRM);
export const userUpdateProfileConfirmSuccess = withPayload<ProfileFields>(
  actionTypes.USER_UPDATE_PROFILE_CONFIRM_SUCCESS,
);
export const userUpdateProfileConfirmFailed = bare(actionTypes.USER_UPDATE_PROFILE_CONFIRM_FAILED);

export const getUserInfo = withPayload(actionTypes.GET_USER_INFOR);
export const getUserInfoSuccess = withPayload<UserInfo>(actionTypes.GET_USER_INFOR_SUCCESS);
export const getUserInfoFailed = bare(actionTypes.GET_USER_INFOR_FAILED);
export const changeLocation = withPayload<AuthenState['location']>(actionTypes.CHANGE_LOCATION);

export const notifyWhenHadNewFwHC = withPayload<{ enable: boolean; firmware?: Id }>(
  actionTypes.NOTIFY_WHEN_HAD_NEW_FW_HC,
);
export const getLastFwHcSuccess = withPayload<{ id: Id; [field: string]: unknown }>(
  actionTypes.GET_LAST_FW_HC_SUCCESS,
);
