import { DeviceOutputEditor } from '@/screens/automations/outputs/DeviceOutputEditor';
import { DeviceOutputList } from '@/screens/automations/outputs/DeviceOutputList';
import { RuleEditor } from '@/screens/automations/rules/RuleEditor';
import { RuleInputStateEditor } from '@/screens/automations/rules/RuleInputStateEditor';
import { RuleNotificationEditor } from '@/screens/automations/rules/RuleNotificationEditor';
import { RuleTabs } from '@/screens/automations/rules/RuleTabs';
import { RuleTimerEditor } from '@/screens/automations/rules/RuleTimerEditor';
import { SceneSelectForRule } from '@/screens/automations/rules/SceneSelectForRule';
import { SceneEditor } from '@/screens/automations/scenes/SceneEditor';
import { SceneIconPicker } from '@/screens/automations/scenes/SceneIconPicker';
import { SceneNameEditor } from '@/screens/automations/scenes/SceneNameEditor';
import { SceneRemindEditor } from '@/screens/automations/scenes/SceneRemindEditor';
import { SceneRoomPicker } from '@/screens/automations/scenes/SceneRoomPicker';
import { SceneTab } from '@/screens/automations/scenes/SceneTab';
import { SceneTessoButtonPicker } from '@/screens/automations/scenes/SceneTessoButtonPicker';
import { SceneTimerEditor } from '@/screens/automations/scenes/SceneTimerEditor';
import { ScheduleDeviceOverview } from '@/screens/automations/schedules/ScheduleDeviceOverview';
import { ScheduleDevicePicker } from '@/screens/automations/schedules/ScheduleDevicePicker';
import { ScheduleEditor } from '@/screens/automations/schedules/ScheduleEditor';
import { ScheduleList } from '@/screens/automations/schedules/ScheduleList';
import { ScheduleRemindEditor } from '@/screens/automations/schedules/ScheduleRemindEditor';
import { ScheduleRepeatEditor } from '@/screens/automations/schedules/ScheduleRepeatEditor';
import { DevicePicker } from '@/screens/picking/DevicePicker';

/** The screens of scenes, rules and schedules. */
export const automationScreens = {
  selectListDevice: () => DevicePicker,
  deviceOutput: () => DeviceOutputList,
  settingStateDeviceOut: () => DeviceOutputEditor,
  scene: () => SceneTab,
  sceneDetail: () => SceneEditor,
  sceneName: () => SceneNameEditor,
  sceneIcon: () => SceneIconPicker,
  sceneTimer: () => SceneTimerEditor,
  sceneRemind: () => SceneRemindEditor,
  sceneCommandTesso: () => SceneTessoButtonPicker,
  chooseRoomInScene: () => SceneRoomPicker,
  rule: () => RuleTabs,
  addOrEditRule: () => RuleEditor,
  settingStateDeviceIn: () => RuleInputStateEditor,
  ruleTimer: () => RuleTimerEditor,
  ruleNotification: () => RuleNotificationEditor,
  addSceneToRule: () => SceneSelectForRule,
  listScheduleDevice: () => ScheduleDeviceOverview,
  schedule: () => ScheduleList,
  addOrEditSchedule: () => ScheduleEditor,
  scheduleRepeat: () => ScheduleRepeatEditor,
  scheduleRemind: () => ScheduleRemindEditor,
  chooseDeviceSettingSchedule: () => ScheduleDevicePicker,
};
