import { speaker as commands } from '@/connection/commands/speaker';
import { hasSucceeded, loading } from '@/handles/feedback';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import type { ApiResult, Id } from '@/store/types';

/** The hub takes an order to join before the speakers have found each other. */
const JOINING_MS = 10_000;

const ends = new Map<Id, ReturnType<typeof setTimeout>>();

/** Lets a speaker play what another one plays. The veil stays while they get together, wherever the user is by then. */
export function joinGroup(speaker: SpeakerDeviceRecord, master: SpeakerDeviceRecord): void {
  const { devid, hash = '' } = speaker;
  const giveUp = () => {
    clearTimeout(ends.get(devid));
    loading.hide();
  };
  loading.show();
  clearTimeout(ends.get(devid));
  ends.set(devid, setTimeout(loading.hide, JOINING_MS));
  commands
    .joinGroup(devid, master.hash ?? '', [hash])
    .then((answer) => hasSucceeded(answer) || giveUp(), giveUp);
}

/** What takes a group apart ends with its answer. The connection tells of a failure. */
export function endGroup(request: Promise<ApiResult>): void {
  loading.show();
  request.then(loading.hide, loading.hide);
}
