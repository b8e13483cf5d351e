import { BackupAndRestoreData } from '@/screens/hubs/backups/BackupAndRestoreData';
import { CreateBackup } from '@/screens/hubs/backups/CreateBackup';
import { RestoreBackup } from '@/screens/hubs/backups/RestoreBackup';
import { HcDetail } from '@/screens/hubs/care/HcDetail';
import { HcInfos } from '@/screens/hubs/care/HcInfos';
import { ListHC } from '@/screens/hubs/care/ListHC';
import { SettingOta } from '@/screens/hubs/firmware/SettingOta';
import { UpdateFirmware } from '@/screens/hubs/firmware/UpdateFirmware';
import { AddHubByMac } from '@/screens/hubs/setup/AddHubByMac';
import { ChangeNetwork } from '@/screens/hubs/setup/ChangeNetwork';
import { JoinHubWifi } from '@/screens/hubs/setup/JoinHubWifi';
import { LogInToHub } from '@/screens/hubs/setup/LogInToHub';
import { SelectIpMode } from '@/screens/hubs/uplinks/SelectIpMode';
import { SelectTimezone } from '@/screens/hubs/uplinks/SelectTimezone';
import { Setup3G } from '@/screens/hubs/uplinks/Setup3G';
import { SetupLan } from '@/screens/hubs/uplinks/SetupLan';
import { UplinkChoice } from '@/screens/hubs/uplinks/UplinkChoice';
import { WifiList } from '@/screens/hubs/uplinks/WifiList';

/** The screens of the hubs: set-up, maintenance and backups. */
export const hubScreens = {
  hcInfos: () => HcInfos,
  hcDetail: () => HcDetail,
  listHC: () => ListHC,
  backupAndRestoreData: () => BackupAndRestoreData,
  backupData: () => CreateBackup,
  restoreDataDetail: () => RestoreBackup,
  settingOTA: () => SettingOta,
  updateFirmwareHC: () => UpdateFirmware,
  setupTuts0: () => ChangeNetwork,
  setupTuts1: () => JoinHubWifi,
  setupTuts2: () => LogInToHub,
  setupAddMac: () => AddHubByMac,
  selectTypeConnection: () => UplinkChoice,
  wifiList: () => WifiList,
  setupLan: () => SetupLan,
  setup3G: () => Setup3G,
  selectTimezone: () => SelectTimezone,
  selectIpMode: () => SelectIpMode,
};
