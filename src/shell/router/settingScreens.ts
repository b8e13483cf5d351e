import { lazyScreen } from './lazyScreen';

/** The user's own settings. */
export const settingScreens = {
  setting: lazyScreen(() => import('@/screens/settings/Setting').then(({ Setting }) => Setting)),
  userInfo: lazyScreen(() =>
    import('@/screens/settings/account/UserInfoView').then(({ UserInfoView }) => UserInfoView),
  ),
  changePassword: lazyScreen(() =>
    import('@/screens/settings/account/ChangePassword').then(({ ChangePassword }) => ChangePassword),
  ),
  settingLanguage: lazyScreen(() =>
    import('@/screens/settings/account/SettingLanguage').then(({ SettingLanguage }) => SettingLanguage),
  ),
  settingTheme: lazyScreen(() =>
    import('@/screens/settings/look/SettingTheme').then(({ SettingTheme }) => SettingTheme),
  ),
  settingDisplay: lazyScreen(() =>
    import('@/screens/settings/look/DisplaySettingView').then(({ DisplaySettingView }) => DisplaySettingView),
  ),
  customTheme: lazyScreen(() =>
    import('@/screens/settings/look/CustomThemeView').then(({ CustomThemeView }) => CustomThemeView),
  ),
  selectImageFromProject: lazyScreen(() =>
    import('@/screens/settings/look/BuiltInBackgroundPicker').then(
      ({ BuiltInBackgroundPicker }) => BuiltInBackgroundPicker,
    ),
  ),
  tips: lazyScreen(() => import('@/screens/settings/tips/Tips').then(({ Tips }) => Tips)),
};
