import { list } from './keyList';

/**
 * The screens of the panes on tablets. A pane with several stacks shows one of them at a time: the one that starts with
 * the requested screen. Initially it shows the first screen of the first stack.
 */
export const paneRoutes = {
  stackRooms: [
    list(`
      introduceSettting roomDetail chooseSensor deviceHistory deviceInfo addOrEditRoom devicesInRoom scenesInRoom
      addSceneToRoom deviceConfiguraParameter deviceAddParameterDetail deviceAssociantion schedule addOrEditSchedule
      scheduleRepeat scheduleRemind selectListDevice sceneDetail sceneName sceneIcon sceneTimer sceneRemind
      sceneCommandTesso chooseRoomInScene deviceOutput settingStateDeviceOut irDetail irAirAddDetailCommand irV2Detail
      lockSetting lockSecurity lockUser securityDevices changePinCode forgotPinCode listDeviceSecurity
      listProtectedDevices createPinCode
    `),
  ],
  scenesStack: [
    list(`
      introduceSettting sceneDetail sceneName sceneIcon sceneTimer sceneRemind sceneCommandTesso chooseRoomInScene
      selectListDevice deviceOutput settingStateDeviceOut
    `),
  ],
  cameraStack: [
    list(`
      tableListCamera playCamera settingCamera cameraIntrusionDetection cameraLineDetection cameraMotionDetection
      cameraSceneChangeDetection cameraFlashingLightSetting cameraAudioAlarmSetting
    `),
  ],
  securityStack: [
    list(`
      litSecurity addOrEditRule ruleTimer ruleNotification addSceneToRule settingStateDeviceIn deviceOutput
      settingStateDeviceOut selectListDevice
    `),
  ],
  eventStack: [
    list(`
      eventSystem sceneDetail sceneName sceneIcon sceneTimer sceneRemind sceneCommandTesso chooseRoomInScene
      addOrEditSchedule scheduleRepeat scheduleRemind addOrEditRule settingStateDeviceIn ruleTimer ruleNotification
      addSceneToRule selectListDevice deviceOutput settingStateDeviceOut
    `),
  ],
  homeStack: [
    list(`
      empty editHome settingOTA updateFirmwareHC backupAndRestoreData backupData restoreDataDetail createPinCode2
    `),
  ],
  speakerStack: [list('speakerList speakerInfo')],
  connectionTypeStack: [
    list('inital'),
    list('wifiList selectIpMode selectTimezone'),
    list('setupLan selectIpMode selectTimezone'),
    list('setup3G selectIpMode selectTimezone'),
  ],
  rightNaviagtionSetting: [
    list('introduceSettting'),
    list(`
      deviceSetting detailDeviceSetting configListHC deviceSettingIcon deviceSettingName selectListDevice irDetail
      irAirAddDetailCommand deviceConfiguraParameter deviceAddParameterDetail deviceAssociantion irV2
      irV2ChoseTypeIrControl irV2ChoseManufacturerIrControl irV2Detail irV2EditName irV2TryControl lockSetting
      lockSecurity lockUser securityDevices createPinCode changePinCode forgotPinCode listDeviceSecurity
      listProtectedDevices
    `),
    list('userInfo'),
    list('settingLanguage'),
    list('settingTheme customTheme selectImageFromProject'),
    list('settingDisplay'),
    list('changePassword'),
    list(`
      settingRoomFloor addOrEditFloor addOrEditRoom scenesInRoom addSceneToRoom devicesInRoom floorDetail
      selectListDevice irDetail irAirAddDetailCommand irV2Detail
    `),
    list('groupDevice addOrEditGroupDevice selectListDevice'),
    list(`
      rule addOrEditRule selectListDevice settingStateDeviceIn settingStateDeviceOut deviceOutput ruleTimer
      ruleNotification addSceneToRule
    `),
    list(`
      listScheduleDevice schedule addOrEditSchedule scheduleRepeat scheduleRemind chooseDeviceSettingSchedule
    `),
    list(`
      camera addCamera cameraType selectFlow selectFloor selectRoom playCamera settingCamera cameraIntrusionDetection
      cameraLineDetection cameraMotionDetection cameraSceneChangeDetection cameraFlashingLightSetting
      cameraAudioAlarmSetting
    `),
    list('userConfig addOrEditUser selectTypeUser selectDecentralization'),
    list('hcInfos hcDetail'),
    list(`
      securityDevices createPinCode changePinCode forgotPinCode listDeviceSecurity listProtectedDevices selectListDevice
    `),
    list(`
      listTesso tessoControl tessoDetail setupTessoStep0 setupTessoStep1 setupTessoStep2 setupTessoWifiList
      tessoInitialSetting
    `),
    list('tips'),
    list('settingOTA updateFirmwareHC'),
  ],
} satisfies Record<string, readonly (readonly string[])[]>;

type PaneName = keyof typeof paneRoutes;
export type PaneKey = (typeof paneRoutes)[PaneName][number][number];
