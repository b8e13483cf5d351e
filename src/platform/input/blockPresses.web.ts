let shield: HTMLElement | undefined;
let blockedUntil = 0;
let pendingFrames = 0;
let removalTimer: ReturnType<typeof setTimeout> | undefined;

/**
 * Ignores presses for a moment: an invisible element over the page catches them. The browser tests find this element by
 * its id and wait until it is gone.
 */
export function blockPresses(ms = 300): void {
  addShield();
  // A view that has just been opened only appears in the next frame, so `ms` is counted from then on.
  pendingFrames += 1;
  requestAnimationFrame(() => {
    pendingFrames -= 1;
    const now = performance.now();
    blockedUntil = Math.max(blockedUntil, now + ms);
    clearTimeout(removalTimer);
    removalTimer = setTimeout(removeShield, blockedUntil - now);
  });
}

function addShield(): void {
  if (shield) return;
  shield = document.createElement('div');
  shield.id = 'pressShield';
  shield.style.cssText = 'position:fixed;inset:0;z-index:2147483647;touch-action:none';
  shield.setAttribute('aria-hidden', 'true');
  // Keeps the focus in a text field when the user presses the shield.
  shield.addEventListener('mousedown', (event) => event.preventDefault());
  document.body.append(shield);
}

function removeShield(): void {
  if (pendingFrames > 0) return;
  shield?.remove();
  shield = undefined;
}

export const arePressesBlocked = (): boolean => false;
