import { speaker } from '@/connection/commands/speaker';
import { hasSucceeded } from '@/handles/feedback';
import { overlays } from '@/handles/overlays';
import type { ApiResult, Id } from '@/store/types';
import { speakerStrings } from '@/strings';

/** Tells of a change as soon as the speaker has taken it. Of a failure the connection tells by itself. */
export const toastWhenDone = (change: Promise<ApiResult>, text: string): void =>
  void change.then(
    (answer) => hasSucceeded(answer) && overlays.toast?.show(text),
    () => {},
  );

export const volumeText = (volume: number) => speakerStrings.volumeChange(volume);

export const changeVolume = (devid: Id, volume: number): void =>
  toastWhenDone(speaker.changeVolume(devid, volume), volumeText(volume));

/** For commands whose outcome the speaker reports. */
export const send = (command: Promise<ApiResult>): void => void command.catch(() => {});
