import type { BrowserTabs } from './browserTabs.types';

export const browserTabs: BrowserTabs = {
  isStorageShared: false,
  onWritten: () => {},
  saveForThisTab: () => {},
  readForThisTab: () => null,
};
