let shield: HTMLElement | undefined;
let heldUntil = 0;
let framesToCome = 0;
let lifting: ReturnType<typeof setTimeout> | undefined;

/** Here a pane of glass over the page takes the presses. The browser tests know it by its id, and wait as well. */
export function holdPresses(ms = 300): void {
  cover();
  // A busy page shows late what has changed, and only from then on can anybody see it.
  framesToCome += 1;
  requestAnimationFrame(() => {
    framesToCome -= 1;
    const now = performance.now();
    heldUntil = Math.max(heldUntil, now + ms);
    clearTimeout(lifting);
    lifting = setTimeout(lift, heldUntil - now);
  });
}

function cover(): void {
  if (shield) return;
  shield = document.createElement('div');
  shield.id = 'pressShield';
  shield.style.cssText = 'position:fixed;inset:0;z-index:2147483647;touch-action:none';
  shield.setAttribute('aria-hidden', 'true');
  // The field that has just taken the focus keeps it.
  shield.addEventListener('mousedown', (event) => event.preventDefault());
  document.body.append(shield);
}

function lift(): void {
  if (framesToCome > 0) return;
  shield?.remove();
  shield = undefined;
}

export const arePressesHeld = (): boolean => false;
