import { put, select } from 'redux-saga/effects';
import { speaker as speakerCommands } from '@/connection/commands/speaker';
import { hasSucceeded } from '@/handles/feedback';
import * as speakerActions from '@/store/actions/speakerActions';
import type { ActionOf } from '@/store/appAction';
import type { RootState } from '@/store/rootState';
import type { SpeakersState } from '@/store/slices/speakers';
import { requestAndDispatch, whileHomeOpen } from '../effects';

const readSpeakers = ({ speakers }: RootState) => speakers;

/** Requests the selected speaker's playlist, which arrives with the speaker's next status. */
export function* loadUsbPlaylist() {
  const { speakerSelect }: SpeakersState = yield select(readSpeakers);
  if (!speakerSelect) {
    yield put(speakerActions.getListMusicUSBSuccess());
    return;
  }
  yield* requestAndDispatch(
    () => speakerCommands.getPlayListUSB(speakerSelect),
    () => speakerActions.getListMusicUSBSuccess(),
    speakerActions.getListMusicUSBFailed,
    hasSucceeded,
  );
}

export const loadHubMusic = whileHomeOpen(({ payload: macHC }: ActionOf<'SPEAKER_GET_LIST_MUSIC_FROM_HC'>) =>
  requestAndDispatch(
    () => speakerCommands.getListMusicFromHC(macHC),
    (data) => speakerActions.getListMusicFromHCSuccess({ data, macHC }),
    speakerActions.getListMusicFromHCFailed,
    hasSucceeded,
  ),
);

/** Tracks whose details are being requested, by the `hash` of the speaker that plays them. */
const pendingTracks = new Map<string, string>();

/** Loads a track's details unless they are already loaded or loading, because speakers report tracks repeatedly. */
export const loadTrackDetails = whileHomeOpen(function* ({
  payload: uri,
  speaker,
}: ActionOf<'SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING'>) {
  const { infoMusicPlay }: SpeakersState = yield select(readSpeakers);
  const { hash } = speaker;
  if (!hash || infoMusicPlay[hash]?.uri === uri || pendingTracks.get(hash) === uri) return;
  pendingTracks.set(hash, uri);
  // False if the speaker has started another track since, so that the response is outdated.
  const isPending = () => pendingTracks.get(hash) === uri;
  try {
    yield* requestAndDispatch(
      () => speakerCommands.getDetailMusicFromHC(uri),
      (musicInfo) => speakerActions.getDetailMusicInfoPlayingSuccess({ uri, musicInfo }, speaker),
      speakerActions.getDetailMusicInfoPlayingFailed,
      (response) =>
        isPending() && hasSucceeded(response) && response.data !== null && typeof response.data === 'object',
    );
  } finally {
    if (isPending()) pendingTracks.delete(hash);
  }
});
