import { createSelector } from 'reselect';
import type { RootState } from '../rootState';
import type { CameraRecord, FloorRecord, GroupRecord, HomeUser, RoomRecord, RuleRecord } from '../types';

export const roomsSelector = (state: RootState): RoomRecord[] => state.homeConfig.rooms;
export const floorsSelector = (state: RootState): FloorRecord[] => state.homeConfig.floors;
export const listGroupSelector = (state: RootState): GroupRecord[] => state.homeConfig.groups;
export const listRuleSelector = (state: RootState): RuleRecord[] => state.homeConfig.rules;
export const getAllCameras = (state: RootState): CameraRecord[] => state.homeConfig.cameras;
export const listUsers = (state: RootState): HomeUser[] => state.homeConfig.users;

/** An order that isn't a number leaves the two as they were. */
export const byLeadingNumber = (a: { order?: unknown }, b: { order?: unknown }): number =>
  Number.parseInt(String(a.order), 10) - Number.parseInt(String(b.order), 10) || 0;

/** A floor that was never moved takes its id for its order. */
const withOrder = (floor: FloorRecord): FloorRecord =>
  floor.order ? floor : { ...floor, order: floor.floorid as number };

/** In the order in which all lists show them. */
export const getListFloorWithOder = createSelector([floorsSelector], (floors) =>
  floors.map(withOrder).sort(byLeadingNumber),
);

export const getListRuleSecurityDeviceSensor = createSelector([listRuleSelector], (rules) =>
  rules.filter(({ security }) => security),
);

export const PIN_LENGTH = 4;

/** The home's PIN, which lies with its administrator. Empty when there is none; undefined while that isn't known. */
export const getPinCode = (state: RootState): string | undefined => {
  const users = listUsers(state);
  if (users.length === 0 && !state.homeStatus.isConfigRead) return undefined;
  const pin = users.find(({ admin }) => Number(admin) === 1)?.pin;
  // As a number it has lost its zeros.
  return pin ? String(pin).padStart(PIN_LENGTH, '0') : '';
};
