import { speaker } from '@/connection/commands/speaker';
import { hasSucceeded } from '@/handles/feedback';
import { overlays } from '@/handles/overlays';
import type { ApiResult, Id } from '@/store/types';
import { speakerStrings } from '@/strings';

/**
 * Tells of a change as soon as the speaker has taken it, and resolves with whether it has. Of a failure the connection
 * tells by itself.
 */
export async function toastWhenDone(change: Promise<ApiResult>, text: string): Promise<boolean> {
  const isDone = await change.then(hasSucceeded, () => false);
  if (isDone) overlays.toast?.show(text);
  return isDone;
}

export const volumeText = (volume: number) => speakerStrings.volumeChange(volume);

export const changeVolume = (devid: Id, volume: number): Promise<boolean> =>
  toastWhenDone(speaker.changeVolume(devid, volume), volumeText(volume));

/** For commands whose outcome the speaker reports. */
export const send = (command: Promise<ApiResult>): void => void command.catch(() => {});
