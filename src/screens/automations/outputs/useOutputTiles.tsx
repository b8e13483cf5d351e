import { TileGrid } from '@/cards/tile/TileGrid';
import { navigation } from '@/handles/navigation';
import {
  getDeviceRenderOut,
  newOutput,
  type OutputAction,
  outputsOf,
  replaceOutputs,
} from '@/store/automations/outputActions';
import { DeviceRuleItem } from './DeviceRuleItem';

/** The actions of a scene or rule: one tile for each device, and a function that opens the picker for more devices. */
export function useOutputTiles(
  outputs: OutputAction[],
  change: (edit: (outputs: OutputAction[]) => OutputAction[]) => void,
) {
  const addDevices = () =>
    navigation.open('selectListDevice', {
      typeSelect: 'ruleSelectDeviceOut',
      withOutDevice: outputs,
      onDoneSelectDevice(devices) {
        navigation.back();
        change((last) => [...last, ...devices.map(newOutput)]);
      },
    });
  const editDevice = (tile: OutputAction) =>
    navigation.open('deviceOutput', {
      deviceOutput: outputsOf(outputs, tile),
      devDetail: tile,
      onDoneEditDevices: (edited) => change((last) => replaceOutputs(last, tile, edited)),
    });
  const tiles = (
    <TileGrid>
      {getDeviceRenderOut(outputs).map((tile) => (
        <DeviceRuleItem
          key={`${tile.devid} ${tile.remoteid}`}
          showType="ruleOut"
          item={tile}
          onPress={() => editDevice(tile)}
          onDeleteDevice={() => change((last) => replaceOutputs(last, tile))}
        />
      ))}
    </TileGrid>
  );
  return { addDevices, tiles };
}
