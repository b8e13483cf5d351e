import { useState } from 'react';
import {
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  type ViewStyle,
} from 'react-native';
import { swallowClick } from '@/platform/input/swallowClick';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { PagerLockContext, ScrollLockContext, useParentScrollLock } from './parentScrollLock';

interface DragHandlers {
  axis: 'x' | 'y';
  /** Whether the view takes the touch as soon as it lands, instead of after a movement along the axis. */
  takesTouch?: boolean;
  isEnabled?: boolean;
  onStart?: (event: GestureResponderEvent) => void;
  /** Called with the finger's offset from where it began to move along the axis. */
  onMove: (distance: number) => void;
  /** With `takesTouch`: called when the finger lifts where it landed. If undefined, `onEnd` is called instead. */
  onTap?: (event: GestureResponderEvent) => void;
  /** Called at the end of a drag. The velocity is in points per millisecond. */
  onEnd: (distance: number, velocity: number, event: GestureResponderEvent) => void;
  /** Called if the finger never moved along the axis or the system cancelled the gesture. Defaults to `onEnd`. */
  onCancel?: () => void;
}

const STARTS_AT = 5;

/** Handlers and a style for a view that follows a finger or a mouse along one axis. */
export function useDrag(handlers: DragHandlers) {
  const newest = useLatestRef(handlers);

  const [{ panHandlers }] = useState(() => {
    /** Direction of the gesture; undefined until the finger has moved. */
    let way: 'along' | 'across' | undefined;
    /** The finger's offset along the axis when the drag locked to it. */
    let turnedAt = 0;
    let farthestAcross = 0;
    const along = ({ dx, dy }: PanResponderGestureState) => (newest.current.axis === 'x' ? dx : dy);
    const across = ({ dx, dy }: PanResponderGestureState) => (newest.current.axis === 'x' ? dy : dx);
    const isEnabled = () => newest.current.isEnabled !== false;
    /** Sets the direction. A finger that starts across the axis can still turn along it, unless it only moves back. */
    const findWay = (by: PanResponderGestureState) => {
      farthestAcross = Math.max(farthestAcross, Math.abs(across(by)));
      if (Math.hypot(by.dx, by.dy) <= STARTS_AT) return;
      if (Math.abs(along(by)) > farthestAcross) way = 'along';
      else {
        way = 'across';
        turnedAt = along(by);
      }
    };
    const end = (event: GestureResponderEvent, by: PanResponderGestureState) =>
      newest.current.onEnd(along(by) - turnedAt, newest.current.axis === 'x' ? by.vx : by.vy, event);
    const cancel = (event: GestureResponderEvent, by: PanResponderGestureState) =>
      newest.current.onCancel ? newest.current.onCancel() : end(event, by);
    return PanResponder.create({
      onStartShouldSetPanResponder: () => isEnabled() && newest.current.takesTouch === true,
      onMoveShouldSetPanResponder: (_event, by) =>
        isEnabled() && Math.abs(along(by)) > STARTS_AT && Math.abs(along(by)) > Math.abs(across(by)),
      onPanResponderGrant(event) {
        way = newest.current.takesTouch ? undefined : 'along';
        turnedAt = 0;
        farthestAcross = 0;
        newest.current.onStart?.(event);
      },
      onPanResponderMove(_event, by) {
        if (way !== 'along') findWay(by);
        if (way === 'along') newest.current.onMove(along(by) - turnedAt);
      },
      onPanResponderRelease(event, by) {
        swallowClick();
        const { onTap } = newest.current;
        if (way === 'across') cancel(event, by);
        else if (!way && onTap) onTap(event);
        else end(event, by);
      },
      onPanResponderTerminate: cancel,
      // In a browser, the surrounding list may have started to scroll. It takes the gesture over then.
      onPanResponderTerminationRequest: ({ nativeEvent }) =>
        way === 'across' && (nativeEvent as { type?: string }).type === 'scroll',
    });
  });

  const parentScrollLock = useParentScrollLock(handlers.axis === 'x' ? PagerLockContext : ScrollLockContext);
  return {
    panHandlers: handlers.isEnabled === false ? panHandlers : { ...panHandlers, ...parentScrollLock },
    dragStyle: dragStyles[handlers.axis],
  };
}

/** In a browser, a drag must neither scroll the page along its axis nor select text. */
const dragStyles = {
  x: { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  y: { touchAction: 'pan-x', userSelect: 'none' } as ViewStyle,
};
