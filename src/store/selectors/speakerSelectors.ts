import { createSelector, weakMapMemoize } from 'reselect';
import { DEVICE_TYPE } from '@/devices';
import type { RootState } from '../rootState';
import type { DeviceRecord, DeviceStatus, Id } from '../types';
import { getStatusDevices, listDevice } from './deviceSelectors';
import { firstBy } from './lookups';

/** A song that a hub keeps. */
export interface HubSong {
  title?: string;
  artist?: string;
  url: string;
}

/** A speaker with what it last reported. */
export type SpeakerDeviceRecord = DeviceRecord & DeviceStatus;

export const getListSpeakerWithSlave = createSelector([listDevice], (devices) =>
  devices.filter(({ type }) => type === DEVICE_TYPE.SPEAKER),
);

/** The home's speakers, without those that follow another one in a group. */
const getListSpeaker = createSelector([getListSpeakerWithSlave], (speakers) =>
  speakers.filter(({ attr }) => !attr?.isSlave),
);

/** The same record until this very speaker reports anew: players tell a report from a mere redraw by that. */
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
  firstBy(speakers, ({ devid }) => String(devid)),
);

const NOBODY = {};

export function getDetailSpeaker(
  state: RootState,
  speaker?: { devid?: Id },
): Partial<SpeakerDeviceRecord> | undefined {
  if (speaker?.devid === undefined) return NOBODY;
  return speakerById(state).get(String(speaker.devid));
}

/** The speaker that the music screens, the player and the volume keys drive. */
export const getChosenSpeaker = (state: RootState): Partial<SpeakerDeviceRecord> | undefined =>
  getDetailSpeaker(state, { devid: state.speakers.speakerSelect });

const NO_SONGS: HubSong[] = [];

/** The songs of the hub that music comes from. */
export function getListMusicFromMacHc({ speakers }: RootState): HubSong[] {
  const { typePlay, listMusicFromHC } = speakers;
  const songs = listMusicFromHC.data.find(({ mac }) => mac === typePlay.macHcPlay)?.music_info;
  return Array.isArray(songs) ? songs : NO_SONGS;
}
