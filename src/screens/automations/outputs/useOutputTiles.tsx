import { TileGrid } from '@/cards/tile/TileGrid';
import { navigation } from '@/handles/navigation';
import {
  createOutputAction,
  getDeviceOutputs,
  getDeviceRenderOut,
  type OutputAction,
  replaceDeviceOutputs,
} from '@/store/automations/outputActions';
import { DeviceRuleItem } from './DeviceRuleItem';

/** Returns a tile for each device that a scene or rule controls, and a function that lets the user add devices. */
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
        change((last) => [...last, ...devices.map(createOutputAction)]);
      },
    });
  const editDevice = (tile: OutputAction) =>
    navigation.open('deviceOutput', {
      deviceOutput: getDeviceOutputs(outputs, tile),
      devDetail: tile,
      onDoneEditDevices: (edited) => change((last) => replaceDeviceOutputs(last, tile, edited)),
    });
  const tiles = (
    <TileGrid>
      {getDeviceRenderOut(outputs).map((tile) => (
        <DeviceRuleItem
          key={`${tile.devid} ${tile.remoteid}`}
          showType="ruleOut"
          item={tile}
          actions={getDeviceOutputs(outputs, tile)}
          onPress={() => editDevice(tile)}
          onDeleteDevice={() => change((last) => replaceDeviceOutputs(last, tile))}
        />
      ))}
    </TileGrid>
  );
  return { addDevices, tiles };
}
