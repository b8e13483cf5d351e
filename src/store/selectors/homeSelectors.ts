import type { RootState } from '../rootState';
import type { BackupRecord } from '../slices/backupAndRestore';
import { isHome } from '../slices/listHome';
import type { HomeRecord, Id, RuleRecord } from '../types';

export const listHomeSelector = (state: RootState): HomeRecord[] => state.listHome;
export const getCurrentHomeSelect = (
  state: RootState,
  { home_id }: { home_id?: Id },
): HomeRecord | undefined =>
  home_id == null ? undefined : state.listHome.find(({ id }) => String(id) === String(home_id));

/** The open home's record, which may name the home by any of three ids. */
export const getCurrentHomeSelected = ({ config, listHome }: RootState): HomeRecord | undefined =>
  config.current_home_id == null ? undefined : listHome.find((home) => isHome(home, config.current_home_id));
/** The same, as the screens around devices and hubs call it. */
export const selectMacHcMaster = getCurrentHomeSelected;

export const getListBackupData = (state: RootState): BackupRecord[] => state.backupAndRestore.listBackup;

// What a backup would hold.

export const getTotalHC = (state: RootState): number => state.homeConfig.hcs.length;
export const getTotalDevices = (state: RootState): number => state.homeConfig.devices.length;
export const getTotalFloor = (state: RootState): number => state.homeConfig.floors.length;
export const getTotalRoom = (state: RootState): number => state.homeConfig.rooms.length;
export const getTotalGroup = (state: RootState): number => state.homeConfig.groups.length;

const countRules = (state: RootState, test: (rule: RuleRecord) => boolean): number =>
  state.homeConfig.rules.filter(test).length;

export const getTotalRule = (state: RootState): number =>
  countRules(state, ({ type, security }) => ['0', '2'].includes(String(type)) && !security);
export const getTotalScene = (state: RootState): number =>
  countRules(state, ({ type }) => String(type) === '1');
export const getTotalSchedule = (state: RootState): number =>
  countRules(state, ({ type }) => String(type) === '3');

/** The open home has a hub, and neither the phone nor a peer has told anything of it yet. */
export const isHomeLoading = ({ homeStatus, homeConfig }: RootState): boolean =>
  !!homeStatus.mac_master &&
  !homeStatus.isConfigRead &&
  homeConfig.devices.length === 0 &&
  homeConfig.rooms.length === 0;
