/*
 * Maps each pane to its stacks, and each stack to the route keys that it can show. When a key is
 * missing from the main tree, `mountRouter` looks it up here to find the pane's host, opens that
 * host and hands the key to the pane. Order matters twice: the first key of a stack is the one
 * that selects it, and the first stack is what the pane starts with. Requesting `setupLan`, for
 * example, switches `connectionTypeStack` from `inital` to its third stack. A key may stand in
 * several panes, as `sceneDetail` does, so that each can open it in place.
 */
import { splitKeys } from './keyList';

/**
 * The screens of the panes on tablets. A pane with several stacks shows one of them at a time: the one that starts with
 * the requested screen. Initially it shows the first screen of the first stack.
 */
export const paneRoutes = {
  stackRooms: [
    splitKeys(`
      introduceSettting roomDetail chooseSensor deviceHistory deviceInfo addOrEditRoom devicesInRoom scenesInRoom
      addSceneToRoom deviceConfiguraParameter deviceAddParameterDetail deviceAssociantion schedule addOrEditSchedule
      scheduleRepeat scheduleRemind selectListDevice sceneDetail sceneName sceneIcon sceneTimer sceneRemind
      sceneCommandTesso chooseRoomInScene deviceOutput settingStateDeviceOut irDetail irAirAddDetailCommand irV2Detail
      lockSetting lockSecurity lockUser securityDevices changePinCode forgotPinCode listDeviceSecurity
      listProtectedDevices createPinCode
    `),
  ],
  scenesStack: [
    splitKeys(`
      introduceSettting sceneDetail sceneName sceneIcon sceneTimer sceneRemind sceneCommandTesso chooseRoomInScene
      selectListDevice deviceOutput settingStateDeviceOut
    `),
  ],
  cameraStack: [
    splitKeys(`
      tableListCamera playCamera settingCamera cameraIntrusionDetection cameraLineDetection cameraMotionDetection
      cameraSceneChangeDetection cameraFlashingLightSetting cameraAudioAlarmSetting
    `),
  ],
  securityStack: [
    splitKeys(`
      litSecurity addOrEditRule ruleTimer ruleNotification addSceneToRule settingStateDeviceIn deviceOutput
      settingStateDeviceOut selectListDevice
    `),
  ],
  eventStack: [
    splitKeys(`
      eventSystem sceneDetail sceneName sceneIcon sceneTimer sceneRemind sceneCommandTesso chooseRoomInScene
      addOrEditSchedule scheduleRepeat scheduleRemind addOrEditRule settingStateDeviceIn ruleTimer ruleNotification
      addSceneToRule selectListDevice deviceOutput settingStateDeviceOut
    `),
  ],
  homeStack: [
    splitKeys(`
      empty editHome settingOTA updateFirmwareHC backupAndRestoreData backupData restoreDataDetail createPinCode2
    `),
  ],
  speakerStack: [splitKeys('speakerList speakerInfo')],
  connectionTypeStack: [
    splitKeys('inital'),
    splitKeys('wifiList selectIpMode selectTimezone'),
    splitKeys('setupLan selectIpMode selectTimezone'),
    splitKeys('setup3G selectIpMode selectTimezone'),
  ],
  rightNaviagtionSetting: [
    splitKeys('introduceSettting'),
    splitKeys(`
      deviceSetting detailDeviceSetting configListHC deviceSettingIcon deviceSettingName selectListDevice irDetail
      irAirAddDetailCommand deviceConfiguraParameter deviceAddParameterDetail deviceAssociantion irV2
      irV2ChoseTypeIrControl irV2ChoseManufacturerIrControl irV2Detail irV2EditName irV2TryControl lockSetting
      lockSecurity lockUser securityDevices createPinCode changePinCode forgotPinCode listDeviceSecurity
      listProtectedDevices
    `),
    splitKeys('userInfo'),
    splitKeys('settingLanguage'),
    splitKeys('settingTheme customTheme selectImageFromProject'),
    splitKeys('settingDisplay'),
    splitKeys('changePassword'),
    splitKeys(`
      settingRoomFloor addOrEditFloor addOrEditRoom scenesInRoom addSceneToRoom devicesInRoom floorDetail
      selectListDevice irDetail irAirAddDetailCommand irV2Detail
    `),
    splitKeys('groupDevice addOrEditGroupDevice selectListDevice'),
    splitKeys(`
      rule addOrEditRule selectListDevice settingStateDeviceIn settingStateDeviceOut deviceOutput ruleTimer
      ruleNotification addSceneToRule
    `),
    splitKeys(`
      listScheduleDevice schedule addOrEditSchedule scheduleRepeat scheduleRemind chooseDeviceSettingSchedule
    `),
    splitKeys(`
      camera addCamera cameraType selectFlow selectFloor selectRoom playCamera settingCamera cameraIntrusionDetection
      cameraLineDetection cameraMotionDetection cameraSceneChangeDetection cameraFlashingLightSetting
      cameraAudioAlarmSetting
    `),
    splitKeys('userConfig addOrEditUser selectTypeUser selectDecentralization'),
    splitKeys('hcInfos hcDetail'),
    splitKeys(`
      securityDevices createPinCode changePinCode forgotPinCode listDeviceSecurity listProtectedDevices selectListDevice
    `),
    splitKeys(`
      listTesso tessoControl tessoDetail setupTessoStep0 setupTessoStep1 setupTessoStep2 setupTessoWifiList
      tessoInitialSetting
    `),
    splitKeys('tips'),
    splitKeys('settingOTA updateFirmwareHC'),
  ],
} satisfies Record<string, readonly (readonly string[])[]>;

/**
 * `satisfies` checks the table's shape without widening it, so this is a union of the actual pane
 * names. Annotating the table as a `Record<string, …>` would turn it into plain `string`.
 */
type PaneName = keyof typeof paneRoutes;
/**
 * The three index steps go from pane to stack to key, so `speakerStack` adds `speakerList` and
 * `speakerInfo`, and a key in several stacks counts once. The keys come from the texts themselves,
 * which the type of `splitKeys` cuts at spaces and line ends. Lines in these texts therefore need
 * spaces as indentation: a tab would still split at run time, but would glue two keys together in
 * the type. The union carries no order, so the compiler won't notice when a moved key gives a
 * stack another first screen.
 */
export type PaneKey = (typeof paneRoutes)[PaneName][number][number];
