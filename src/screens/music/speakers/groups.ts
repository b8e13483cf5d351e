import { connection } from '@/connection';
import { speaker as commands } from '@/connection/commands/speaker';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { selectSpeaker } from '@/store/actions/speakerActions';
import { getListSpeakerWithSlave, type SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import type { ApiResult, Id } from '@/store/types';

/** Timeout for joining a group. The speakers may not find each other, although the hub has accepted the command. */
const JOINING_MS = 10_000;

/** Changes a group under the loading overlay. The connection shows errors itself. */
export const changeSpeakerGroup = (request: () => Promise<ApiResult>): void =>
  void runWithLoading(request, { isDone: hasSucceeded, failed: '' });

/** Lets a speaker play what another one plays. The loading overlay stays until the home lists it in a group. */
export const joinGroup = ({ devid, hash = '' }: SpeakerDeviceRecord, master: SpeakerDeviceRecord): void =>
  changeSpeakerGroup(
    () =>
      new Promise((resolve) => {
        const end = (success: boolean) => {
          clearTimeout(timer);
          unsubscribe();
          resolve({ success });
        };
        const timer = setTimeout(end, JOINING_MS, true);
        const store = connection.getStore();
        const unsubscribe = store.subscribe(() => {
          if (!isFollowing(devid)) return;
          end(true);
          // Selects the speaker that leads the group, because one that follows can't be controlled in the player.
          if (store.getState().speakers.speakerSelect === devid) store.dispatch(selectSpeaker(master.devid));
        });
        commands.joinGroup(devid, master.hash ?? '', [hash]).then(
          (answer) => hasSucceeded(answer) || end(false),
          () => end(false),
        );
      }),
  );

const isFollowing = (speaker: Id): boolean =>
  getListSpeakerWithSlave(connection.getStore().getState()).some(
    ({ devid, attr }) => devid === speaker && attr?.isSlave,
  );
