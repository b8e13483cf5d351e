import { stringTable } from './stringTable';

export const securityStrings = stringTable({
  security: ['Security', 'An ninh'],
  warning: ['Warning', 'Cảnh báo'],
  safe: ['Safe', 'An toàn'],
  allCamera: ['All cameras', 'Tất cả camera'],
  showAll: ['Show all', 'Xem tất cả'],
});
