/**
 * Calls `callback` once the current press has ended. Otherwise `callback` could cover the pressed element, and the
 * browser would drop the click.
 */
export function afterPress(callback: () => void): void {
  if (!document.querySelector(':active')) {
    callback();
    return;
  }
  const listeners = new AbortController();
  const onEnd = () => {
    listeners.abort();
    // The click event fires right after these events, so `setTimeout` delays `callback` until after the click.
    setTimeout(callback);
  };
  // After a tap, a field loses the focus between the first two events. Drags and context menus only cause the others.
  for (const type of ['pointerup', 'mouseup', 'pointercancel', 'contextmenu'])
    window.addEventListener(type, onEnd, { capture: true, signal: listeners.signal });
}
