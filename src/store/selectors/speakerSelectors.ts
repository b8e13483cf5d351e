import { createSelector, weakMapMemoize } from 'reselect';
import { DEVICE_TYPE } from '@/devices';
import type { RootState } from '../rootState';
import type { DeviceRecord, DeviceStatus, Id } from '../types';
import { getStatusDevices, listDevice } from './deviceSelectors';
import { indexBy } from './lookups';

/** A song that is stored on a hub. */
export interface HubSong {
  title?: string;
  artist?: string;
  url: string;
}

/** A speaker's record merged with its last reported status. */
export type SpeakerDeviceRecord = DeviceRecord & DeviceStatus;

export const getListSpeakerWithSlave = createSelector([listDevice], (devices) =>
  devices.filter(({ type }) => type === DEVICE_TYPE.SPEAKER),
);

/** The home's speakers, without the slaves of speaker groups. */
const getListSpeaker = createSelector([getListSpeakerWithSlave], (speakers) =>
  speakers.filter(({ attr }) => !attr?.isSlave),
);

/**
 * Memoized, so that the object changes only with the speaker's record or status. The volume sliders compare the objects
 * to detect a new report.
 */
const withStatus = weakMapMemoize(
  (speaker: DeviceRecord, status?: DeviceStatus): SpeakerDeviceRecord => ({
    ...speaker,
    states: {},
    ...status,
  }),
);

export const getListSpeakerFullState = createSelector(
  [getListSpeaker, getStatusDevices],
  (speakers, statuses) => speakers.map((speaker) => withStatus(speaker, statuses[speaker.devid])),
);

const speakerById = createSelector([getListSpeakerFullState], (speakers) =>
  indexBy(speakers, ({ devid }) => String(devid)),
);

const NO_SPEAKER = {};

export function getDetailSpeaker(
  state: RootState,
  speaker?: { devid?: Id },
): Partial<SpeakerDeviceRecord> | undefined {
  if (speaker?.devid === undefined) return NO_SPEAKER;
  return speakerById(state).get(String(speaker.devid));
}

/** Returns the speaker that the music screens, the player and the volume keys control. */
export const getChosenSpeaker = (state: RootState): Partial<SpeakerDeviceRecord> | undefined =>
  getDetailSpeaker(state, { devid: state.speakers.speakerSelect });

const NO_SONGS: HubSong[] = [];

/** Returns the songs on the hub that is chosen as the music source. */
export function getListMusicFromMacHc({ speakers }: RootState): HubSong[] {
  const { typePlay, listMusicFromHC } = speakers;
  const songs = listMusicFromHC.data.find(({ mac }) => mac === typePlay.macHcPlay)?.music_info;
  return Array.isArray(songs) ? songs : NO_SONGS;
}
