import { connection } from '@/connection';
import { loading } from '@/handles/feedback';
import { global } from '@/handles/global';
import { navigation } from '@/handles/navigation';
import { brandConfig } from '@/platform/environment/brand';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { getCurrentHomeSelect } from '@/store/selectors/homeSelectors';
import { settingStrings } from '@/strings';
import { AppVersionLabel } from './AppVersionLabel';
import { openSetting } from './openSetting';
import { SettingGroup, SettingPage } from './SettingPage';
import { SettingRow } from './SettingRow';

/** Long enough for most homes to have arrived anew. */
const SYNC_MS = 5000;
const UPDATE_COLOR = '#D02E02';

/** What belongs to the open home. */
export function SettingGeneralTab(_props: { tabLabel: string }) {
  const home = useAppSelector((state) =>
    getCurrentHomeSelect(state, { home_id: state.config.current_home_id }),
  );
  const newestFirmware = useAppSelector(({ ota }) => ota.dataFW);
  const syncData = useSyncData();
  const hasUpdate = home && Number.parseInt(String(home.hc_auto_ota), 10) === 0 && !!newestFirmware?.id;

  return (
    <SettingPage>
      <SettingGroup>
        <SettingRow leftTitle={settingStrings.selectHome} onPress={openHomeList} />
        <SettingRow leftTitle={settingStrings.hcInfo} onPress={() => openSetting('hcInfos')} />
        {!connection._isHCv1 && (
          <SettingRow
            leftTitle={settingStrings.ota}
            rightTitle={hasUpdate ? settingStrings.newUpdate : undefined}
            rightTitleColor={UPDATE_COLOR}
            rightTitleStyle={bold}
            onPress={() => {
              if (home) openSetting('settingOTA', { home_id: home.id ?? home.homeid ?? home.home_id });
            }}
          />
        )}
        <SettingRow leftTitle={settingStrings.syncData} onPress={syncData} />
      </SettingGroup>
      <SettingGroup>
        <SettingRow leftTitle={settingStrings.floorRoom} onPress={() => openSetting('settingRoomFloor')} />
        <SettingRow leftTitle={settingStrings.settingDevice} onPress={() => openSetting('deviceSetting')} />
        <SettingRow leftTitle={settingStrings.groupDevice} onPress={() => openSetting('groupDevice')} />
      </SettingGroup>
      <SettingGroup>
        <SettingRow leftTitle={settingStrings.security} onPress={() => navigation.open('security')} />
        <SettingRow leftTitle={settingStrings.camera} onPress={() => openSetting('camera')} />
        <SettingRow leftTitle={settingStrings.schedule} onPress={() => openSetting('listScheduleDevice')} />
        <SettingRow leftTitle={settingStrings.rule} onPress={() => openSetting('rule')} />
        {brandConfig.isVesk && <SettingRow leftTitle="Tesso" onPress={() => openSetting('listTesso')} />}
        <SettingRow
          leftTitle={settingStrings.securityDevice}
          onPress={() => openSetting('securityDevices', { fromScreen: 'setting' })}
        />
      </SettingGroup>
      <AppVersionLabel />
    </SettingPage>
  );
}

const bold = { fontWeight: 'bold' } as const;

const openHomeList = (): void => {
  if (global.camera?.isShow()) global.camera.hide();
  navigation.open('listHome', { backToMain: true });
};

/** Forgets what the phone keeps of the home, so that all of it is fetched again. */
function useSyncData() {
  const store = useAppStore();
  return () => {
    const { userInfo, current_home_id } = store.getState().config;
    loading.show();
    connection._localData.deleteHomeStore(userInfo.id, current_home_id, () => {
      void connection.checkVersion();
      setTimeout(loading.hide, SYNC_MS);
    });
  };
}
