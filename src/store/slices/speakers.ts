import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import type { Id } from '../types';
import { patchState } from './patchState';

/** The music source. `macHcPlay` is the MAC address of the hub whose music is listed. */
export interface PlaySource {
  source: 'HC' | 'SPEAKER' | 'SPOTIFY';
  macHcPlay?: string | null;
}

export interface PlayingMusic {
  uri?: string;
  // biome-ignore lint/suspicious/noExplicitAny: hubs have their own fields for a track
  musicInfo?: any;
}

interface HubMusic {
  mac: string;
  // biome-ignore lint/suspicious/noExplicitAny: the hub's own list
  music_info: any;
}

export interface SpeakersState {
  /** The `devid` of the chosen speaker. */
  speakerSelect?: Id;
  typePlay: PlaySource;
  listMusicUSB: { loading: boolean; data: Record<string, unknown>[] };
  listMusicFromHC: { loading: boolean; data: HubMusic[] };
  /** The track that each speaker plays, by the speaker's `hash`. */
  infoMusicPlay: Record<string, PlayingMusic>;
}

const initial: Readonly<SpeakersState> = {
  speakerSelect: undefined,
  typePlay: { source: 'SPEAKER', macHcPlay: null },
  listMusicUSB: { loading: false, data: [] },
  listMusicFromHC: { loading: false, data: [] },
  infoMusicPlay: {},
};

export const speakersReducer = (state = initial, { type, payload, speaker }: AppAction): SpeakersState => {
  switch (type) {
    case actionTypes.LOGOUT:
    case actionTypes.SELECT_HOME:
      return initial;
    case actionTypes.SELECT_SPEAKER:
      return patchState(state, { speakerSelect: payload });
    case actionTypes.SPEAKER_CHANGE_TYPE_SOURCE_PLAY:
      return patchState(state, { typePlay: payload });

    case actionTypes.GET_LIST_MUSIC_USB:
      return patchState(state, { listMusicUSB: patchState(state.listMusicUSB, { loading: true }) });
    case actionTypes.GET_LIST_MUSIC_USB_SUCCESS:
      return { ...state, listMusicUSB: { loading: false, data: payload ?? [] } };
    case actionTypes.GET_LIST_MUSIC_USB_FAILED:
      return patchState(state, { listMusicUSB: patchState(state.listMusicUSB, { loading: false }) });

    case actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC:
      return patchState(state, { listMusicFromHC: patchState(state.listMusicFromHC, { loading: true }) });
    case actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC_SUCCESS: {
      const data = withHubMusic(state.listMusicFromHC.data, payload.macHC, payload.data);
      return { ...state, listMusicFromHC: { loading: false, data } };
    }
    case actionTypes.SPEAKER_GET_LIST_MUSIC_FROM_HC_FAILED:
      return patchState(state, { listMusicFromHC: patchState(state.listMusicFromHC, { loading: false }) });

    case actionTypes.SPEAKER_GET_DETAIL_MUSIC_INFO_PLAYING_SUCCESS: {
      if (!speaker?.hash) return state;
      const { uri, musicInfo } = payload;
      return { ...state, infoMusicPlay: { ...state.infoMusicPlay, [speaker.hash]: { uri, musicInfo } } };
    }
    default:
      return state;
  }
};

const withHubMusic = (lists: HubMusic[], mac: string, music_info: unknown): HubMusic[] =>
  lists.some((list) => list.mac === mac)
    ? lists.map((list) => (list.mac === mac ? { ...list, music_info } : list))
    : [...lists, { mac, music_info }];
