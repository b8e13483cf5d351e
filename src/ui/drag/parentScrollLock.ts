import { type Context, createContext, use, useEffect } from 'react';
import { device } from '@/platform/device';

const noLock = (_isLocked: boolean): void => {};

/** Locks or unlocks the surrounding pages, which can be swiped sideways. */
export const PagerLockContext = createContext(noLock);
/** Locks or unlocks the surrounding page, which can be scrolled. */
export const ScrollLockContext = createContext(noLock);

/**
 * Returns touch handlers for a draggable view. They lock the page around the view as soon as a finger lands on it.
 * Otherwise an iPhone would scroll the page during the drag. Other devices need no handlers.
 */
export function useParentScrollLock(lockContext: Context<typeof noLock>) {
  const setIsLocked = use(lockContext);
  useEffect(() => () => setIsLocked(false), [setIsLocked]);
  if (device.platform !== 'ios') return undefined;
  const unlock = () => setIsLocked(false);
  return { onTouchStart: () => setIsLocked(true), onTouchEnd: unlock, onTouchCancel: unlock };
}
