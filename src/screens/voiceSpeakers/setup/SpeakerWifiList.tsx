import { useEffect, useRef, useState } from 'react';
import { showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { tessoGetListWifi, tessoSetWifi } from '@/store/actions/tessoActions';
import { APP_EVENT } from '@/store/appEvents';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { WifiNetwork } from '@/store/slices/hcConfig';
import { useAppEvent } from '@/store/useAppEvent';
import { hcStrings, tessoStrings } from '@/strings';
import { Alert, EditorScreen } from '@/ui';
import type { DialogHandle } from '@/ui/dialog/Alert';
import { NetworkList } from '@/ui/network/NetworkList';
import { findAddressError, NETMASK } from '@/ui/network/staticAddress';
import { emptyWifiSettings, WifiFields } from '@/ui/network/WifiFields';

/** Lists the Wi-Fi networks that the new speaker can join. */
export function SpeakerWifiList() {
  const dispatch = useAppDispatch();
  const { lst: networks, loading: isSearching } = useAppSelector(({ tesso }) => tesso.wifilist);
  const [chosen, setChosen] = useState<WifiNetwork>();
  const [settings, setSettings] = useState(emptyWifiSettings);
  /** Password that the speaker has stored or the user has typed. Undefined if the speaker doesn't report it. */
  const [psk, setPsk] = useState<string>();
  const savedNetworkDialog = useRef<DialogHandle>(null);
  const password = useRef<DialogHandle>(null);

  const search = () => void dispatch(tessoGetListWifi());
  useEffect(() => {
    dispatch(tessoGetListWifi());
  }, [dispatch]);
  useAppEvent(APP_EVENT.onSettingTessoDone, () => navigation.open('tessoInitialSetting'));

  const choose = (network: WifiNetwork) => {
    const { gateway, dns } = network;
    setChosen(network);
    setPsk(network.psk);
    setSettings((before) => ({ ...before, ...(gateway && { gateway }), ...(dns && { dns }) }));
    (network.psk === '' ? password : savedNetworkDialog).current?.open();
  };
  const join = () => {
    const { isStatic, gateway, dns, ip } = settings;
    const error = isStatic && findAddressError(settings);
    // Opens the dialog again, where the user can correct the address.
    if (error) showMessage(error, { onOk: () => password.current?.open() });
    else
      dispatch(
        tessoSetWifi({
          ssid: chosen?.ssid ?? '',
          psk,
          static: isStatic,
          ...(isStatic && { static_info: { ip, dns, gateway, netmask: NETMASK } }),
        }),
      );
  };

  return (
    <EditorScreen
      title={hcStrings.titleWifiList}
      tabLabel={hcStrings.titleWifiList2}
      isList
      overlay={
        <>
          <Alert
            ref={savedNetworkDialog}
            title={hcStrings.titleConnectWifi}
            message={`${hcStrings.titleName} ${chosen?.ssid ?? ''}`}
            leftButton={{ text: hcStrings.forget, onPress: () => password.current?.open() }}
            rightButton={{ text: hcStrings.connectNow, onPress: join }}
          />
          <Alert
            ref={password}
            title={hcStrings.titleInputPassword}
            hasTextInput
            renderContent={() => (
              <WifiFields
                title={hcStrings.titleInputPassword}
                settings={{ ...settings, password: psk ?? '' }}
                onChange={({ password: typed, ...fields }) => {
                  if (typed !== undefined) setPsk(typed);
                  setSettings((before) => ({ ...before, ...fields }));
                }}
              />
            )}
            leftButton={{ text: hcStrings.cancel }}
            rightButton={{ text: hcStrings.continue, onPress: join }}
          />
        </>
      }
    >
      <NetworkList
        networks={networks}
        getName={({ ssid }) => ssid}
        isUnsecured={(network) => network.isOpen}
        isSearching={isSearching}
        onSearch={search}
        onChoose={choose}
        strings={tessoStrings}
      />
    </EditorScreen>
  );
}
