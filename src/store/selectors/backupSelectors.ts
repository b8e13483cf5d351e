import type { RootState } from '../rootState';
import type { BackupRecord } from '../slices/backupAndRestore';
import { getListRule, getListScene, getListSchedule } from './ruleSelectors';

export const getListBackupData = (state: RootState): BackupRecord[] => state.backupAndRestore.listBackup;

// Totals of what a backup would contain.

export const getTotalHC = (state: RootState): number => state.homeConfig.hcs.length;
export const getTotalDevices = (state: RootState): number => state.homeConfig.devices.length;
export const getTotalFloor = (state: RootState): number => state.homeConfig.floors.length;
export const getTotalRoom = (state: RootState): number => state.homeConfig.rooms.length;
export const getTotalGroup = (state: RootState): number => state.homeConfig.groups.length;
export const getTotalRule = (state: RootState): number => getListRule(state).length;
export const getTotalScene = (state: RootState): number => getListScene(state).length;
export const getTotalSchedule = (state: RootState): number => getListSchedule(state).length;
