import { put, select } from 'redux-saga/effects';
import { speaker as speakerCommands } from '@/connection/commands/speaker';
import { hasSucceeded } from '@/handles/feedback';
import * as speakerActions from '@/store/actions/speakerActions';
import type { ActionOf } from '@/store/appAction';
import type { RootState } from '@/store/rootState';
import type { SpeakersState } from '@/store/slices/speakers';
import { askAndReport, whileAtHome } from '../effects';

const readSpeakers = ({ speakers }: RootState) => speakers;

/** The chosen speaker tells its playlist with its next status. */
export function* loadUsbPlaylist() {
  const { speakerSelect }: SpeakersState = yield select(readSpeakers);
  if (!speakerSelect) {
    yield put(speakerActions.getListMusicUSBSuccess());
    return;
  }
  yield* askAndReport(
    () => speakerCommands.getPlayListUSB(speakerSelect),
    () => speakerActions.getListMusicUSBSuccess(),
    speakerActions.getListMusicUSBFailed,
    hasSucceeded,
  );
}

export const loadHubMusic = whileAtHome(({ payload: macHC }: ActionOf<'SPEAKER_GET_LIST_MUSIC_FROM_HC'>) =>
  askAndReport(
    () => speakerCommands.getListMusicFromHC(macHC),
    (data) => speakerActions.getListMusicFromHCSuccess({ data, macHC }),
    speakerActions.getListMusicFromHCFailed,
    hasSucceeded,
  ),
);

/** The track that each speaker is being looked up for, by the speaker's `hash`. */
const lookUps = new Map<string, string>();

/** Speakers report often; a track's details are asked for once. */
export const loadTrackDetails = whileAtHome(function* ({
  payload: uri,
  speaker,
}: ActionOf<'SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING'>) {
  const { infoMusicPlay }: SpeakersState = yield select(readSpeakers);
  const { hash } = speaker;
  if (!hash || infoMusicPlay[hash]?.uri === uri || lookUps.get(hash) === uri) return;
  lookUps.set(hash, uri);
  // An answer for the track before comes too late.
  const isAwaited = () => lookUps.get(hash) === uri;
  try {
    yield* askAndReport(
      () => speakerCommands.getDetailMusicFromHC(uri),
      (musicInfo) => speakerActions.getDetailMusicInfoPlayingSuccess({ uri, musicInfo }, speaker),
      speakerActions.getDetailMusicInfoPlayingFailed,
      (answer) =>
        isAwaited() && hasSucceeded(answer) && answer.data !== null && typeof answer.data === 'object',
    );
  } finally {
    if (isAwaited()) lookUps.delete(hash);
  }
});
