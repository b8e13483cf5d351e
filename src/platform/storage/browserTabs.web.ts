import type { BrowserTabs } from './browserTabs.types';

const TAB_KEY = 'own';

export const browserTabs: BrowserTabs = {
  // Outside secure contexts, each tab has its own encryption key and can't decrypt the texts of other tabs.
  isStorageShared: globalThis.isSecureContext === true,
  onWritten: (prefix, listener) =>
    window.addEventListener('storage', ({ key }) => {
      if (key?.startsWith(prefix)) listener();
    }),
  saveForThisTab(text) {
    // Throws if the browser blocks all storage.
    try {
      sessionStorage.setItem(TAB_KEY, text);
    } catch {}
  },
  readForThisTab: () => sessionStorage.getItem(TAB_KEY),
};
