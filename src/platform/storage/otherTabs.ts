import type { OtherTabs } from './otherTabs.types';

export const otherTabs: OtherTabs = {
  isStorageShared: false,
  onWritten: () => {},
  saveForThisTab: () => {},
  readForThisTab: () => null,
};
