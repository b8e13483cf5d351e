import { EngineerDeviceInfo } from '@/screens/engineer/devices/EngineerDeviceInfo';
import { EngineerDeviceList } from '@/screens/engineer/devices/EngineerDeviceList';
import { EngineerDeviceOverview } from '@/screens/engineer/devices/EngineerDeviceOverview';
import { EngineerRules, EngineerScenes, EngineerSchedules } from '@/screens/engineer/EmptyPages';
import { EngineerMenu } from '@/screens/engineer/EngineerMenu';
import { EngineerHcList } from '@/screens/engineer/hubs/EngineerHcList';
import { EngineerHcNetworks } from '@/screens/engineer/hubs/EngineerHcNetworks';
import { EngineerRoomFloor } from '@/screens/engineer/structure/EngineerRoomFloor';
import { EngineerRoomPicker } from '@/screens/engineer/structure/EngineerRoomPicker';

/** Screens for installers. Some replace a normal screen: `engineerDeviceInfo` opens instead of `deviceInfo`. */
export const engineerScreens = {
  engineerMenu: () => EngineerMenu,
  roomFloor: () => EngineerRoomFloor,
  selectRoomAddDevice: () => EngineerRoomPicker,
  configDevices: () => EngineerDeviceOverview,
  engineerListHC: () => EngineerHcList,
  configListHcChooseTypeConnect: () => EngineerHcNetworks,
  configListDevices: () => EngineerDeviceList,
  engineerDeviceInfo: () => EngineerDeviceInfo,
  configRule: () => EngineerRules,
  configScene: () => EngineerScenes,
  configSchedule: () => EngineerSchedules,
};
