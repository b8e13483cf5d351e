import { stringTable } from '@/strings/stringTable';

/** Names, read out, for controls that show a glyph only. */
export const roomTexts = stringTable({
  cardSize: ['Card size', 'Cỡ thẻ'],
  more: ['More', 'Thêm'],
  devices: ['Devices', 'Thiết bị'],
  sensors: ['Sensors', 'Cảm biến'],
});
