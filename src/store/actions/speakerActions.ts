/*
 * Creates the actions for choosing a speaker, listing music from USB or from a hub, and looking up
 * the track that is playing. Requests and their results are separate actions, and the failure
 * actions carry no reason. The two creators for track details are written by hand because their
 * actions have a `speaker` field beside `payload`.
 */
import { actionTypes } from '../actionTypes';
import type { PlayingMusic, PlaySource } from '../slices/speakers';
import type { DeviceRecord, Id } from '../types';
import { withoutPayload, withPayload } from './creators';

/**
 * Accepts `undefined`, so it can also be called with no speaker.
 */
export const selectSpeaker = withPayload(actionTypes.SELECT_SPEAKER)<Id | undefined>();
export const getListMusicUSB = withPayload(actionTypes.GET_LIST_MUSIC_USB)();
export const getListMusicUSBSuccess = withPayload(actionTypes.GET_LIST_MUSIC_USB_SUCCESS)<
  Record<string, unknown>[] | undefined
>();
export const getListMusicUSBFailed = withoutPayload(actionTypes.GET_LIST_MUSIC_USB_FAILED);

/** Loads the list of music from the hub with this MAC address. */
export const getListMusicFromHC = withPayload(actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC)<string>();
export const getListMusicFromHCSuccess = withPayload(actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC_SUCCESS)<{
  /**
   * Untyped, so a reader has to check its shape before using it.
   */
  data: unknown;
  /**
   * Repeats the hub's address from the request, so a handler can tell which hub the list belongs
   * to.
   */
  macHC: string;
}>();
export const getListMusicFromHCFailed = withoutPayload(actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC_FAILED);
export const changeTypeSourcePlay = withPayload(actionTypes.SPEAKER_CHANGE_TYPE_SOURCE_PLAY)<PlaySource>();

/** Looks up the details of the track that the speaker plays. `payload` is the track's address. */
export const getDetailMusicInfoPlaying = (payload: string, speaker: DeviceRecord) => ({
  type: actionTypes.SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING,
  payload,
  speaker,
});
/**
 * A handler reads the speaker from `action.speaker`, not from the payload. It's optional here,
 * though the request requires it.
 */
export const getDetailMusicInfoPlayingSuccess = (payload: PlayingMusic, speaker?: DeviceRecord) => ({
  type: actionTypes.SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING_SUCCESS,
  payload,
  speaker,
});
export const getDetailMusicInfoPlayingFailed = withoutPayload(
  actionTypes.SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING_FAILED,
);
