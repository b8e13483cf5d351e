import { ChangePassword } from '@/screens/settings/account/ChangePassword';
import { SettingLanguage } from '@/screens/settings/account/SettingLanguage';
import { UserInfoView } from '@/screens/settings/account/UserInfoView';
import { BuiltInBackgroundPicker } from '@/screens/settings/look/BuiltInBackgroundPicker';
import { CustomThemeView } from '@/screens/settings/look/CustomThemeView';
import { DisplaySettingView } from '@/screens/settings/look/DisplaySettingView';
import { SettingTheme } from '@/screens/settings/look/SettingTheme';
import { Setting } from '@/screens/settings/Setting';
import { Tips } from '@/screens/settings/tips/Tips';

/** The screens of the user's own settings. */
export const settingScreens = {
  setting: () => Setting,
  userInfo: () => UserInfoView,
  changePassword: () => ChangePassword,
  settingLanguage: () => SettingLanguage,
  settingTheme: () => SettingTheme,
  settingDisplay: () => DisplaySettingView,
  customTheme: () => CustomThemeView,
  selectImageFromProject: () => BuiltInBackgroundPicker,
  tips: () => Tips,
};
