import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil, showMessage } from '@/handles/feedback';
import { latestRecord } from '@/store/edits/sentChanges';
import { useAppSelector } from '@/store/hooks';
import type { CameraConfig } from '@/store/protocol/cameraConfig';
import { getInfoDeviceCamera } from '@/store/selectors/cameraSelectors';
import type { CameraRecord } from '@/store/types';
import { cameraStrings } from '@/strings';

export interface OfCamera {
  camera: CameraRecord;
}

/** The camera's device on the hub, and how to change the settings that it keeps. */
export function useCameraDevice(camera: CameraRecord) {
  const device = useAppSelector((state) =>
    latestRecord(state, 'devices', getInfoDeviceCamera(state, { camera })?.devid),
  );
  return {
    config: device?.config,
    /** Sends one section. The hub may have dropped it, or the whole device, while it was being edited. */
    save<Group extends keyof CameraConfig>(group: Group, sections: NonNullable<CameraConfig[Group]>): void {
      const held = device?.config?.[group];
      if (!device || !held || !Object.keys(sections).every((name) => name in held)) {
        showMessage(cameraStrings.settingGone);
        return;
      }
      void runUnderVeil(
        () => connection.updateInfoDevices([{ devid: device.devid, config: { [group]: sections } }]),
        {
          done: cameraStrings.successConfigDeviceCamera,
          isDone: hasSucceeded,
        },
      );
    },
  };
}
