let shield: HTMLElement | undefined;
let heldUntil = 0;

/** Here a pane of glass over the page takes the presses. The browser tests know it by its id, and wait as well. */
export function holdPresses(ms = 300): void {
  heldUntil = Math.max(heldUntil, performance.now() + ms);
  if (shield) return;
  shield = document.createElement('div');
  shield.id = 'pressShield';
  shield.style.cssText = 'position:fixed;inset:0;z-index:2147483647;touch-action:none';
  shield.setAttribute('aria-hidden', 'true');
  // The field that has just taken the focus keeps it.
  shield.addEventListener('mousedown', (event) => event.preventDefault());
  document.body.append(shield);
  lift();
}

function lift(): void {
  const rest = heldUntil - performance.now();
  if (rest > 0) {
    setTimeout(lift, rest);
    return;
  }
  shield?.remove();
  shield = undefined;
}

export const arePressesHeld = (): boolean => false;
