/*
 * Shows the account links and the preference switches, with their values read from the config
 * slice. Pressing a switch dispatches an action with the opposite of the stored value, and the new
 * value comes back through the selector. The only state kept here is the count of presses on the
 * vibration switch, which decides whether the developers' rows are revealed. Logging out goes
 * through a confirmation dialog, whose handler dispatches the sign-out steps in a fixed order.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { confirm } from '@/handles/feedback';
import { global } from '@/handles/global';
import { brandConfig } from '@/platform/environment/brand';
import { vibrate } from '@/platform/phone/vibration';
import { logOut } from '@/store/actions/authActions';
import {
  changeTypeConnection,
  enableVoiceService,
  setNotify,
  setVibrate,
  showHideStatusBar,
} from '@/store/actions/configActions';
import { removeUserIdDevice } from '@/store/actions/pushActions';
import { useAppDispatch, useAppSelector, useAppStore } from '@/store/hooks';
import { settingStrings } from '@/strings';
import { DeleteButton, RowSwitch } from '@/ui';
import { DeveloperRows } from './DeveloperRows';
import { SettingGroup, SettingPage } from './SettingPage';
import { SettingRow } from './SettingRow';

/** The developers' rows appear after this many presses on the vibration switch. The next press hides them. */
const REVEALING_COUNT = 20;

/** Settings of the signed-in user and of this phone. */
export function SettingAccountTab(_props: { tabLabel: string }) {
  const dispatch = useAppDispatch();
  // The stored flag is renamed to vibrates because toggleVibrate also needs the imported function
  // vibrate.
  const {
    vibrate: vibrates,
    notify,
    theme,
    language,
    showStatusBar,
    typeConnection,
    userInfo,
  } = useAppSelector(({ config }) => config);
  // One of the two connections is enough. Without both, the log-out button is dimmed, but it keeps
  // its press handler.
  const isConnected = useAppSelector(({ homeStatus }) => homeStatus.socket_server || homeStatus.is_connect);
  // Kept in the component, so the count starts at 0 again after the tab has been unmounted.
  // Presses in both directions count, so the 20 that reveal the rows leave the vibration setting
  // as it was.
  const [vibrateCount, setVibrateCount] = useState(0);
  const confirmSignOut = useConfirmSignOut();
  const isAuto = typeConnection === 'auto';
  // The conversion treats 1 and '1' alike. A missing value becomes NaN, which counts as off.
  const hasVoice = Number(userInfo.voice_active) === 1;

  const toggleVibrate = () => {
    // The updater form counts from the latest state, so presses handled before the next render
    // aren't lost.
    setVibrateCount((count) => count + 1);
    // Tests the value from before the change, so the phone vibrates when the setting is turned on
    // and stays still when it is turned off.
    if (!vibrates) vibrate();
    dispatch(setVibrate(!vibrates));
  };

  // Some rows depend on conditions: the language row and the developers' rows need
  // brandConfig.isVesk, and the voice switch needs a voice_integrated of 1. The switch for the
  // connection type maps its two positions to 'auto' and 'cloud', so any stored value other than
  // 'auto' shows as off and the next press selects 'auto'.
  return (
    <SettingPage>
      <SettingGroup>
        <SettingRow leftTitle={settingStrings.accountInfo} opens="userInfo" />
        <SettingRow leftTitle={settingStrings.changePassword} opens="changePassword" />
        <SettingRow leftTitle={settingStrings.shareAccount} opens="userConfig" />
      </SettingGroup>
      <SettingGroup>
        {brandConfig.isVesk && (
          <SettingRow
            leftTitle={settingStrings.settingLanguage}
            rightTitle={language === 'vi' ? settingStrings.vietnamese : settingStrings.english}
            opens="settingLanguage"
          />
        )}
        <SettingRow
          leftTitle={settingStrings.settingTheme}
          rightTitle={theme === 'dark-theme' ? settingStrings.darkTheme : settingStrings.lightTheme}
          opens="settingTheme"
        />
        <SettingRow leftTitle={settingStrings.display} opens="settingDisplay" />
      </SettingGroup>
      {brandConfig.isVesk && <DeveloperRows isRevealed={vibrateCount === REVEALING_COUNT} />}
      <SettingGroup>
        <RowSwitch
          leftTitle={settingStrings.vibrate}
          rightTitle={getStateText(vibrates)}
          isCheck={vibrates}
          switchOnPress={toggleVibrate}
        />
        <RowSwitch
          leftTitle={settingStrings.changeNotification}
          rightTitle={getStateText(notify)}
          isCheck={notify}
          switchOnPress={() => dispatch(setNotify(!notify))}
        />
        {Number(userInfo.voice_integrated) === 1 && (
          <RowSwitch
            leftTitle={settingStrings.voiceService}
            rightTitle={getStateText(hasVoice)}
            isCheck={hasVoice}
            // The switch moves only after the cloud has confirmed the change.
            switchDisable
            switchOnPress={() => dispatch(enableVoiceService(!hasVoice))}
          />
        )}
        <RowSwitch
          leftTitle={settingStrings.typeConnection}
          rightTitle={isAuto ? settingStrings.autoConnect : settingStrings.onlyCloud}
          isCheck={isAuto}
          switchOnPress={() => dispatch(changeTypeConnection(isAuto ? 'cloud' : 'auto'))}
        />
        <RowSwitch
          leftTitle={settingStrings.showStatusBar}
          rightTitle={showStatusBar ? settingStrings.show : settingStrings.hide}
          isCheck={showStatusBar}
          switchOnPress={() => dispatch(showHideStatusBar(!showStatusBar))}
        />
      </SettingGroup>
      <DeleteButton
        title={settingStrings.logOut}
        onPress={confirmSignOut}
        style={!isConnected && styles.dimmed}
      />
    </SettingPage>
  );
}

const getStateText = (isOn: boolean): string =>
  isOn ? settingStrings.enableSetting : settingStrings.disableSetting;

/**
 * Returns a function that opens the dialog. Nothing is dispatched until the user confirms, so
 * cancelling leaves the session as it is.
 */
function useConfirmSignOut() {
  const store = useAppStore();
  const signOut = () => {
    // Dispatched before logOut, while the user is still signed in. Keep this order, since the
    // action concerns the user who is leaving.
    store.dispatch(removeUserIdDevice(undefined));
    // The camera handle may be absent. A camera that is showing is hidden here, so that it doesn't
    // stay up after the sign-out.
    if (global.camera?.isShow()) global.camera.hide();
    store.dispatch(logOut());
  };
  return () =>
    confirm({
      title: settingStrings.notify,
      message: settingStrings.confirmLogout,
      cancelText: settingStrings.cancel,
      confirmText: settingStrings.ok,
      onConfirm: signOut,
    });
}

const styles = StyleSheet.create({ dimmed: { opacity: 0.3 } });
