import { type Context, createContext, use, useEffect } from 'react';
import { device } from '@/platform/device';

const noLock = (_isLocked: boolean): void => {};

/** Locks or unlocks the surrounding pages, which can be swiped sideways. */
export const PagerLockContext = createContext(noLock);
/** Locks or unlocks the surrounding page, which can be scrolled. */
export const ScrollLockContext = createContext(noLock);

/**
 * Returns a function that locks or unlocks the page around a draggable view. Without the lock, an iPhone would scroll
 * the page during the drag. Other devices don't need it. The page is also unlocked when the view unmounts or is
 * disabled.
 */
export function useScrollLock(lockContext: Context<typeof noLock>, isEnabled = true) {
  const setIsLocked = use(lockContext);
  useEffect(() => {
    if (isEnabled) return () => setIsLocked(false);
  }, [setIsLocked, isEnabled]);
  return device.platform === 'ios' ? setIsLocked : noLock;
}

/** Returns touch handlers that lock the page around a draggable view as soon as a finger lands on the view. */
export function useScrollLockOnTouch(lockContext: Context<typeof noLock>, isEnabled = true) {
  const setIsLocked = useScrollLock(lockContext, isEnabled);
  if (setIsLocked === noLock || !isEnabled) return undefined;
  const unlock = () => setIsLocked(false);
  return {
    onTouchStart: () => setIsLocked(true),
    onTouchEnd: unlock,
    onTouchCancel: unlock,
  };
}
