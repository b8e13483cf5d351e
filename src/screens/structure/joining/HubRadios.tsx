import { useEffect, useState } from 'react';
import { LayoutAnimation, ScrollView, StyleSheet } from 'react-native';
import { useStopJoinButton } from '@/cards/joining/useStopJoinButton';
import { connection } from '@/connection';
import { getNetworkName } from '@/devices';
import { showMessage } from '@/handles/feedback';
import { brandConfig } from '@/platform/environment/brand';
import { joinDevices } from '@/store/actions/joinActions';
import { useAppDispatch, useAppSelector, useCanEdit } from '@/store/hooks';
import { getListHcSelector } from '@/store/selectors/deviceSelectors';
import { getNameHC } from '@/store/services/hubName';
import type { HcRecord } from '@/store/types';
import { deviceStrings, settingStrings } from '@/strings';
import { Row, RowGroup, tabBarPadding } from '@/ui';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { scanQrCode } from '@/ui/overlays/scanQrCode';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { common } from '@/ui/theme';
import { type InstallCode, parseInstallCode } from './parseInstallCode';
import { confirmBridgeReset } from './resetBridge';

type Radio = 'zigbee' | 'zwave' | 'speaker' | 'irwifi';

/** The hubs of the home. Each of their radios has a menu for letting devices join or leave. */
export function HubRadios(_: { tabLabel?: string }) {
  const hubs = useAppSelector(getListHcSelector);
  const canEdit = useCanEdit();
  const [openHub, setOpenHub] = useState<string>();
  const getOptions = useRadioOptions();
  const { choose, sheet } = useChoiceSheet();
  useStopJoinButton();

  const [wasEmpty] = useState(hubs.length === 0);
  useEffect(() => {
    if (wasEmpty) connection.getHcs().catch(() => {});
  }, [wasEmpty]);

  const toggleHub = ({ mac }: HcRecord) => {
    LayoutAnimation.configureNext(CustomLayoutLinear);
    setOpenHub(mac === openHub ? undefined : mac);
  };
  return (
    <>
      <ScrollView contentContainerStyle={styles.list}>
        {hubs.map((hub) => {
          const isOpen = canEdit && hub.mac === openHub;
          const isOnline = Number(hub.is_connect) === 1;
          return (
            <RowGroup key={hub.mac}>
              <Row
                leftTitle={`${getNameHC(hub.mac || hub.machc)}(${hub.totalDevices})`}
                leftTitleColor={isOnline ? palette.COLOR_TEXT_SUCCESS : palette.COLOR_TEXT_DANGER}
                subTitle={hub.mac}
                rightTitle={isOnline ? deviceStrings.online : deviceStrings.offline}
                rightIconName={canEdit ? (isOpen ? 'keyboard_arrow_down' : 'chevron-right') : undefined}
                onPress={canEdit ? () => toggleHub(hub) : undefined}
              />
              {isOpen &&
                getRadios(hub).map((radio) => (
                  <Row
                    key={radio}
                    leftTitle={getNetworkName(radio)}
                    rightIconName="more-horiz"
                    style={styles.radio}
                    onPress={() => choose(getOptions(hub.mac, radio))}
                  />
                ))}
            </RowGroup>
          );
        })}
      </ScrollView>
      {sheet}
    </>
  );
}

/** Only the master hub lists speakers and Wi-Fi IR blasters, because they belong to the whole home. */
function getRadios({ is_master }: HcRecord): Radio[] {
  if (Number(is_master) !== 1) return ['zigbee', 'zwave'];
  return brandConfig.isVesk ? ['zigbee', 'zwave', 'speaker'] : ['zigbee', 'zwave', 'speaker', 'irwifi'];
}

/**
 * Returns a function that lists the menu options of a radio. While any radio of the home lets devices join or leave,
 * every menu has an option to stop. It stops the radio of that menu.
 */
function useRadioOptions() {
  const dispatch = useAppDispatch();
  const { duration, type } = useAppSelector(({ settings }) => settings.openNetWork);

  return (mac: string, radio: Radio) => {
    const setJoining = (action: 0 | 1, device?: InstallCode) =>
      dispatch(joinDevices(action, mac, radio, device));
    const setLeaving = (action: 0 | 1) => connection.allowDeviceRemove(action, mac, radio).catch(() => {});
    const scan = () =>
      scanQrCode((text) => {
        const device = parseInstallCode(text);
        if (device) setJoining(1, device);
        else showMessage(settingStrings.wrongInstallCode);
      });
    const stop =
      type === 'devices_left'
        ? { title: settingStrings.stopLeft, onPress: () => setLeaving(0) }
        : { title: settingStrings.stopJoin, onPress: () => setJoining(0) };
    return [
      ...(radio === 'zigbee' ? [{ title: settingStrings.titleScanQRDevice, onPress: scan }] : []),
      duration > 0
        ? stop
        : { title: settingStrings.titleChoPhepThietBiGiaNhap, onPress: () => setJoining(1) },
      ...(radio === 'zwave'
        ? [{ title: settingStrings.titleChoPhepThietBiRaKhoiMang, onPress: () => setLeaving(1) }]
        : []),
      {
        title: radio === 'zwave' ? settingStrings.resetZwaveNetwork : settingStrings.titleReset,
        onPress: () => confirmBridgeReset(mac, radio),
      },
    ];
  };
}

const palette = common();

const styles = StyleSheet.create({
  list: { gap: 16, padding: 16, paddingBottom: tabBarPadding },
  radio: { paddingLeft: 32 },
});
