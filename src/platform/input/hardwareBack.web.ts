const handlers: (() => boolean)[] = [];

/**
 * Number of spare history entries. The browser's back button works like a phone's, and each press uses up one entry.
 * Entries are added on touches and key presses, because browsers skip those that a page adds on its own.
 */
const SPARE_ENTRIES = 8;
const countSpareEntries = (): number => window.history.state?.stock ?? 0;
let lastSpareEntries = countSpareEntries();

function addSpareEntries(): void {
  while (countSpareEntries() < SPARE_ENTRIES)
    window.history.pushState({ stock: countSpareEntries() + 1 }, '');
  lastSpareEntries = SPARE_ENTRIES;
}

window.addEventListener('pointerdown', addSpareEntries, true);
window.addEventListener('keydown', addSpareEntries, true);
window.addEventListener('popstate', () => {
  const isBack = countSpareEntries() < lastSpareEntries;
  lastSpareEntries = countSpareEntries();
  if (isBack && !closeModal()) handlers.findLast((handler) => handler());
});

const hasDialog = () => document.querySelector('[role="dialog"][aria-modal="true"]') !== null;

/** Closes the open modal, as the back button does on a phone. In browsers, modals close on the Escape key. */
function closeModal(): boolean {
  const isOpen = hasDialog();
  if (isOpen) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  return isOpen;
}

// Modals stop the event from bubbling, so an Escape that arrives here is meant for a dialog inside a screen.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape' && hasDialog()) handlers.findLast((handler) => handler());
});

export function onHardwareBack(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    const index = handlers.indexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
}

/** Leaves the app: goes back to the page that the user came from, if there is one. */
export const exitApp = (): void => window.history.go(-countSpareEntries() - 1);
