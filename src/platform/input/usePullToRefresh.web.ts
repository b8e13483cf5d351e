import { type TouchEvent, useRef, type WheelEvent } from 'react';

const PULL_DISTANCE = 120;
const GESTURE_GAP_MS = 200;

const isAtTop = ({ currentTarget }: { currentTarget: Element }) => currentTarget.scrollTop <= 0;

/** Pull-to-refresh for a list: calls `onPull` when the user pulls it down from its top by finger or mouse wheel. */
export function usePullToRefresh(onPull: () => void): object {
  const pull = useRef({ movedAt: 0, distance: 0, startsAtTop: false, startY: 0 }).current;
  return {
    onWheel(event: WheelEvent) {
      if (event.timeStamp - pull.movedAt > GESTURE_GAP_MS) {
        pull.startsAtTop = isAtTop(event);
        pull.distance = 0;
      }
      pull.movedAt = event.timeStamp;
      const before = pull.distance;
      pull.distance -= event.deltaY;
      if (pull.startsAtTop && before < PULL_DISTANCE && pull.distance >= PULL_DISTANCE) onPull();
    },
    onTouchStart(event: TouchEvent) {
      pull.startsAtTop = isAtTop(event);
      pull.startY = event.touches[0].pageY;
    },
    onTouchEnd(event: TouchEvent) {
      const isPull = isAtTop(event) && event.changedTouches[0].pageY - pull.startY >= PULL_DISTANCE;
      if (pull.startsAtTop && isPull) onPull();
    },
  };
}
