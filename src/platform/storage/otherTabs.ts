import type { OtherTabs } from './otherTabs.types';

export const otherTabs: OtherTabs = {
  shareStorage: false,
  onWritten: () => {},
  keepOwn: () => {},
  own: () => null,
};
