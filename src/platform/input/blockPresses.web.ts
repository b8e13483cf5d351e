let shield: HTMLElement | undefined;
let heldUntil = 0;
let framesToCome = 0;
let lifting: ReturnType<typeof setTimeout> | undefined;

/**
 * In a browser, an invisible element over the page catches the presses. The browser tests find it by its id and wait
 * until it is gone.
 */
export function blockPresses(ms = 300): void {
  cover();
  // The time starts with the next frame, because a busy page shows the new view only then.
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
  // Otherwise the press would take the focus from a text field that has just received it.
  shield.addEventListener('mousedown', (event) => event.preventDefault());
  document.body.append(shield);
}

function lift(): void {
  if (framesToCome > 0) return;
  shield?.remove();
  shield = undefined;
}

export const arePressesBlocked = (): boolean => false;
