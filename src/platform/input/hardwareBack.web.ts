const handlers: (() => boolean)[] = [];

/**
 * The browser's back button replaces the phone's. Each press uses up one history entry, and browsers skip entries that
 * were added without user interaction. So every touch and key press refills a small stock of entries.
 */
const STOCK = 8;
const stock = (): number => window.history.state?.stock ?? 0;
let lastStock = stock();

function fillUp(): void {
  while (stock() < STOCK) window.history.pushState({ stock: stock() + 1 }, '');
  lastStock = STOCK;
}

window.addEventListener('pointerdown', fillUp, true);
window.addEventListener('keydown', fillUp, true);
window.addEventListener('popstate', () => {
  const isBack = stock() < lastStock;
  lastStock = stock();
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

/** Goes back to the page that the user came from, if there is one. */
export const exitApp = (): void => window.history.go(-stock() - 1);
