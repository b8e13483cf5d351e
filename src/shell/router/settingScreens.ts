import { lazyScreen } from './lazyScreen';

/** The user's own settings. */
export const settingScreens = {
  setting: lazyScreen(() => import('@/screens/settings/Setting').then(({ Setting }) => Setting)),
  changePassword: lazyScreen(() =>
    import('@/screens/settings/account/ChangePassword').then(({ ChangePassword }) => ChangePassword),
  ),
  settingLanguage: lazyScreen(() =>
    import('@/screens/settings/account/SettingLanguage').then(({ SettingLanguage }) => SettingLanguage),
  ),
  settingTheme: lazyScreen(() =>
    import('@/screens/settings/look/SettingTheme').then(({ SettingTheme }) => SettingTheme),
  ),
  tips: lazyScreen(() => import('@/screens/settings/tips/Tips').then(({ Tips }) => Tips)),
};
