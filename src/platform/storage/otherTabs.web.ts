import type { OtherTabs } from './otherTabs.types';

const OWN = 'own';

export const otherTabs: OtherTabs = {
  // On any other page each tab has a key of its own.
  shareStorage: globalThis.isSecureContext === true,
  onWritten: (key, listener) =>
    window.addEventListener('storage', (event) => {
      if (event.key === key) listener();
    }),
  keepOwn(text) {
    // A browser may refuse all storage.
    try {
      sessionStorage.setItem(OWN, text);
    } catch {}
  },
  own: () => sessionStorage.getItem(OWN),
};
