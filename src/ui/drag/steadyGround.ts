import { type Context, createContext, use, useEffect } from 'react';
import { device } from '@/platform/device';

const holdNothing = (_isHeld: boolean): void => {};

/** Keeps the pages around, which are swiped sideways, where they are. */
export const HoldPages = createContext(holdNothing);
/** Keeps the page around from scrolling. */
export const HoldScroll = createContext(holdNothing);

/**
 * Handlers for a view that can be dragged. An iPhone also moves what the view lies on, unless that was held still when the
 * finger landed.
 */
export function useSteadyGround(ground: Context<typeof holdNothing>) {
  const hold = use(ground);
  useEffect(() => () => hold(false), [hold]);
  if (device.platform !== 'ios') return undefined;
  const letGo = () => hold(false);
  return { onTouchStart: () => hold(true), onTouchEnd: letGo, onTouchCancel: letGo };
}
