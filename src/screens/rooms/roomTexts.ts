import { createStringTable } from '@/strings/stringTable';

/** Texts of the rooms' screens, including the accessibility labels of buttons that only have an icon. */
export const roomTexts = createStringTable({
  cardSize: ['Card size', 'Cỡ thẻ'],
  more: ['More', 'Xem thêm'],
  chooseRoom: ['Choose a room to see it here', 'Chọn một phòng để xem tại đây'],
  gone: ['This room is no longer in the home', 'Phòng này không còn trong nhà'],
  devices: ['Devices', 'Thiết bị'],
  sensors: ['Sensors', 'Cảm biến'],
});
