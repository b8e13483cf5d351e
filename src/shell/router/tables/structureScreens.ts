import { DeviceDetail } from '@/screens/structure/devices/DeviceDetail';
import { DeviceHistoryList } from '@/screens/structure/devices/DeviceHistoryList';
import { DeviceIconPicker } from '@/screens/structure/devices/DeviceIconPicker';
import { DeviceInfoView } from '@/screens/structure/devices/DeviceInfoView';
import { DeviceNameEditor } from '@/screens/structure/devices/DeviceNameEditor';
import { DeviceSettings } from '@/screens/structure/devices/DeviceSettings';
import { FloorEditor } from '@/screens/structure/floors/FloorEditor';
import { FloorList } from '@/screens/structure/floors/FloorList';
import { GroupEditor } from '@/screens/structure/groups/GroupEditor';
import { GroupList } from '@/screens/structure/groups/GroupList';
import { HubRadiosScreen } from '@/screens/structure/joining/HubRadiosScreen';
import { DevicesInRoom } from '@/screens/structure/rooms/DevicesInRoom';
import { RoomEditor } from '@/screens/structure/rooms/RoomEditor';
import { RoomList } from '@/screens/structure/rooms/RoomList';
import { ScenesInRoom } from '@/screens/structure/rooms/ScenesInRoom';
import { SceneToRoomPicker } from '@/screens/structure/rooms/SceneToRoomPicker';
import { ZwaveAssociation } from '@/screens/structure/zwave/ZwaveAssociation';
import { ZwaveParameterDetail } from '@/screens/structure/zwave/ZwaveParameterDetail';
import { ZwaveParameterList } from '@/screens/structure/zwave/ZwaveParameterList';

/** The screens of floors, rooms, groups and devices. */
export const structureScreens = {
  deviceSetting: () => DeviceSettings,
  configListHC: () => HubRadiosScreen,
  settingRoomFloor: () => FloorList,
  addOrEditFloor: () => FloorEditor,
  floorDetail: () => RoomList,
  addOrEditRoom: () => RoomEditor,
  scenesInRoom: () => ScenesInRoom,
  addSceneToRoom: () => SceneToRoomPicker,
  devicesInRoom: () => DevicesInRoom,
  groupDevice: () => GroupList,
  addOrEditGroupDevice: () => GroupEditor,
  detailDeviceSetting: () => DeviceDetail,
  deviceSettingIcon: () => DeviceIconPicker,
  deviceSettingName: () => DeviceNameEditor,
  deviceInfo: () => DeviceInfoView,
  deviceHistory: () => DeviceHistoryList,
  deviceConfiguraParameter: () => ZwaveParameterList,
  deviceAddParameterDetail: () => ZwaveParameterDetail,
  deviceAssociantion: () => ZwaveAssociation,
};
