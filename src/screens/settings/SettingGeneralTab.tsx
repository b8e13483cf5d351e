/*
 * Lists the links to the screens about the current home. Most rows just name a route, which
 * SettingRow opens, while rows that need something else bring their own press handler. The hint
 * about new firmware combines the selected home with the ota slice. Syncing runs under the loading
 * overlay, which stays for a minimum time when the reload succeeds.
 */
import { connection } from '@/connection';
import { runWithLoading } from '@/handles/feedback';
import { global } from '@/handles/global';
import { navigation } from '@/handles/navigation';
import { brandConfig } from '@/platform/environment/brand';
import { useAppSelector } from '@/store/hooks';
import { getCurrentHomeSelected } from '@/store/selectors/homeSelectors';
import { getHomeId } from '@/store/slices/listHome';
import type { Id } from '@/store/types';
import { settingStrings } from '@/strings';
import { common } from '@/ui/theme';
import { AppVersionLabel } from './AppVersionLabel';
import { SettingGroup, SettingPage } from './SettingPage';
import { SettingRow } from './SettingRow';

/** Minimum duration of the loading overlay, so that the user notices it. */
const MIN_LOADING_MS = 5000;

/** Settings of the current home. */
export function SettingGeneralTab(_props: { tabLabel: string }) {
  const home = useAppSelector(getCurrentHomeSelected);
  const newestFirmware = useAppSelector(({ ota }) => ota.dataFW);
  // The flag may be a string or a number, so it is made a string and then parsed. A flag of '0'
  // with firmware id 3 gives the hint, while a flag of 1 or firmware without an id doesn't. A
  // missing flag parses to NaN, which also means no hint.
  const hasUpdate = home && Number.parseInt(String(home.hc_auto_ota), 10) === 0 && !!newestFirmware?.id;

  // Without a home, the firmware row gets no route, so SettingRow gives it no press handler and
  // its params go unused. That is why the home id can be cast to Id.
  return (
    <SettingPage>
      <SettingGroup>
        <SettingRow leftTitle={settingStrings.selectHome} onPress={openHomeList} />
        <SettingRow leftTitle={settingStrings.hcInfo} opens="hcInfos" />
        {!connection._isHCv1 && (
          <SettingRow
            leftTitle={settingStrings.ota}
            rightTitle={hasUpdate ? settingStrings.newUpdate : undefined}
            rightTitleColor={common().COLOR_TEXT_DANGER}
            rightTitleStyle={bold}
            opens={home && 'settingOTA'}
            params={{ home_id: getHomeId(home) as Id }}
          />
        )}
        <SettingRow leftTitle={settingStrings.syncData} onPress={syncData} />
      </SettingGroup>
      <SettingGroup>
        <SettingRow leftTitle={settingStrings.floorRoom} opens="settingRoomFloor" />
        <SettingRow leftTitle={settingStrings.settingDevice} opens="deviceSetting" />
        <SettingRow leftTitle={settingStrings.groupDevice} opens="groupDevice" />
      </SettingGroup>
      <SettingGroup>
        <SettingRow leftTitle={settingStrings.security} onPress={() => navigation.open('security')} />
        <SettingRow leftTitle={settingStrings.camera} opens="camera" />
        <SettingRow leftTitle={settingStrings.schedule} opens="listScheduleDevice" />
        <SettingRow leftTitle={settingStrings.rule} opens="rule" />
        {brandConfig.isVesk && <SettingRow leftTitle="Tesso" opens="listTesso" />}
        <SettingRow
          leftTitle={settingStrings.securityDevice}
          opens="securityDevices"
          params={{ fromScreen: 'setting' }}
        />
      </SettingGroup>
      <AppVersionLabel />
    </SettingPage>
  );
}

const bold = { fontWeight: 'bold' } as const;

/**
 * A camera that is showing is hidden before the home list opens, so that it doesn't stay up over
 * another screen.
 */
const openHomeList = (): void => {
  if (global.camera?.isShow()) global.camera.hide();
  navigation.open('listHome', { backToMain: true });
};

/** Loads all data of the home again. */
const syncData = () =>
  runWithLoading(async () => {
    // The timer starts before the reload, so the two run side by side. A reload of 2 seconds
    // leaves 3 more to wait, and one of 7 seconds adds none. Starting it after the reload would
    // add five seconds to every successful sync.
    const minimumDelay = new Promise((resolve) => setTimeout(resolve, MIN_LOADING_MS));
    const result = await connection.reloadHome();
    // A failure skips the wait, so its message isn't held back.
    if (result.success) await minimumDelay;
    // Handed on so that runWithLoading can tell a failure from a success.
    return result;
  });
