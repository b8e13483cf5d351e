import { useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { device } from '@/platform/device';
import { useLatestRef } from '@/platform/views/useLatestRef';

/** Distance from the end at which more rows are loaded: half of the view's height, or none on iPhones. */
export const END_THRESHOLD = device.os === 'android' ? 0.5 : -0.001;
/** Longest pause between two scroll events of the same gesture. */
const GESTURE_GAP_MS = 200;

interface EndReachedOptions {
  /** Called once for each gesture that reaches the end. */
  onEnd: () => void;
  /** Ignores slow drags, and lists that are too short to scroll. */
  isFlingOnly?: boolean;
}

/** Returns event handlers for a list that loads more rows when the user scrolls to its end. */
export function useEndReached(options: EndReachedOptions) {
  const latest = useLatestRef(options);

  const [handlers] = useState(() => {
    const isFlingOnly = options.isFlingOnly === true;
    let canReportEnd = false;
    let movedAt = Number.NEGATIVE_INFINITY;
    let viewHeight = 0;
    let contentHeight = 0;
    let offset = 0;

    const reportEnd = () => {
      if (!canReportEnd) return;
      canReportEnd = false;
      latest.current.onEnd();
    };
    // Needed in addition to `onEndReached`. If the first page is short, the list fires that event before the user
    // scrolls, and not again when the user reaches the end.
    const checkForEnd = () => {
      if (viewHeight > 0 && contentHeight - offset - viewHeight <= Math.max(END_THRESHOLD * viewHeight, 1))
        reportEnd();
    };
    const startGesture = () => {
      canReportEnd = true;
      checkForEnd();
    };
    const handleDrag = () => {
      if (!isFlingOnly) startGesture();
    };
    // Content that doesn't fill the view can't be scrolled, so it counts as scrolled to the end.
    const checkIfFilled = () => {
      if (!isFlingOnly && viewHeight > 0 && contentHeight > 0 && contentHeight <= viewHeight) startGesture();
    };
    // Recognises a new gesture by the pause before it, because browsers, and lists that fit into their view, fire no
    // event when a gesture begins.
    const handleMove = () => {
      const now = performance.now();
      if (now - movedAt > GESTURE_GAP_MS) startGesture();
      movedAt = now;
    };

    return {
      onEndReached: reportEnd,
      onMomentumScrollBegin: startGesture,
      onLayout(event: LayoutChangeEvent) {
        viewHeight = event.nativeEvent.layout.height;
        checkIfFilled();
      },
      onContentSizeChange(_width: number, height: number) {
        contentHeight = height;
        checkIfFilled();
      },
      onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
        offset = event.nativeEvent.contentOffset.y;
        if (device.platform === 'web') handleMove();
        checkForEnd();
      },
      onScrollBeginDrag: handleDrag,
      // The Tab key can scroll to the last row without a gesture, so each focused row counts as a new gesture.
      onFocus: handleDrag,
      ...(device.os === 'android' && !isFlingOnly && { onTouchMove: handleMove, onWheel: handleMove }),
    };
  });
  return handlers;
}
