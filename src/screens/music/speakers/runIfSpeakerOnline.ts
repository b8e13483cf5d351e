import { connection } from '@/connection';
import { confirm } from '@/handles/feedback';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { speakerStrings } from '@/strings';

/** Runs the action if the speaker is online. Otherwise offers to wake it. */
export function runIfSpeakerOnline<Result>(
  { devid, isOffline }: SpeakerDeviceRecord,
  act: () => Result,
): Result | undefined {
  if (!isOffline) return act();
  confirm({
    title: speakerStrings.notification,
    message: speakerStrings.confirmWakeupDevice,
    onConfirm: () => connection.wakeupDevices([devid]).catch(() => {}),
  });
  return undefined;
}
