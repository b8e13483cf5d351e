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
  const known = useRef<DialogHandle>(null);
  const password = useRef<DialogHandle>(null);
  const hidden = useRef<DialogHandle>(null);

  useEffect(() => {
    dispatch(fetchWifiList());
  }, [dispatch]);
  const searchAgain = () => {
    setChosen(undefined);
    dispatch(fetchWifiList());
  };

  /** Returns the dialog that asks for the password, or the one without it if the hub has saved the password. */
  const dialogOf = (network?: WifiNetwork) => (Number(network?.password) === 0 ? password : known);
  const choose = (network: WifiNetwork) => {
    const { gateway, dns } = network;
    setChosen(network);
    change({ ssid: '', password: '', ...(gateway && { gateway }), ...(dns && { dns }) });
    dialogOf(network).current?.open();
  };

  const addHidden = () => {
    // Clears what was typed for another network, including its password.
    if (!settings.ssid) setSettings(emptyWifiSettings);
    hidden.current?.open();
  };

  const send = (ssid: string, isNew: boolean, dialog: typeof known) => {
    const { isStatic, gateway, dns, ip } = settings;
    const fault = (!ssid && hcStrings.errorSsidEmpty) || (isStatic && findAddressError(settings));
    if (fault) showMessage(fault, { onOk: () => dialog.current?.open() });
    else {
      const address = isStatic ? { ip, dns, gateway, netmask: NETMASK } : undefined;
      dispatch(setupWifi(ssid, settings.password, isNew, address));
    }
  };
  const sendChosen = (isNew: boolean) => send(chosen?.name ?? '', isNew, dialogOf(chosen));

  return (
    <EditorScreen
      title={hcStrings.titleWifiList}
      tabLabel={hcStrings.titleWifiList2}
      hasBack={!isTablet}
      isList
      over={
        <>
          <Alert
            ref={known}
            title={hcStrings.titleConnectWifi}
            message={`${hcStrings.titleName} ${chosen?.name ?? ''}\n${hcStrings.titleSecure} ${chosen?.mode ?? ''}`}
            leftButton={{ text: hcStrings.forget, onPress: () => password.current?.open() }}
            rightButton={{ text: hcStrings.connectNow, onPress: () => sendChosen(false) }}
          />
          <Alert
            ref={password}
            title={hcStrings.titleInputPassword}
            hasTextInput
            renderContent={() => (
              <WifiFields title={hcStrings.titleInputPassword} settings={settings} onChange={change} />
            )}
            leftButton={{ text: hcStrings.cancel }}
            rightButton={{ text: hcStrings.continue, onPress: () => sendChosen(true) }}
          />
          <Alert
            ref={hidden}
            title={hcStrings.hiddenNetwork}
            hasTextInput
            renderContent={() => (
              <WifiFields title={hcStrings.hiddenNetwork} hasName settings={settings} onChange={change} />
            )}
            leftButton={{ text: hcStrings.cancel }}
            rightButton={{ text: hcStrings.continue, onPress: () => send(settings.ssid, true, hidden) }}
          />
        </>
      }
    >
      <NetworkList
        networks={networks}
        nameOf={({ name }) => name}
        isSearching={isSearching}
        onSearch={searchAgain}
        onChoose={choose}
        strings={hcStrings}
      />
      <Row
        height={50}
        leftTitle={hcStrings.connectHidden}
        onPress={addHidden}
        style={{ marginBottom: homeIndicatorHeight }}
      />
    </EditorScreen>
  );
}
