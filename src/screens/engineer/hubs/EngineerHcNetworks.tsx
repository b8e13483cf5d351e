import { useStopJoinButton } from '@/cards/joining/useStopJoinButton';
import { connection } from '@/connection';
import { getNetworkName } from '@/devices';
import { showSystemAlert } from '@/platform/phone/systemAlert';
import { joinDevices } from '@/store/actions/joinActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { HcRecord } from '@/store/types';
import { settingStrings } from '@/strings';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { engineerSheetColours } from '../kit/colours';
import { EngineerPage } from '../kit/EngineerPage';
import { ListRow } from '../kit/ListRow';

type Network = 'zigbee' | 'zwave' | 'speaker' | 'irwifi';

/** The radio networks of a hub, each with a menu of commands. */
export function EngineerHcNetworks({ hc }: { hc: HcRecord }) {
  const getOptions = useNetworkOptions(hc.mac);
  const { choose, sheet } = useChoiceSheet(engineerSheetColours);
  useStopJoinButton();
  // Speakers and IR blasters belong to the whole home, so only the master hub lists them.
  const networks: Network[] =
    Number(hc.is_master) === 1 ? ['zigbee', 'zwave', 'speaker', 'irwifi'] : ['zigbee', 'zwave'];
  return (
    <EngineerPage title={settingStrings.chooseTypeConnect}>
      {networks.map((network) => (
        <ListRow
          key={network}
          title={getNetworkName(network)}
          hasArrow
          onPress={() => choose(getOptions(network))}
        />
      ))}
      {sheet}
    </EngineerPage>
  );
}

/**
 * Returns a function that lists the commands for a network. While any network of the home lets devices join or leave,
 * the menu of every network has a command to stop this. The command stops only the menu's own network.
 */
function useNetworkOptions(mac: string) {
  const dispatch = useAppDispatch();
  const { duration, type } = useAppSelector(({ settings }) => settings.openNetWork);

  return (network: Network) => {
    const join = (action: 0 | 1) => dispatch(joinDevices(action, mac, network));
    const leave = (action: 0 | 1) => connection.allowDeviceRemove(action, mac, network).catch(() => {});
    const removeOption = { title: settingStrings.titleChoPhepThietBiRaKhoiMang, onPress: () => leave(1) };
    const meshOption = {
      title: settingStrings.titleMeshNetworkReconfig,
      onPress: () => connection.meshNetworkReconfiguration(mac, network).catch(() => {}),
    };
    const resetOption = { title: settingStrings.titleReset, onPress: () => confirmReset(mac, network) };
    const stopOption =
      type === 'devices_left'
        ? { title: settingStrings.stopLeft, onPress: () => leave(0) }
        : { title: settingStrings.stopJoin, onPress: () => join(0) };

    const isOpen = !!duration;
    const joinOrStop = isOpen
      ? stopOption
      : { title: settingStrings.titleChoPhepThietBiGiaNhap, onPress: () => join(1) };
    switch (network) {
      case 'zigbee':
        return [joinOrStop, meshOption, resetOption];
      case 'zwave':
        return isOpen
          ? [joinOrStop, meshOption, removeOption, resetOption]
          : [joinOrStop, removeOption, meshOption, resetOption];
      default:
        return [joinOrStop, resetOption];
    }
  };
}

const confirmReset = (mac: string, network: Network): void =>
  showSystemAlert(settingStrings.notifi, settingStrings.confirmResetBridge, [
    { text: settingStrings.txtCancel },
    {
      text: settingStrings.confirm,
      onPress: () => void connection.resetBridge(mac, network).catch(() => {}),
    },
  ]);
