/*
 * Connects dispatched actions to the workflows that handle them. Each table entry joins an action
 * type to a handler, and the helper around it decides what happens when actions overlap: cancel
 * the older run, ignore the newer action or run both. The entries are plain redux-saga effects, so
 * nothing listens until a running saga yields them. Each entry is a watcher of its own, and
 * cancelling never reaches across entries. A second SELECT_HOME, for example, separately cancels
 * whichever of its four workflows are unfinished, while GET_LOG_ACCOUNT and LOAD_MORE_LOG_ACCOUNT
 * share a handler but don't cancel each other.
 */
import { call, takeEvery, takeLatest, takeLeading } from 'redux-saga/effects';
import { RECEIVED_NOTIFICATION_ACTION, STATUS_DEVICES_JOIN } from '@/store/actions/statusActions';
import { actionTypes } from '@/store/actionTypes';
import type { ActionOf, ActionType } from '@/store/appAction';
import * as notifications from './account/notifications';
import * as profile from './account/profile';
import * as registration from './account/registration';
import * as session from './account/session';
import * as signIn from './account/signIn';
import * as appSettings from './app/appSettings';
import * as push from './app/pushRegistration';
import * as widgetData from './app/widgetData';
import type { Handler } from './effects';
import * as backups from './homes/backups';
import * as groups from './homes/groups';
import * as homeSelection from './homes/homeSelection';
import * as homes from './homes/homes';
import * as weather from './homes/weather';
import * as hubSetup from './hubSetup';
import * as logs from './logs';
import * as music from './music';
import * as notices from './notices';
import * as tesso from './tesso';

/** Catches a workflow's errors, because an uncaught one would end all other workflows, too. */
const catchErrors = <Type extends ActionType>(handler: Handler<ActionOf<Type>>) =>
  function* (action: ActionOf<Type>) {
    // The `call` effect lets redux-saga run the handler, whether it is a generator, an async
    // function or a plain function, and waits here until it has finished. That wait keeps the
    // `try` block open for errors that come late, such as a rejected promise several steps into
    // the workflow. It also makes this generator last as long as the handler, which `first` and
    // `latest` depend on: takeLeading ignores actions and takeLatest can cancel only while this
    // generator is still running. A handler started without waiting would escape both the error
    // handling and the cancelling.
    try {
      yield call(handler, action);
    } catch (error) {
      // The error ends here: it is logged but not thrown again, and no action is dispatched. The
      // generator then finishes normally, so the watcher stays alive, and one made by `first`
      // accepts the next action. A workflow whose failure should reach the user or the store has
      // to catch the error itself before it gets this far. If the stored settings failed to load
      // with Error('disk full'), the log would read "persist/REHYDRATE failed: Error: disk full".
      // A cancelled workflow doesn't come through here, because redux-saga ends it by way of its
      // `finally` blocks.
      console.warn(`${action.type} failed: ${error}`);
    }
  };

/** A newer action of the same type cancels the workflow of the older one. */
const latest = <Type extends ActionType>(type: Type, handler: Handler<ActionOf<Type>>) =>
  takeLatest(type, catchErrors<Type>(handler));
/** Ignores further actions while one is being handled. Otherwise a second press would create the same thing twice. */
const first = <Type extends ActionType>(type: Type, handler: Handler<ActionOf<Type>>) =>
  takeLeading(type, catchErrors<Type>(handler));
/**
 * Starts a separate workflow for each action and lets them overlap. Nothing is cancelled or
 * ignored, so a run that started later may finish earlier, and a handler used here must cope with
 * running beside itself. Choose this when each action carries something of its own that must not
 * be lost. With `latest`, a second RECEIVED_NOTIFICATION_ACTION would stop the workflow that is
 * still busy with the first, and with `first` the second one would be dropped.
 */
const every = <Type extends ActionType>(type: Type, handler: Handler<ActionOf<Type>>) =>
  takeEvery(type, catchErrors<Type>(handler));

/** Placeholder for a workflow. The app never dispatches the action types that have this handler. */
const doNothing: Handler = () => {};

/** Defines which action starts which workflow. If an action starts several, they run in the order of this table. */
export const watchers = {
  getMetering: {
    getMetering: every(actionTypes.GET_POWER, doNothing),
  },
  appWorkflows: {
    watchInitial: latest('persist/REHYDRATE', appSettings.applyStoredSettings),
    watchChangeTypeServer: latest(actionTypes.SERVER_CHANGE_TYPE, appSettings.changeServer),
    watchShowHideStatusBar: latest(actionTypes.SET_SHOW_HIDE_STATUS_BAR, appSettings.showStatusBar),
    watchEnableVoiceService: latest(actionTypes.ENABLE_VOICE_SERVICE, appSettings.enableVoiceService),
    watchChangeEngineerMode: latest(actionTypes.CHANGE_ENGINEER_MODE, appSettings.changeEngineerMode),
  },
  watchAppStateBackground: {
    watchAppStateBackground: latest(actionTypes.APP_STATE_FOREGROUND, doNothing),
  },
  authWorkflows: {
    watchAutoLogin: latest(actionTypes.AUTO_LOGIN, signIn.autoLogin),
    watchGetListHomeSuccess: latest(actionTypes.GET_LIST_HOME_SUCCESS, homeSelection.reopenHome),
    watchSelectHome: latest(actionTypes.SELECT_HOME, homeSelection.selectHome),
    watchLoginAction: latest(actionTypes.LOGIN_ACTION, signIn.login),
    watchLogOutAction: latest(actionTypes.LOGOUT, session.logOut),
    watchRegister: latest(actionTypes.REGESTER, registration.register),
    watchRegisterResendVerifyCode: latest(
      actionTypes.REGISTER_RESEND_VERIFYCODE,
      registration.resendVerifyCode,
    ),
    watchRegisterConfirmVerifyCode: latest(
      actionTypes.REGISTER_CONFIRM_VERIFYCODE,
      registration.confirmVerifyCode,
    ),
    watchUpdateProfileRegister: latest(actionTypes.UPDATE_PROFILE_REGISTER, registration.createProfile),
    watchVerifyEmail: latest(actionTypes.VERYFY_EMAIL, registration.verifyEmail),
    watchUpdateProfile: latest(actionTypes.UPDATE_PROFILE, profile.updateProfile),
    watchTokenExpired: latest(actionTypes.TOKEN_EXPIRED, session.handleTokenExpired),
    watchOnSystemChangePassword: latest(
      actionTypes.ON_SYSTEM_USER_CHANGE_PASSWORD,
      session.handlePasswordChanged,
    ),
    watchUserUpdateProfile: latest(actionTypes.USER_UPDATE_PROFILE, profile.changeProfile),
    watchUserUpdateProfileConfirm: latest(
      actionTypes.USER_UPDATE_PROFILE_CONFIRM,
      profile.confirmProfileChange,
    ),
    watchGetUserInfo: latest(actionTypes.GET_USER_INFOR, profile.getUserInfo),
  },
  homeWorkflows: {
    watchRefreshListhome: latest(actionTypes.REFRESH_LIST_HOME, homes.refreshList),
    watchAddHome: first(actionTypes.ADD_HOME, homes.addHome),
    watchEditHome: latest(actionTypes.EDIT_HOME, homes.editHome),
    watchDeleteHome: latest(actionTypes.DELETE_HOME, homes.deleteHome),
  },
  watchAddOrEditGroupDevice: {
    watchAddOrEditGroupDevice: latest(actionTypes.ADD_OR_EDIT_GROUP, groups.saveGroup),
  },
  tessoWorkflows: {
    watchTessoLogin: latest(actionTypes.TESSO_LOGIN, tesso.login),
    watchTessoLoginSuccess: latest(actionTypes.TESSO_LOGIN_SUCCESS, tesso.enterConfigMode),
    watchTessoGetDeviceInfo: latest(actionTypes.TESSO_GET_DEVICE_INFO, tesso.getDeviceInfo),
    watchTessoGetSettingInfo: latest(actionTypes.TESSO_GET_SETTING_INFO, tesso.getSettingInfo),
    watchTessoGetDeviceMode: latest(actionTypes.TESSO_GET_DEVICE_CONFIG, tesso.getDeviceConfig),
    watchTessoGetListWifi: latest(actionTypes.TESSO_GET_LIST_WIFI, tesso.getWifiList),
    watchTessoSetWifi: latest(actionTypes.TESSO_SET_WIFI, tesso.setWifi),
    watchTessoCheckReset: latest(actionTypes.TESSO_CHECK_RESET, tesso.checkReset),
    watchTessoMapHome: latest(actionTypes.TESSO_MAP_HOME, tesso.assignSpeakerToHome),
    watchTessoCheckNetwork: latest(actionTypes.TESSO_CHECK_NETWORK, tesso.checkNetwork),
    watchTessoGetListVoice: latest(actionTypes.TESSO_GET_LIST_VOICE, tesso.getVoices),
    watchTessoGetList: latest(actionTypes.TESSO_GET_LIST, tesso.getSpeakers),
    watchSelectHomeTesso: latest(actionTypes.SELECT_HOME, tesso.loadHomeSpeakers),
    watchTessoGetListButton: latest(actionTypes.TESSO_GET_LIST_BUTTON, tesso.getButtons),
    watchTessoMapButtonWithScene: latest(actionTypes.TESSO_MAP_BUTTON_WITH_SCENE, tesso.linkButtons),
    watchTessoUnlinkButton: latest(actionTypes.TESSO_UNLINK_BUTTON, tesso.unlinkButtons),
  },
  hcSetupWorkflows: {
    watchLoginLocal: latest(actionTypes.CONFIG_LOGIN_LOCAL, hubSetup.loginLocal),
    replaceHC: latest(actionTypes.REPLACE_HC, hubSetup.replaceHc),
    watchConfigWifi: latest(actionTypes.CONFIG_FETCH_WIFI_LIST, hubSetup.fetchWifiList),
    watchSetupWifi: latest(actionTypes.CONFIG_SET_WIFI, hubSetup.setUpWifi),
    watchSetupLan: latest(actionTypes.CONFIG_SET_LAN, hubSetup.setUpLan),
    watchSetup3G: latest(actionTypes.CONFIG_SET_3G, hubSetup.setUp3G),
    watchcheckHCNetwork: latest(actionTypes.CONFIG_SET_WIFI_CHECK_WIFI_CODE, hubSetup.checkNetwork),
    watchCheckAuthorie: latest(actionTypes.CONFIG_SET_WIFI_SUCCESS, hubSetup.addHubToHome),
    watchCheckAuthorie2: latest(actionTypes.CONFIG_SET_LAN_SUCCESS, hubSetup.addHubToHome),
    watchCheckAuthorie3: latest(actionTypes.CONFIG_SET_3G_SUCCESS, hubSetup.addHubToHome),
    watchCheckAuthorie4: latest(actionTypes.CONFIG_ADD_MAC_SUCCESS, hubSetup.addHubToHome),
    watchGetStatusHcs: latest(actionTypes.GET_STATUS_HCS, hubSetup.getStatusHcs),
  },
  deviceJoinWorkflows: {
    watchJoinDevices: latest(actionTypes.JOIN_DEVICES, notices.joinDevices),
    watchUserChangePermission: latest('user-change-permission', notices.restartAfterRightsChange),
    watchStatusDeviceJoin: latest(STATUS_DEVICES_JOIN, notices.askJoinSecurity),
  },
  watchReceivedNoti: {
    watchReceivedNoti: every(RECEIVED_NOTIFICATION_ACTION, notices.showNotices),
  },
  logWorkflows: {
    watchGetLogAccount: latest(actionTypes.GET_LOG_ACCOUNT, logs.loadAccountLog),
    watchLoadMoreLogAccount: latest(actionTypes.LOAD_MORE_LOG_ACCOUNT, logs.loadAccountLog),
    watchGetLogHc: latest(actionTypes.GET_LOG_HC, logs.loadHcLog),
    watchLoadMoreLogHc: latest(actionTypes.LOAD_MORE_LOG_HC, logs.loadHcLog),
    watchGetLogRule: latest(actionTypes.GET_LOG_RULE, logs.loadRuleLog),
    watchLoadMoreLogRule: latest(actionTypes.LOAD_MORE_LOG_RULE, logs.loadRuleLog),
    watchGetLogDevices: latest(actionTypes.GET_LOG_DEVICES, logs.loadDevicesLog),
    watchLoadMoreLogDevices: latest(actionTypes.LOAD_MORE_LOG_DEVICES, logs.loadDevicesLog),
    watchGetLogDevice: latest(actionTypes.GET_LOG_DEVICE, logs.loadDeviceLog),
    watchLoadMoreLogDevice: latest(actionTypes.LOAD_MORE_LOG_DEVICE, logs.loadDeviceLog),
  },
  weatherWorkflows: {
    watchGetWeather: latest(actionTypes.GET_WEATER, weather.loadWeather),
    watchSelectHome: latest(actionTypes.SELECT_HOME, weather.loadWeather),
  },
  pushWorkflows: {
    watchLoginSuccess: latest(actionTypes.LOGIN_SUCCESS, push.startPush),
    watchAddUserIdDevice: latest(actionTypes.ADD_USER_ID_DEVICE, push.registerPhone),
    watchRemoveUserIdDevice: latest(actionTypes.REMOVE_USER_ID_DEVICE, push.unregisterPhone),
  },
  groupShareWorkflows: {
    watchLoginSuccessGroupShare: latest(actionTypes.LOGIN_SUCCESS, widgetData.shareTokenWithWidget),
    watchSelectHomeGroupShare: latest(actionTypes.SELECT_HOME, widgetData.shareHomeWithWidget),
    watchLogoutGroupShare: latest(actionTypes.LOGOUT, widgetData.clearWidgetData),
    watchSetlanguage: latest(actionTypes.SET_LANGUAGE, widgetData.shareLanguageWithWidget),
  },
  speakerWorkflows: {
    watchGetListMusicUsb: latest(actionTypes.GET_LIST_MUSIC_USB, music.loadUsbPlaylist),
    watchSelectSpeaker: latest(actionTypes.SELECT_SPEAKER, music.loadUsbPlaylist),
    watchSpeakerGetListMusicFromHC: latest(actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC, music.loadHubMusic),
    // Several speakers may play at once, so a newer action must not cancel an older one.
    watchGetDetailMusicInfoPlaying: every(
      actionTypes.SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING,
      music.loadTrackDetails,
    ),
  },
  notificationWorkflows: {
    watchGetListNotifi: latest(actionTypes.NOTIFICATION_GET_LIST, notifications.loadNotifications),
    watchReturnToApp: latest(actionTypes.APP_STATE_CHANGE, notifications.reloadAfterReturn),
    watchLoadMoreListNotifi: latest(actionTypes.NOTIFICATION_LOAD_MORE_LIST, notifications.loadNotifications),
    watchReadNotification: latest(actionTypes.NOTIFICATION_READ_NOTIFI, notifications.markRead),
    watchOtaNotification: latest(actionTypes.OTA_NOTIFICATION, notifications.showFirmwareProgress),
  },
  watchGetListBackupData: {
    watchGetListBackupData: latest(actionTypes.GET_LIST_BACKUP_DATA, backups.loadBackups),
  },
};
