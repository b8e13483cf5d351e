import { lazyScreen } from './lazyScreen';

/** The screens of floors, rooms, groups and what is set up in them. */
export const structureScreens = {
  deviceSetting: lazyScreen(() =>
    import('@/screens/structure/devices/DeviceSettings').then(({ DeviceSettings }) => DeviceSettings),
  ),
  configListHC: lazyScreen(() =>
    import('@/screens/structure/joining/HubRadiosScreen').then(({ HubRadiosScreen }) => HubRadiosScreen),
  ),
  settingRoomFloor: lazyScreen(() =>
    import('@/screens/structure/floors/FloorList').then(({ FloorList }) => FloorList),
  ),
  addOrEditFloor: lazyScreen(() =>
    import('@/screens/structure/floors/FloorEditor').then(({ FloorEditor }) => FloorEditor),
  ),
  floorDetail: lazyScreen(() =>
    import('@/screens/structure/rooms/RoomList').then(({ RoomList }) => RoomList),
  ),
  addOrEditRoom: lazyScreen(() =>
    import('@/screens/structure/rooms/RoomEditor').then(({ RoomEditor }) => RoomEditor),
  ),
  scenesInRoom: lazyScreen(() =>
    import('@/screens/structure/rooms/ScenesInRoom').then(({ ScenesInRoom }) => ScenesInRoom),
  ),
  addSceneToRoom: lazyScreen(() =>
    import('@/screens/structure/rooms/SceneToRoomPicker').then(({ SceneToRoomPicker }) => SceneToRoomPicker),
  ),
  devicesInRoom: lazyScreen(() =>
    import('@/screens/structure/rooms/DevicesInRoom').then(({ DevicesInRoom }) => DevicesInRoom),
  ),
  groupDevice: lazyScreen(() =>
    import('@/screens/structure/groups/GroupList').then(({ GroupList }) => GroupList),
  ),
  addOrEditGroupDevice: lazyScreen(() =>
    import('@/screens/structure/groups/GroupEditor').then(({ GroupEditor }) => GroupEditor),
  ),
  detailDeviceSetting: lazyScreen(() =>
    import('@/screens/structure/devices/DeviceDetail').then(({ DeviceDetail }) => DeviceDetail),
  ),
  deviceSettingIcon: lazyScreen(() =>
    import('@/screens/structure/devices/DeviceIconPicker').then(({ DeviceIconPicker }) => DeviceIconPicker),
  ),
  deviceSettingName: lazyScreen(() =>
    import('@/screens/structure/devices/DeviceNameEditor').then(({ DeviceNameEditor }) => DeviceNameEditor),
  ),
  deviceInfo: lazyScreen(() =>
    import('@/screens/structure/devices/DeviceInfoView').then(({ DeviceInfoView }) => DeviceInfoView),
  ),
  deviceHistory: lazyScreen(() =>
    import('@/screens/structure/devices/DeviceHistoryList').then(
      ({ DeviceHistoryList }) => DeviceHistoryList,
    ),
  ),
  deviceConfiguraParameter: lazyScreen(() =>
    import('@/screens/structure/zwave/ZwaveParameterList').then(
      ({ ZwaveParameterList }) => ZwaveParameterList,
    ),
  ),
  deviceAddParameterDetail: lazyScreen(() =>
    import('@/screens/structure/zwave/ZwaveParameterDetail').then(
      ({ ZwaveParameterDetail }) => ZwaveParameterDetail,
    ),
  ),
  deviceAssociantion: lazyScreen(() =>
    import('@/screens/structure/zwave/ZwaveAssociation').then(({ ZwaveAssociation }) => ZwaveAssociation),
  ),
};
