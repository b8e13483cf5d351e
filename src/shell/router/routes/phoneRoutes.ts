import type { RouteTable } from '../tree/routeTree';
import { splitKeys } from './keyList';

const rootKeys = splitKeys(`
  loadingInitial appIntro login register forgotPassword createPassword listHome addHome editHome
  addressHome settingOTA updateFirmwareHC backupData backupAndRestoreData restoreDataDetail
  createPinCode2 listHC hcDetail setupTuts0 setupTuts1 setupTuts2 setupAddMac selectTypeConnection
  wifiList setupLan setup3G selectIpMode selectTimezone
`);

const tabStacks = [
  {
    key: 'tab_1' as const,
    icon: 'dashboard',
    keys: splitKeys(`
      dashboard event security notifi selectShortcutScene selectShortcutDevices deviceInfo
      deviceConfiguraParameter deviceAddParameterDetail deviceAssociantion deviceHistory schedule
      addOrEditSchedule scheduleRepeat scheduleRemind addOrEditRule ruleTimer ruleNotification
      addSceneToRule settingStateDeviceIn deviceOutput settingStateDeviceOut selectListDevice
      sceneDetail sceneName sceneIcon sceneTimer sceneRemind sceneCommandTesso chooseRoomInScene
      playCamera settingCamera cameraIntrusionDetection cameraLineDetection cameraMotionDetection
      cameraSceneChangeDetection cameraFlashingLightSetting cameraAudioAlarmSetting camera
      tableListCamera irDetail irAirAddDetailCommand irV2Detail lockSetting lockSecurity lockUser
      securityDevices createPinCode changePinCode forgotPinCode listDeviceSecurity listProtectedDevices
      sortDevicesFavorite sortScenes
    `),
    withoutTabBar: splitKeys(`
      settingStateDeviceOut sceneCommandTesso deviceConfiguraParameter deviceAddParameterDetail
      deviceAssociantion playCamera settingCamera cameraIntrusionDetection cameraLineDetection
      cameraMotionDetection cameraSceneChangeDetection cameraFlashingLightSetting
      cameraAudioAlarmSetting irV2Detail lockSetting lockSecurity lockUser securityDevices createPinCode
      changePinCode forgotPinCode listDeviceSecurity listProtectedDevices sortDevicesFavorite sortScenes
    `),
  },
  {
    key: 'tab_3' as const,
    icon: 'view-agenda',
    keys: splitKeys(`
      scene sceneDetail sceneName sceneIcon sceneTimer sceneRemind sceneCommandTesso chooseRoomInScene
      selectListDevice deviceOutput settingStateDeviceOut
    `),
    withoutTabBar: [],
  },
  {
    key: 'tab_2' as const,
    closedByPress: 'roomDetail',
    icon: 'home',
    keys: splitKeys(`
      roomStack roomDetail addOrEditRoom devicesInRoom selectListDevice scenesInRoom addSceneToRoom deviceInfo
      deviceConfiguraParameter deviceAddParameterDetail deviceAssociantion deviceHistory schedule
      addOrEditSchedule scheduleRepeat scheduleRemind irDetail irAirAddDetailCommand irV2Detail
      lockSetting lockSecurity lockUser securityDevices createPinCode changePinCode forgotPinCode
      listDeviceSecurity listProtectedDevices sortDevicesInRoom chooseSensor sceneDetail sceneName
      sceneIcon sceneTimer sceneRemind sceneCommandTesso chooseRoomInScene deviceOutput
      settingStateDeviceOut
    `),
    withoutTabBar: splitKeys(`
      deviceConfiguraParameter deviceAddParameterDetail deviceAssociantion irV2Detail lockSetting
      lockSecurity lockUser securityDevices createPinCode changePinCode forgotPinCode listDeviceSecurity
      listProtectedDevices sortDevicesInRoom chooseSensor
    `),
  },
  {
    key: 'tab_4' as const,
    icon: 'music-note',
    keys: splitKeys(`
      speaker speakerList speakerInfo musicUSB
    `),
    withoutTabBar: [],
  },
  {
    key: 'tab_5' as const,
    icon: 'menu',
    keys: splitKeys(`
      setting security sceneDetail camera tableListCamera playCamera addCamera settingCamera
      cameraIntrusionDetection cameraLineDetection cameraMotionDetection cameraSceneChangeDetection
      cameraFlashingLightSetting cameraAudioAlarmSetting cameraType selectFloor selectFlow addFloor
      selectRoom addRoom listScheduleDevice schedule addOrEditSchedule scheduleRepeat scheduleRemind
      chooseDeviceSettingSchedule rule addOrEditRule ruleTimer ruleNotification addSceneToRule
      settingStateDeviceIn deviceOutput settingStateDeviceOut settingLanguage settingTheme customTheme
      selectImageFromProject settingDisplay changePassword userInfo deviceSetting detailDeviceSetting
      deviceConfiguraParameter deviceAddParameterDetail deviceAssociantion deviceSettingName
      deviceSettingIcon configListHC selectListDevice settingRoomFloor addOrEditFloor floorDetail
      addOrEditRoom devicesInRoom scenesInRoom addSceneToRoom groupDevice addOrEditGroupDevice
      userConfig addOrEditUser selectTypeUser selectDecentralization hcInfos irDetail
      irAirAddDetailCommand irV2 irV2ChoseTypeIrControl irV2ChoseManufacturerIrControl irV2TryControl
      irV2EditName irV2Detail securityDevices createPinCode changePinCode forgotPinCode
      listDeviceSecurity listProtectedDevices listTesso tessoControl tessoDetail setupTessoStep0
      setupTessoStep1 setupTessoStep2 setupTessoWifiList tessoInitialSetting lockSetting lockSecurity
      lockUser tips chooseTemplate devSupport checkDataApp settingOTA updateFirmwareHC
    `),
    withoutTabBar: splitKeys(`
      playCamera settingCamera cameraIntrusionDetection cameraLineDetection cameraMotionDetection
      cameraSceneChangeDetection cameraFlashingLightSetting cameraAudioAlarmSetting detailDeviceSetting
      deviceConfiguraParameter deviceAddParameterDetail deviceAssociantion selectDecentralization irV2
      irV2ChoseTypeIrControl irV2ChoseManufacturerIrControl irV2TryControl irV2EditName irV2Detail
      securityDevices createPinCode changePinCode forgotPinCode listDeviceSecurity listProtectedDevices
      listTesso tessoControl tessoDetail setupTessoStep0 setupTessoStep1 setupTessoStep2
      setupTessoWifiList tessoInitialSetting lockSetting lockSecurity lockUser tips chooseTemplate
      devSupport checkDataApp settingOTA updateFirmwareHC
    `),
  },
];

export const phoneRoutes = {
  rootKeys,
  tabStacks,
  withoutSwipeBack: new Set([
    ...splitKeys('loadingInitial appIntro login listHome'),
    ...tabStacks.map(({ keys }) => keys[0]),
  ]),
  withoutButtonBack: splitKeys('listHC listHome'),
} satisfies RouteTable;

export type PhoneKey = (typeof rootKeys)[number] | (typeof tabStacks)[number]['keys'][number];
