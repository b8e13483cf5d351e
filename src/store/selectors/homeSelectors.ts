import type { RootState } from '../rootState';
import { isHome } from '../slices/listHome';
import type { HomeRecord, Id } from '../types';

export const listHomeSelector = (state: RootState): HomeRecord[] => state.listHome;
export const getCurrentHomeSelect = (
  state: RootState,
  { home_id }: { home_id?: Id },
): HomeRecord | undefined =>
  home_id == null ? undefined : state.listHome.find(({ id }) => String(id) === String(home_id));

/** Returns the current home's record. Any of its three ids may match. */
export const getCurrentHomeSelected = ({ config, listHome }: RootState): HomeRecord | undefined =>
  config.current_home_id == null ? undefined : listHome.find((home) => isHome(home, config.current_home_id));

/** Whether the current home has a hub but no data yet, neither cached nor from the cloud or a hub. */
export const isHomeLoading = ({ homeStatus, homeConfig }: RootState): boolean =>
  !!homeStatus.mac_master &&
  !homeStatus.isConfigRead &&
  homeConfig.devices.length === 0 &&
  homeConfig.rooms.length === 0;
