import { useState } from 'react';
import {
  type GestureResponderEvent,
  PanResponder,
  type PanResponderGestureState,
  type ViewStyle,
} from 'react-native';
import { swallowClick } from '@/platform/input/swallowClick';
import { useNewest } from '@/platform/views/useNewest';
import { HoldPages, HoldScroll, useSteadyGround } from './steadyGround';

interface DragHandlers {
  axis: 'x' | 'y';
  /** Takes the touch as it lands, not only once it has moved along the axis. */
  takesTouch?: boolean;
  isEnabled?: boolean;
  onStart?: (event: GestureResponderEvent) => void;
  /** How far the finger is from where it began to go along the axis. */
  onMove: (distance: number) => void;
  /** With `takesTouch`: the finger has lifted where it landed. Without this it counts as the end of a drag. */
  onTap?: (event: GestureResponderEvent) => void;
  /** Velocity in points a millisecond. */
  onEnd: (distance: number, velocity: number, event: GestureResponderEvent) => void;
  /** The finger never went along the axis, or the system has taken it away. Without this it counts as the end. */
  onCancel?: () => void;
}

const STARTS_AT = 5;

/** Handlers and a style for a view that follows a finger or a mouse along one axis. */
export function useDrag(handlers: DragHandlers) {
  const newest = useNewest(handlers);

  const [{ panHandlers }] = useState(() => {
    /** Where the finger goes; it hasn't moved yet while there is none. */
    let way: 'along' | 'across' | undefined;
    /** How far along the axis it was when it turned that way. */
    let turnedAt = 0;
    let farthestAcross = 0;
    const along = ({ dx, dy }: PanResponderGestureState) => (newest.current.axis === 'x' ? dx : dy);
    const across = ({ dx, dy }: PanResponderGestureState) => (newest.current.axis === 'x' ? dy : dx);
    const isEnabled = () => newest.current.isEnabled !== false;
    /** A finger that sets out across the axis may still turn along it. One that only comes back doesn't. */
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
      // In a browser the list around it may have begun to scroll, and has the finger from then on.
      onPanResponderTerminationRequest: ({ nativeEvent }) =>
        way === 'across' && (nativeEvent as { type?: string }).type === 'scroll',
    });
  });

  const steadyGround = useSteadyGround(handlers.axis === 'x' ? HoldPages : HoldScroll);
  return {
    panHandlers: handlers.isEnabled === false ? panHandlers : { ...panHandlers, ...steadyGround },
    dragStyle: dragStyles[handlers.axis],
  };
}

/** In a browser a drag must neither scroll the page along its axis nor select the text under it. */
const dragStyles = {
  x: { touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  y: { touchAction: 'pan-x', userSelect: 'none' } as ViewStyle,
};
