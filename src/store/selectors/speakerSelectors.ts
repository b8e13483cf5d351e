import { createSelector } from 'reselect';
import { DEVICE_TYPE } from '@/devices';
import type { RootState } from '../rootState';
import type { DeviceRecord, DeviceStatus, Id } from '../types';
import { getStatusDevices, listDevice } from './deviceSelectors';
import { firstBy } from './lookups';

/** A speaker with what it last reported. */
export type SpeakerDeviceRecord = DeviceRecord & DeviceStatus;

/** The home's speakers, without those that follow another one in a group. */
export const getListSpeaker = createSelector([listDevice], (devices) =>
  devices.filter(({ type, attr }) => type === DEVICE_TYPE.SPEAKER && !attr?.isSlave),
);

export const getListSpeakerFullState = createSelector(
  [getListSpeaker, getStatusDevices],
  (speakers, statuses): SpeakerDeviceRecord[] =>
    speakers.map((speaker) => ({ ...speaker, states: {}, ...statuses[speaker.devid] })),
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
