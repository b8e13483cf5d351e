const handlers: (() => boolean)[] = [];

/**
 * The browser's "back" takes the place of the phone's button. Each press uses up one entry of the page's history, and
 * browsers only respect entries made while the user touches the page: so every touch fills up a small stock.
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

/** As on a phone, a window in front takes the press itself. In a browser it listens for the escape key. */
function closeModal(): boolean {
  const isOpen = hasDialog();
  if (isOpen) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  return isOpen;
}

// A window in front keeps the key to itself. What comes this far is for a dialog that lies among the screens.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape' && hasDialog()) handlers.findLast((handler) => handler());
});

export function onHardwareBack(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
  };
}

/** Back to the page that the user came from, if there is one. */
export const exitApp = (): void => window.history.go(-stock() - 1);
