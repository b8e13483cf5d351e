import type { OtherTabs } from './otherTabs.types';

export const otherTabs: OtherTabs = {
  // On any other page each tab has a key of its own.
  shareStorage: globalThis.isSecureContext === true,
  onWritten: (key, listener) =>
    window.addEventListener('storage', (event) => {
      if (event.key === key) listener();
    }),
};
