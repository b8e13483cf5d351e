import { createStringTable } from '@/strings/stringTable';

/** Texts for empty lists. */
export const emptyStrings = createStringTable({
  nothing: ['There is nothing here yet', 'Chưa có gì ở đây'],
  failed: ["This couldn't be loaded. Try again", 'Không tải được. Hãy thử lại'],
  pressAdd: ['Press + to add the first one', 'Nhấn + để thêm'],
  associations: [
    'This device has no groups for other devices',
    'Thiết bị này không có nhóm nào cho thiết bị khác',
  ],
  cameraSettings: ['This camera offers no settings here', 'Camera này không có cài đặt nào ở đây'],
  cameras: ['There are no cameras yet', 'Chưa có camera nào'],
  devices: ['There are no devices here yet', 'Chưa có thiết bị nào ở đây'],
  devicesOfMember: [
    "You can't use any devices of this home yet\nIts administrator can choose them for you",
    'Bạn chưa được dùng thiết bị nào của nhà này\nQuản trị viên có thể chọn thiết bị cho bạn',
  ],
  devicesToChoose: [
    'There are no devices here yet\nAdd them under "Setup devices" in the settings',
    'Chưa có thiết bị nào ở đây\nHãy thêm ở mục "Cài đặt thiết bị" trong phần Cài đặt',
  ],
  emails: ['No user has an email address', 'Không có người dùng nào có email'],
  favourites: ['There are no favorites yet', 'Chưa có thiết bị yêu thích nào'],
  floors: ['There are no floors yet', 'Chưa có tầng nào'],
  groups: ['There are no groups yet', 'Chưa có nhóm nào'],
  hubs: ['There are no more HCs in this home', 'Nhà này không có HC phụ nào'],
  keys: ['There are no keys for this kind of device', 'Loại thiết bị này chưa có phím điều khiển'],
  members: ['There are no users here', 'Không có người dùng nào'],
  notifications: ['There are no notifications yet', 'Chưa có thông báo nào'],
  parameters: ['There are no parameters yet', 'Chưa có tham số nào'],
  remoteGone: ['This remote is no longer available', 'Điều khiển này không còn khả dụng'],
  rooms: ['There are no rooms with devices yet', 'Chưa có phòng nào có thiết bị'],
  roomsForEditors: [
    'There are no rooms with devices yet\nAdd rooms and devices in the settings',
    'Chưa có phòng nào có thiết bị\nHãy thêm phòng và thiết bị trong phần Cài đặt',
  ],
  roomsToChoose: [
    'There are no rooms yet\nAdd them in the settings',
    'Chưa có phòng nào\nHãy thêm phòng trong phần Cài đặt',
  ],
  roomsOfFloor: ['There are no rooms on this floor yet', 'Tầng này chưa có phòng nào'],
  rules: ['There are no rules yet', 'Chưa có rule nào'],
  scenes: ['There are no scenes yet', 'Chưa có cảnh nào'],
  scenesToChoose: [
    'There are no other scenes\nAdd them in the tab "Scenes"',
    'Không có cảnh nào khác\nHãy thêm cảnh trong thẻ "Cảnh"',
  ],
  schedules: ['There are no schedules yet', 'Chưa có lịch nào'],
  speakers: ['There are no speakers yet', 'Chưa có loa nào'],
});
