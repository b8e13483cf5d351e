import { useEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { connection } from '@/connection';
import { confirm, hasSucceeded, showBanner, showMessage } from '@/handles/feedback';
import { getStatusHcs } from '@/store/actions/hcConfigActions';
import { useAppDispatch, useAppSelector, useCanEdit } from '@/store/hooks';
import { selectStatusHc } from '@/store/selectors/hubSelectors';
import { getNameHC } from '@/store/services/hubName';
import { isFlagSet } from '@/store/slices/masterHub';
import type { Flag, HcRecord } from '@/store/types';
import { hcStrings } from '@/strings';
import { FormRow, RowGroup } from '@/ui';
import { common } from '@/ui/theme';

type Fact = [title: string, value?: string | number];

/** Shows the details of a hub. Users who may edit the home can also start its Z-Wave learn mode here. */
export function HcInfo({ hc = {} as HcRecord }: { hc?: HcRecord }) {
  const dispatch = useAppDispatch();
  const { home_id } = hc;
  useEffect(() => {
    if (home_id !== undefined) dispatch(getStatusHcs({ home_id }));
  }, [dispatch, home_id]);
  const canEdit = useCanEdit();
  const confirmLearnMode = useLearnMode(hc.mac);
  const connectionFacts = useConnectionFacts(hc);

  return (
    <>
      <Facts facts={[[hcStrings.name, getNameHC(hc.mac)]]} />
      <Facts facts={[['MAC', hc.mac?.toUpperCase()], ...getUplinkFacts(hc)]} />
      <Facts facts={connectionFacts} />
      <RowGroup>
        {renderFactRows([
          [hcStrings.timezone, hc.timezone],
          [hcStrings.version, hc.system_info?.software?.application_version_number],
          [hcStrings.dateUpdate, hc.last_update],
        ])}
        {canEdit && (
          <FormRow leftTitle={hcStrings.learnMode} leftTitleStyle={styles.fact} onPress={confirmLearnMode} />
        )}
      </RowGroup>
    </>
  );
}

const Facts = ({ facts }: { facts: Fact[] }) => <RowGroup>{renderFactRows(facts)}</RowGroup>;

const renderFactRows = (facts: Fact[]) =>
  facts.map(([title, value]) => (
    <FormRow
      key={title}
      isLocked
      leftTitle={title}
      leftTitleStyle={styles.fact}
      rightTitle={value}
      rightTitleStyle={styles.fact}
    />
  ));

/** The banner stays longer than usual because its text is long. */
const BANNER_MS = 5000;

/** Masks a secret. The number of dots is fixed, so that it doesn't reveal the length. */
const maskSecret = (secret?: string) => secret && '••••••';

function getUplinkFacts({ network_interface, lan_interface = {}, wifi_interface = {} }: HcRecord): Fact[] {
  if (network_interface === '3G') {
    const { apn, pin, user, pass, dial_number } = lan_interface;
    return [
      ['APN', apn],
      ['PIN', maskSecret(pin)],
      [hcStrings.papUser, user],
      [hcStrings.papPassword, maskSecret(pass)],
      [hcStrings.dialNumber, dial_number],
    ];
  }
  const isWifi = network_interface === 'WIFI';
  const { gateway, ip, network_mode = 0 } = isWifi ? wifi_interface : lan_interface;
  return [
    ...(isWifi ? [['Wi-Fi', wifi_interface.wifi_name] as Fact] : []),
    ['Gateway', gateway],
    ['IP', ip],
    [hcStrings.titleSelectIpMode2, Number(network_mode) === 0 ? 'DHCP' : hcStrings.static],
  ];
}

/** Returns the hub's connections to the master hub and the cloud. On Wi-Fi and 3G, lost connections are left out. */
function useConnectionFacts(hc: HcRecord): Fact[] {
  const status = useAppSelector((state) => selectStatusHc(state, { hc }));
  const isOnCable = !['WIFI', '3G'].includes(hc.network_interface ?? '');
  const connections: [string, Flag | undefined][] = [
    [hcStrings.connectLocal, status?.is_connect_local],
    [hcStrings.connectToCloud, status?.is_connect_cloud],
  ];
  return connections
    .filter(([, flag]) => (isOnCable ? flag != null : Number(flag)))
    .map(([title, flag]) => [title, isFlagSet(flag) ? hcStrings.connected : hcStrings.lostConnect]);
}

/** Lets the hub join another controller's Z-Wave network, and shows the key that the other controller asks for. */
function useLearnMode(mac?: string): () => void {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const startLearnMode = async () => {
    if (!mac) return;
    showBanner(hcStrings.waitingForKey, { type: 'info', timeDissmiss: BANNER_MS });
    const result = await connection.getCSAKey(mac);
    if (!isOpen.current || !hasSucceeded(result)) return;
    const { dskKey } = result.data.value;
    showMessage('', { title: hcStrings.infoSdkKey, renderMessage: () => <DskKey text={String(dskKey)} /> });
  };
  return () =>
    confirm({
      title: hcStrings.titleWarning,
      message: hcStrings.warningLearnMode,
      confirmText: hcStrings.ok,
      onConfirm: startLearnMode,
    });
}

/**
 * Shows a Z-Wave key. The first group of digits is underlined, because the user has to type it into the other
 * controller.
 */
function DskKey({ text }: { text: string }) {
  const [first, ...others] = text.split('-');
  return (
    <Text style={styles.key}>
      <Text style={styles.first}>{first}</Text>
      {others.map((group) => `-${group}`).join('')}
    </Text>
  );
}

const palette = common();

const styles = StyleSheet.create({
  // Smaller than usual, because some values are long.
  fact: { fontSize: palette.FONT_SIZE_CONTENT },
  key: { textAlign: 'center', fontSize: palette.FONT_SIZE_TITLE, color: palette.ALERT_COLOR_TEXT },
  first: { textDecorationLine: 'underline', fontWeight: palette.FONT_WEIGHT_HEADER },
});
