/*
 * Supplies the English and Vietnamese texts about a device's information and history, rooms and
 * floors, the choice of sensors and the sorting of devices, built once at load from pairs with
 * English first.
 */
import { createStringTable } from './stringTable';

/**
 * A term that reads the same in both languages still fills both places, as in `mac` and `netID`,
 * because the position stands for the language. `chooseSensorShow` and `chooseSensor` have equal
 * texts under separate keys, so new wording for one leaves the other as it was.
 */
export const deviceInfoStrings = createStringTable({
  deviceInfo: ['Device Info', 'Thông tin thiết bị'],
  information: ['Information', 'Thông tin'],
  name: ['Name', 'Tên'],
  type: ['Type', 'Loại'],
  netID: ['Net ID', 'Net ID'],
  mac: ['MAC', 'MAC'],
  icon: ['Icon', 'Biểu tượng'],
  network: ['Network', 'Mạng'],
  version: ['Version', 'Phiên bản'],
  hcManager: ['HC manager', 'HC quản lý'],
  advanced: ['Advanced Setting', 'Cài đặt nâng cao'],
  setting: ['Setting', 'Cài đặt'],
  deviceHistory: ['History device', 'Lịch sử thiết bị'],
  history: ['History', 'Lịch sử'],

  room: ['Rooms', 'Phòng'],
  floor: ['Floor', 'Tầng'],
  on: ['ON', 'BẬT'],
  off: ['OFF', 'TẮT'],
  warning: ['Warning', 'Cảnh báo'],
  turnOffAllDeviceInHouse: ['Turn off all devices in the house', 'Tắt tất cả thiết bị trong nhà'],
  createSceneFromDevicesInRoom: [
    'Create scene from devices in the room',
    'Tạo cảnh từ các thiết bị trong phòng',
  ],
  timeControlDevice: [
    'Allows control of the device after one second',
    'Bạn có thể điều khiển lại thiết bị sau một giây',
  ],

  chooseSensorShow: ['Choose sensor', 'Chọn cảm biến'],
  chooseSensor: ['Choose sensor', 'Chọn cảm biến'],
  listSensor: ['Sensors list', 'Danh sách cảm biến'],
  tempSensor: ['Temperature Sensor', 'Cảm biến nhiệt độ'],
  humiditySensor: ['Humidity Sensor', 'Cảm biến độ ẩm'],
  luminanceSensor: ['Luminance Sensor', 'Cảm biến ánh sáng'],
  updateDataSuccess: ['Update data success', 'Cập nhật dữ liệu thành công'],

  sort: ['Sort', 'Sắp xếp'],
  sortDevices: ['Sort devices', 'Sắp xếp thiết bị'],
  askSaveSortChange: [
    'You have some change sort devices, do you want save it?',
    'Bạn đã thay đổi thứ tự thiết bị. Bạn có muốn lưu thay đổi?',
  ],
  yes: ['Yes', 'Có'],
  no: ['No', 'Không'],
  done: ['Done', 'Xong'],
  cancel: ['Cancel', 'Huỷ'],
});
