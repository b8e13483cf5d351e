import { useEffect, useRef, useState } from 'react';
import { showMessage } from '@/handles/feedback';
import { fetchWifiList, setupWifi } from '@/store/actions/hcConfigActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { WifiNetwork } from '@/store/slices/hcConfig';
import { hcStrings } from '@/strings';
import { Alert, EditorScreen, Row } from '@/ui';
import type { DialogHandle } from '@/ui/dialog/Alert';
import { homeIndicatorHeight, isTablet } from '@/ui/layout';
import { NetworkList } from '@/ui/network/NetworkList';
import { findAddressError, NETMASK } from '@/ui/network/staticAddress';
import { emptyWifiSettings, WifiFields, type WifiSettings } from '@/ui/network/WifiFields';

/** Connects the hub to a visible or a hidden Wi-Fi network. */
export function WifiList() {
  const dispatch = useAppDispatch();
  const { lst: networks, loading: isSearching } = useAppSelector(({ hcConfig }) => hcConfig.wifilist);
  const [chosen, setChosen] = useState<WifiNetwork>();
  const [settings, setSettings] = useState(emptyWifiSettings);
  const change = (fields: Partial<WifiSettings>) => setSettings((before) => ({ ...before, ...fields }));
  const connectDialog = useRef<DialogHandle>(null);
  const passwordDialog = useRef<DialogHandle>(null);
  const hiddenNetworkDialog = useRef<DialogHandle>(null);

  useEffect(() => {
    dispatch(fetchWifiList());
  }, [dispatch]);
  const searchAgain = () => {
    setChosen(undefined);
    dispatch(fetchWifiList());
  };

  /** Returns the dialog for a network: without a password field if the hub has saved the password. */
  const getDialog = (network?: WifiNetwork) =>
    Number(network?.password) === 0 ? passwordDialog : connectDialog;
  const choose = (network: WifiNetwork) => {
    const { gateway, dns } = network;
    setChosen(network);
    change({ ssid: '', password: '', ...(gateway && { gateway }), ...(dns && { dns }) });
    getDialog(network).current?.open();
  };

  const openHiddenNetworkDialog = () => {
    // Without an `ssid`, the settings belong to a visible network. They are cleared, so that the visible network's
    // password isn't sent to the hidden one.
    if (!settings.ssid) setSettings(emptyWifiSettings);
    hiddenNetworkDialog.current?.open();
  };

  const send = (ssid: string, isNew: boolean, dialog: typeof connectDialog) => {
    const { isStatic, gateway, dns, ip } = settings;
    const error = (!ssid && hcStrings.errorSsidEmpty) || (isStatic && findAddressError(settings));
    if (error) showMessage(error, { onOk: () => dialog.current?.open() });
    else {
      const address = isStatic ? { ip, dns, gateway, netmask: NETMASK } : undefined;
      dispatch(setupWifi(ssid, settings.password, isNew, address));
    }
  };
  const sendChosen = (isNew: boolean) => send(chosen?.name ?? '', isNew, getDialog(chosen));

  return (
    <EditorScreen
      title={hcStrings.titleWifiList}
      tabLabel={hcStrings.titleWifiList2}
      hasBack={!isTablet}
      isList
      overlay={
        <>
          <Alert
            ref={connectDialog}
            title={hcStrings.titleConnectWifi}
            message={`${hcStrings.titleName} ${chosen?.name ?? ''}\n${hcStrings.titleSecure} ${chosen?.mode ?? ''}`}
            leftButton={{ text: hcStrings.forget, onPress: () => passwordDialog.current?.open() }}
            rightButton={{ text: hcStrings.connectNow, onPress: () => sendChosen(false) }}
          />
          <Alert
            ref={passwordDialog}
            title={hcStrings.titleInputPassword}
            hasTextInput
            renderContent={() => (
              <WifiFields title={hcStrings.titleInputPassword} settings={settings} onChange={change} />
            )}
            leftButton={{ text: hcStrings.cancel }}
            rightButton={{ text: hcStrings.continue, onPress: () => sendChosen(true) }}
          />
          <Alert
            ref={hiddenNetworkDialog}
            title={hcStrings.hiddenNetwork}
            hasTextInput
            renderContent={() => (
              <WifiFields title={hcStrings.hiddenNetwork} hasName settings={settings} onChange={change} />
            )}
            leftButton={{ text: hcStrings.cancel }}
            rightButton={{
              text: hcStrings.continue,
              onPress: () => send(settings.ssid, true, hiddenNetworkDialog),
            }}
          />
        </>
      }
    >
      <NetworkList
        networks={networks}
        getName={({ name }) => name}
        isSearching={isSearching}
        onSearch={searchAgain}
        onChoose={choose}
        strings={hcStrings}
      />
      <Row
        height={50}
        leftTitle={hcStrings.connectHidden}
        onPress={openHiddenNetworkDialog}
        style={{ marginBottom: homeIndicatorHeight }}
      />
    </EditorScreen>
  );
}
