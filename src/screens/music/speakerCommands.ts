import { speaker } from '@/connection/commands/speaker';
import { hasSucceeded } from '@/handles/feedback';
import { overlays } from '@/handles/overlays';
import type { ApiResult, Id } from '@/store/types';
import { speakerStrings } from '@/strings';

/** Shows a toast if the change succeeds, and resolves to whether it does. Errors are shown by `controlDevices`. */
export async function showToastOnSuccess(change: Promise<ApiResult>, text: string): Promise<boolean> {
  const isDone = await change.then(hasSucceeded, () => false);
  if (isDone) overlays.toast?.show(text);
  return isDone;
}

export const getVolumeText = (volume: number) => speakerStrings.volumeChange(volume);

export const changeVolume = (devid: Id, volume: number): Promise<boolean> =>
  showToastOnSuccess(speaker.changeVolume(devid, volume), getVolumeText(volume));

/** Ignores the result of a command, because the speaker reports the outcome in its state. */
export const send = (command: Promise<ApiResult>): void => void command.catch(() => {});
