import { connection } from '@/connection';
import { speaker as commands } from '@/connection/commands/speaker';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { selectSpeaker } from '@/store/actions/speakerActions';
import { getListSpeakerWithSlave, type SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import type { ApiResult, Id } from '@/store/types';

/** Timeout for joining a group, because speakers may not find each other even if the hub accepts the command. */
const JOIN_TIMEOUT_MS = 10_000;

/** Shows the loading overlay while a group is changed. Shows no errors, because `controlDevices` shows them. */
export const changeSpeakerGroup = (request: () => Promise<ApiResult>): void =>
  void runWithLoading(request, { isDone: hasSucceeded, failed: '' });

/** Makes a speaker follow another one. Shows the loading overlay until the home lists the speaker in a group. */
export const joinGroup = ({ devid, hash = '' }: SpeakerDeviceRecord, master: SpeakerDeviceRecord): void =>
  changeSpeakerGroup(
    () =>
      new Promise((resolve) => {
        const end = (success: boolean) => {
          clearTimeout(timer);
          unsubscribe();
          resolve({ success });
        };
        const timer = setTimeout(end, JOIN_TIMEOUT_MS, true);
        const store = connection.getStore();
        const unsubscribe = store.subscribe(() => {
          if (!isFollowing(devid)) return;
          end(true);
          // The player can't control a speaker that follows another one, so the leading speaker is selected instead.
          if (store.getState().speakers.speakerSelect === devid) store.dispatch(selectSpeaker(master.devid));
        });
        commands.joinGroup(devid, master.hash ?? '', [hash]).then(
          (result) => hasSucceeded(result) || end(false),
          () => end(false),
        );
      }),
  );

const isFollowing = (speaker: Id): boolean =>
  getListSpeakerWithSlave(connection.getStore().getState()).some(
    ({ devid, attr }) => devid === speaker && attr?.isSlave,
  );
