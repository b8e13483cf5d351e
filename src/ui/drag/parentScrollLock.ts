import { type Context, createContext, use, useEffect } from 'react';
import { device } from '@/platform/device';

const noLock = (_isHeld: boolean): void => {};

/** Locks or unlocks the surrounding pages, which can be swiped sideways. */
export const PagerLockContext = createContext(noLock);
/** Locks or unlocks the surrounding page, which can be scrolled. */
export const ScrollLockContext = createContext(noLock);

/**
 * Returns touch handlers that lock the page around a draggable view. Only iPhones need them, because a drag also moves
 * the page there, unless it is locked as soon as the finger lands.
 */
export function useParentScrollLock(ground: Context<typeof noLock>) {
  const hold = use(ground);
  useEffect(() => () => hold(false), [hold]);
  if (device.platform !== 'ios') return undefined;
  const letGo = () => hold(false);
  return { onTouchStart: () => hold(true), onTouchEnd: letGo, onTouchCancel: letGo };
}
