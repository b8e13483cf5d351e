import type { OtherTabs } from './otherTabs.types';

const OWN = 'own';

export const otherTabs: OtherTabs = {
  // Outside secure contexts, each tab has its own encryption key.
  shareStorage: globalThis.isSecureContext === true,
  onWritten: (key, listener) =>
    window.addEventListener('storage', (event) => {
      if (event.key === key) listener();
    }),
  keepOwn(text) {
    // Throws if the browser blocks all storage.
    try {
      sessionStorage.setItem(OWN, text);
    } catch {}
  },
  own: () => sessionStorage.getItem(OWN),
};
