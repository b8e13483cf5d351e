import { useState } from 'react';
import {
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  type ViewStyle,
} from 'react-native';
import { swallowClick } from '@/platform/input/swallowClick';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { PagerLockContext, ScrollLockContext, useScrollLock, useScrollLockOnTouch } from './parentScrollLock';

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

const DRAG_THRESHOLD = 5;

/** Handlers and a style for a view that follows a finger or a mouse along one axis. */
export function useDrag(handlers: DragHandlers) {
  const latest = useLatestRef(handlers);
  const [alongContext, acrossContext] =
    handlers.axis === 'x' ? [PagerLockContext, ScrollLockContext] : [ScrollLockContext, PagerLockContext];
  const lockOnTouch = useScrollLockOnTouch(alongContext, handlers.isEnabled);
  // Used when a drag starts, and not when the finger lands, because the finger may scroll the page instead.
  const lockAcross = useLatestRef(useScrollLock(acrossContext));

  const [{ panHandlers }] = useState(() => {
    /** Direction of the gesture; undefined until the finger has moved. */
    let direction: 'along' | 'across' | undefined;
    /** The finger's offset along the axis when the drag locked to it. */
    let startOffset = 0;
    let farthestAcross = 0;
    const getOffsetAlong = ({ dx, dy }: PanResponderGestureState) => (latest.current.axis === 'x' ? dx : dy);
    const getOffsetAcross = ({ dx, dy }: PanResponderGestureState) => (latest.current.axis === 'x' ? dy : dx);
    const isEnabled = () => latest.current.isEnabled !== false;
    /**
     * Sets `direction`. A finger that has moved 50 points across the axis only starts a drag after more than 50 points
     * along the axis.
     */
    const updateDirection = (gesture: PanResponderGestureState) => {
      farthestAcross = Math.max(farthestAcross, Math.abs(getOffsetAcross(gesture)));
      if (Math.hypot(gesture.dx, gesture.dy) <= DRAG_THRESHOLD) return;
      if (Math.abs(getOffsetAlong(gesture)) > farthestAcross) startDrag();
      else {
        direction = 'across';
        startOffset = getOffsetAlong(gesture);
      }
    };
    const startDrag = () => {
      direction = 'along';
      lockAcross.current(true);
    };
    const end = (event: GestureResponderEvent, gesture: PanResponderGestureState) =>
      latest.current.onEnd(
        getOffsetAlong(gesture) - startOffset,
        latest.current.axis === 'x' ? gesture.vx : gesture.vy,
        event,
      );
    const cancel = (event: GestureResponderEvent, gesture: PanResponderGestureState) =>
      latest.current.onCancel ? latest.current.onCancel() : end(event, gesture);
    return PanResponder.create({
      onStartShouldSetPanResponder: () => isEnabled() && latest.current.takesTouch === true,
      onMoveShouldSetPanResponder: (_event, gesture) =>
        isEnabled() &&
        Math.abs(getOffsetAlong(gesture)) > DRAG_THRESHOLD &&
        Math.abs(getOffsetAlong(gesture)) > Math.abs(getOffsetAcross(gesture)),
      onPanResponderGrant(event) {
        direction = undefined;
        startOffset = 0;
        farthestAcross = 0;
        if (!latest.current.takesTouch) startDrag();
        latest.current.onStart?.(event);
      },
      onPanResponderMove(_event, gesture) {
        if (direction !== 'along') updateDirection(gesture);
        if (direction === 'along') latest.current.onMove(getOffsetAlong(gesture) - startOffset);
      },
      onPanResponderRelease(event, gesture) {
        lockAcross.current(false);
        swallowClick();
        const { onTap } = latest.current;
        if (direction === 'across') cancel(event, gesture);
        else if (!direction && onTap) onTap(event);
        else end(event, gesture);
      },
      onPanResponderTerminate(event, gesture) {
        lockAcross.current(false);
        cancel(event, gesture);
      },
      // In a browser, lets the surrounding list take the gesture over once the list has started to scroll.
      onPanResponderTerminationRequest: ({ nativeEvent }) =>
        direction === 'across' && (nativeEvent as { type?: string }).type === 'scroll',
    });
  });

  return { panHandlers: { ...panHandlers, ...lockOnTouch }, dragStyle: dragStyles[handlers.axis] };
}

/** In a browser, a drag must neither scroll the page along its axis nor select text. */
const dragStyles = {
  x: { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  y: { touchAction: 'pan-x', userSelect: 'none' } as ViewStyle,
};
