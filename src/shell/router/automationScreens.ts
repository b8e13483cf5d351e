import { lazyScreen } from './lazyScreen';

/** The screens of scenes, rules and schedules. */
export const automationScreens = {
  selectListDevice: lazyScreen(() =>
    import('@/screens/picking/DevicePicker').then(({ DevicePicker }) => DevicePicker),
  ),
  deviceOutput: lazyScreen(() =>
    import('@/screens/automations/outputs/DeviceOutputList').then(({ DeviceOutputList }) => DeviceOutputList),
  ),
  settingStateDeviceOut: lazyScreen(() =>
    import('@/screens/automations/outputs/DeviceOutputEditor').then(
      ({ DeviceOutputEditor }) => DeviceOutputEditor,
    ),
  ),
  scene: lazyScreen(() => import('@/screens/automations/scenes/SceneTab').then(({ SceneTab }) => SceneTab)),
  sceneDetail: lazyScreen(() =>
    import('@/screens/automations/scenes/SceneEditor').then(({ SceneEditor }) => SceneEditor),
  ),
  sceneName: lazyScreen(() =>
    import('@/screens/automations/scenes/SceneNameEditor').then(({ SceneNameEditor }) => SceneNameEditor),
  ),
  sceneIcon: lazyScreen(() =>
    import('@/screens/automations/scenes/SceneIconPicker').then(({ SceneIconPicker }) => SceneIconPicker),
  ),
  sceneTimer: lazyScreen(() =>
    import('@/screens/automations/scenes/SceneTimerEditor').then(({ SceneTimerEditor }) => SceneTimerEditor),
  ),
  sceneRemind: lazyScreen(() =>
    import('@/screens/automations/scenes/SceneRemindEditor').then(
      ({ SceneRemindEditor }) => SceneRemindEditor,
    ),
  ),
  sceneCommandTesso: lazyScreen(() =>
    import('@/screens/automations/scenes/SceneTessoButtonPicker').then(
      ({ SceneTessoButtonPicker }) => SceneTessoButtonPicker,
    ),
  ),
  chooseRoomInScene: lazyScreen(() =>
    import('@/screens/automations/scenes/SceneRoomPicker').then(({ SceneRoomPicker }) => SceneRoomPicker),
  ),
  rule: lazyScreen(() => import('@/screens/automations/rules/RuleTabs').then(({ RuleTabs }) => RuleTabs)),
  addOrEditRule: lazyScreen(() =>
    import('@/screens/automations/rules/RuleEditor').then(({ RuleEditor }) => RuleEditor),
  ),
  settingStateDeviceIn: lazyScreen(() =>
    import('@/screens/automations/rules/RuleInputStateEditor').then(
      ({ RuleInputStateEditor }) => RuleInputStateEditor,
    ),
  ),
  ruleTimer: lazyScreen(() =>
    import('@/screens/automations/rules/RuleTimerEditor').then(({ RuleTimerEditor }) => RuleTimerEditor),
  ),
  ruleNotification: lazyScreen(() =>
    import('@/screens/automations/rules/RuleNotificationEditor').then(
      ({ RuleNotificationEditor }) => RuleNotificationEditor,
    ),
  ),
  addSceneToRule: lazyScreen(() =>
    import('@/screens/automations/rules/SceneSelectForRule').then(
      ({ SceneSelectForRule }) => SceneSelectForRule,
    ),
  ),
  listScheduleDevice: lazyScreen(() =>
    import('@/screens/automations/schedules/ScheduleDeviceOverview').then(
      ({ ScheduleDeviceOverview }) => ScheduleDeviceOverview,
    ),
  ),
  schedule: lazyScreen(() =>
    import('@/screens/automations/schedules/ScheduleList').then(({ ScheduleList }) => ScheduleList),
  ),
  addOrEditSchedule: lazyScreen(() =>
    import('@/screens/automations/schedules/ScheduleEditor').then(({ ScheduleEditor }) => ScheduleEditor),
  ),
  scheduleRepeat: lazyScreen(() =>
    import('@/screens/automations/schedules/ScheduleRepeatEditor').then(
      ({ ScheduleRepeatEditor }) => ScheduleRepeatEditor,
    ),
  ),
  scheduleRemind: lazyScreen(() =>
    import('@/screens/automations/schedules/ScheduleRemindEditor').then(
      ({ ScheduleRemindEditor }) => ScheduleRemindEditor,
    ),
  ),
  chooseDeviceSettingSchedule: lazyScreen(() =>
    import('@/screens/automations/schedules/ScheduleDevicePicker').then(
      ({ ScheduleDevicePicker }) => ScheduleDevicePicker,
    ),
  ),
};
