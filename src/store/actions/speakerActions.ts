import { actionTypes } from '../actionTypes';
import type { PlayingMusic, PlaySource } from '../slices/speakers';
import type { ActionRecord, DeviceRecord, Id } from '../types';
import { bare, withPayload } from './creators';

export const selectSpeaker = withPayload<Id | undefined>(actionTypes.SELECT_SPEAKER);
export const getListMusicUSB = withPayload(actionTypes.GET_LIST_MUSIC_USB);
export const getListMusicUSBSuccess = withPayload<Record<string, unknown>[] | undefined>(
  actionTypes.GET_LIST_MUSIC_USB_SUCCESS,
);
export const getListMusicUSBFailed = bare(actionTypes.GET_LIST_MUSIC_USB_FAILED);

/** Takes the MAC of the hub whose list is wanted. */
export const getListMusicFromHC = withPayload<string | undefined>(actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC);
export const getListMusicFromHCSuccess = withPayload<{ data: unknown; macHC: string }>(
  actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC_SUCCESS,
);
export const getListMusicFromHCFailed = bare(actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC_FAILED);
export const changeTypeSourcePlay = withPayload<PlaySource>(actionTypes.SPEAKER_CHANGE_TYPE_SOURCE_PLAY);

/** Asks what the track is that the speaker plays, by the track's address. */
export const getDetailMusicInfoPlaying = (payload: string, speaker: DeviceRecord): ActionRecord => ({
  type: actionTypes.SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING,
  payload,
  speaker,
});
export const getDetailMusicInfoPlayingSuccess = (
  payload: PlayingMusic,
  speaker?: DeviceRecord,
): ActionRecord => ({
  type: actionTypes.SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING_SUCCESS,
  payload,
  speaker,
});
export const getDetailMusicInfoPlayingFailed = bare(actionTypes.SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING_FAILED);
