import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { getLatestRecord } from '@/store/edits/sentChanges';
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
    getLatestRecord(state, 'devices', getInfoDeviceCamera(state, { camera })?.devid),
  );
  return {
    config: device?.config,
    /** Sends changed settings. Shows an error instead if the hub no longer has these settings or the device. */
    save<Group extends keyof CameraConfig>(group: Group, sections: NonNullable<CameraConfig[Group]>): void {
      const storedSections = device?.config?.[group];
      if (!device || !storedSections || !Object.keys(sections).every((name) => name in storedSections)) {
        showMessage(cameraStrings.settingUnavailable);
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
