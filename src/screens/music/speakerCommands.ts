import { speaker } from '@/connection/commands/speaker';
import { hasSucceeded } from '@/handles/feedback';
import { overlays } from '@/handles/overlays';
import type { ApiResult, Id } from '@/store/types';
import { speakerStrings } from '@/strings';

/** Shows a toast once the speaker has accepted the change. Resolves to whether it has. The connection shows errors. */
export async function showToastOnSuccess(change: Promise<ApiResult>, text: string): Promise<boolean> {
  const isDone = await change.then(hasSucceeded, () => false);
  if (isDone) overlays.toast?.show(text);
  return isDone;
}

export const volumeText = (volume: number) => speakerStrings.volumeChange(volume);

export const changeVolume = (devid: Id, volume: number): Promise<boolean> =>
  showToastOnSuccess(speaker.changeVolume(devid, volume), volumeText(volume));

/** Ignores the result, because the speaker reports the outcome. */
export const send = (command: Promise<ApiResult>): void => void command.catch(() => {});
