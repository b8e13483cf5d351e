import { lazyScreen } from './lazyScreen';

/** The screens of the hubs: their set-up, their care and what they keep of a home. */
export const hubScreens = {
  hcInfos: lazyScreen(() => import('@/screens/hubs/care/HcInfos').then(({ HcInfos }) => HcInfos)),
  hcDetail: lazyScreen(() => import('@/screens/hubs/care/HcDetail').then(({ HcDetail }) => HcDetail)),
  listHC: lazyScreen(() => import('@/screens/hubs/care/ListHC').then(({ ListHC }) => ListHC)),
  backupAndRestoreData: lazyScreen(() =>
    import('@/screens/hubs/backups/BackupAndRestoreData').then(
      ({ BackupAndRestoreData }) => BackupAndRestoreData,
    ),
  ),
  backupData: lazyScreen(() =>
    import('@/screens/hubs/backups/BackupData').then(({ BackupData }) => BackupData),
  ),
  restoreDataDetail: lazyScreen(() =>
    import('@/screens/hubs/backups/RestoreDataDetail').then(({ RestoreDataDetail }) => RestoreDataDetail),
  ),
  settingOTA: lazyScreen(() =>
    import('@/screens/hubs/firmware/SettingOta').then(({ SettingOta }) => SettingOta),
  ),
  updateFirmwareHC: lazyScreen(() =>
    import('@/screens/hubs/firmware/UpdateFirmware').then(({ UpdateFirmware }) => UpdateFirmware),
  ),
  setupTuts0: lazyScreen(() =>
    import('@/screens/hubs/setup/ChangeNetwork').then(({ ChangeNetwork }) => ChangeNetwork),
  ),
  setupTuts1: lazyScreen(() =>
    import('@/screens/hubs/setup/JoinHubWifi').then(({ JoinHubWifi }) => JoinHubWifi),
  ),
  setupTuts2: lazyScreen(() =>
    import('@/screens/hubs/setup/LogInToHub').then(({ LogInToHub }) => LogInToHub),
  ),
  setupAddMac: lazyScreen(() =>
    import('@/screens/hubs/setup/AddHubByMac').then(({ AddHubByMac }) => AddHubByMac),
  ),
  selectTypeConnection: lazyScreen(() =>
    import('@/screens/hubs/uplinks/UplinkChoice').then(({ UplinkChoice }) => UplinkChoice),
  ),
  wifiList: lazyScreen(() => import('@/screens/hubs/uplinks/WifiList').then(({ WifiList }) => WifiList)),
  setupLan: lazyScreen(() => import('@/screens/hubs/uplinks/SetupLan').then(({ SetupLan }) => SetupLan)),
  setup3G: lazyScreen(() => import('@/screens/hubs/uplinks/Setup3G').then(({ Setup3G }) => Setup3G)),
  selectTimezone: lazyScreen(() =>
    import('@/screens/hubs/uplinks/SelectTimezone').then(({ SelectTimezone }) => SelectTimezone),
  ),
  selectIpMode: lazyScreen(() =>
    import('@/screens/hubs/uplinks/SelectIpMode').then(({ SelectIpMode }) => SelectIpMode),
  ),
};
