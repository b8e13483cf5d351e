import { EngineerDeviceOverview } from '@/screens/engineer/devices/EngineerDeviceOverview';
import { EngineerRules, EngineerScenes, EngineerSchedules } from '@/screens/engineer/EmptyPages';
import { EngineerMenu } from '@/screens/engineer/EngineerMenu';
import { EngineerRoomFloor } from '@/screens/engineer/structure/EngineerRoomFloor';
import { EngineerRoomPicker } from '@/screens/engineer/structure/EngineerRoomPicker';

/** The installers' screens. Where one shares its key with a screen of the users, it has a name of its own here. */
export const engineerScreens = {
  engineerMenu: () => EngineerMenu,
  roomFloor: () => EngineerRoomFloor,
  selectRoomAddDevice: () => EngineerRoomPicker,
  configDevices: () => EngineerDeviceOverview,
  configRule: () => EngineerRules,
  configScene: () => EngineerScenes,
  configSchedule: () => EngineerSchedules,
};
