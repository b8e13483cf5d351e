import { CameraLiveView } from '@/cards/cameras/CameraLiveView';
import { global } from '@/handles/global';
import { Analitics } from '@/store/services/logs/Analitics';
import { getStore } from '@/store/storeHandle';
import type { CameraRecord, DeviceRecord } from '@/store/types';

/** Shows a camera in the floating window over all screens. */
export function viewCamera(device: DeviceRecord): void {
  const camera = findCamera(device);
  if (!camera) return;
  Analitics.countEvent(camera);
  if (global.camera?.isShow()) global.camera.update({ camera });
  else global.camera?.show({ camera, renderContent: LivePicture });
}

function findCamera(device: DeviceRecord): CameraRecord | undefined {
  if (device.typeDevice === 'CAMERA') return device as unknown as CameraRecord;
  const cameras = getStore()?.getState().homeConfig.cameras ?? [];
  return (
    cameras.find((camera) => camera.device?.devid === device.devid) ??
    cameras.find(({ camid }) => camid === device.camid)
  );
}

const LivePicture = ({ camera, snapIndex }: { camera: CameraRecord; snapIndex: number }) => (
  <CameraLiveView camera={camera} snapIndex={snapIndex} />
);
