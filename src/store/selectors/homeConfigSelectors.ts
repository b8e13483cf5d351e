import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { CameraRecord, FloorRecord, GroupRecord, HomeUser, RoomRecord, RuleRecord } from '../types';

export const roomsSelector = (state: RootState): RoomRecord[] => state.homeConfig.rooms;
export const floorsSelector = (state: RootState): FloorRecord[] => state.homeConfig.floors;
export const listGroupSelector = (state: RootState): GroupRecord[] => state.homeConfig.groups;
export const listRuleSelector = (state: RootState): RuleRecord[] => state.homeConfig.rules;
export const getAllCameras = (state: RootState): CameraRecord[] => state.homeConfig.cameras;
export const listUsers = (state: RootState): HomeUser[] => state.homeConfig.users;

/** Compares the numbers at the start of `order`. Items without such a number keep their position. */
export const compareByOrder = (a: { order?: unknown }, b: { order?: unknown }): number =>
  Number.parseInt(String(a.order), 10) - Number.parseInt(String(b.order), 10) || 0;

/** Uses the floor's id as its order if the floor was never moved. */
const withOrder = (floor: FloorRecord): FloorRecord =>
  floor.order ? floor : { ...floor, order: floor.floorid as number };

/** The floors in the order in which all lists show them. */
export const getListFloorWithOder = createSelector([floorsSelector], (floors) =>
  floors.map(withOrder).sort(compareByOrder),
);

export const getListRuleSecurityDeviceSensor = createSelector([listRuleSelector], (rules) =>
  rules.filter(({ security }) => security),
);

export const PIN_LENGTH = 4;

/**
 * Returns the home's PIN, which its administrator's record contains. Returns an empty string if there is none, and
 * undefined until the home's configuration has been loaded.
 */
export const getPinCode = (state: RootState): string | undefined => {
  const users = listUsers(state);
  if (users.length === 0 && !state.homeStatus.isConfigRead) return undefined;
  const pin = users.find(({ admin }) => Number(admin) === 1)?.pin;
  // A PIN that arrives as a number lacks its leading zeros.
  return pin ? String(pin).padStart(PIN_LENGTH, '0') : '';
};
