import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { latestRecord } from '@/store/edits/sentChanges';
import { useAppSelector } from '@/store/hooks';
import type { CameraConfig } from '@/store/protocol/cameraConfig';
import { getInfoDeviceCamera } from '@/store/selectors/cameraSelectors';
import type { CameraRecord } from '@/store/types';
import { cameraStrings } from '@/strings';

export interface CameraProps {
  camera: CameraRecord;
}

/** Returns the settings that the hub stores for the camera, and a function that changes them. */
export function useCameraDevice(camera: CameraRecord) {
  const device = useAppSelector((state) =>
    latestRecord(state, 'devices', getInfoDeviceCamera(state, { camera })?.devid),
  );
  return {
    config: device?.config,
    /** Sends one section. Shows an error if the hub has removed it, or the whole device, during editing. */
    save<Group extends keyof CameraConfig>(group: Group, sections: NonNullable<CameraConfig[Group]>): void {
      const held = device?.config?.[group];
      if (!device || !held || !Object.keys(sections).every((name) => name in held)) {
        showMessage(cameraStrings.settingGone);
        return;
      }
      void runWithLoading(
        () => connection.updateInfoDevices([{ devid: device.devid, config: { [group]: sections } }]),
        {
          done: cameraStrings.successConfigDeviceCamera,
          isDone: hasSucceeded,
        },
      );
    },
  };
}
