/*
 * Finds the camera record that belongs to a device, counts the viewing and hands the record to the
 * floating camera window. A window that already shows is updated, otherwise it is opened with the
 * content to render. A device without a matching camera ends the call before anything is counted.
 */
import { StyleSheet, Text, View } from 'react-native';
import { global } from '@/handles/global';
import { Analitics } from '@/store/services/Analitics';
import { getStore } from '@/store/storeHandle';
import type { CameraRecord, DeviceRecord } from '@/store/types';
import { common } from '@/ui/theme';

const palette = common();

/** Shows a camera in the window that floats over all screens. */
export function viewCamera(device: DeviceRecord): void {
  const camera = findCamera(device);
  if (!camera) return;
  Analitics.countEvent(camera);
  // Without a registered window both branches do nothing, though the viewing has been counted.
  if (global.camera?.isShow()) global.camera.update({ camera });
  else global.camera?.show({ camera, renderContent: CameraName });
}

function findCamera(device: DeviceRecord): CameraRecord | undefined {
  // A device of this type is itself the camera record, so the store isn't searched.
  if (device.typeDevice === 'CAMERA') return device as unknown as CameraRecord;
  const cameras = getStore()?.getState().homeConfig.cameras ?? [];
  // The whole list is searched by devid before camid is tried, so a devid match wins even over an
  // earlier camera with the same camid.
  return (
    cameras.find((camera) => camera.device?.devid === device.devid) ??
    cameras.find(({ camid }) => camid === device.camid)
  );
}

/** Holds the place of the live picture, which the app can't play yet. */
const CameraName = ({ camera }: { camera: CameraRecord }) => (
  <View style={styles.middle}>
    <Text style={{ color: 'white', fontSize: palette.FONT_SIZE_TITLE }}>{camera.name}</Text>
  </View>
);

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
