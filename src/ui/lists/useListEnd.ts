import { useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { device } from '@/platform/device';
import { useNewest } from '@/platform/views/useNewest';

/** In lengths of the view. On iPhones only the very end counts. */
export const END_THRESHOLD = device.os === 'android' ? 0.5 : -0.001;
/** Movements that follow each other more closely belong to one gesture. */
const GESTURE_GAP_MS = 200;

interface ListEndOptions {
  /** Called once for each gesture that reaches the end. */
  onEnd: () => void;
  /** A slow drag doesn't count, nor a list that leaves room below it. */
  isFlingOnly?: boolean;
}

/** What a list needs to tell when the user wants more of it. */
export function useListEnd(options: ListEndOptions) {
  const newest = useNewest(options);

  const [handlers] = useState(() => {
    const isFlingOnly = options.isFlingOnly === true;
    let isGateOpen = false;
    let movedAt = Number.NEGATIVE_INFINITY;
    let view = 0;
    let content = 0;
    let offset = 0;

    const end = () => {
      if (!isGateOpen) return;
      isGateOpen = false;
      newest.current.onEnd();
    };
    // The list itself reports its end once only, which a short first page has used up before anyone scrolls.
    const lookForEnd = () => {
      if (view > 0 && content - offset - view <= Math.max(END_THRESHOLD * view, 1)) end();
    };
    const begin = () => {
      isGateOpen = true;
      lookForEnd();
    };
    const drag = () => {
      if (!isFlingOnly) begin();
    };
    // Nobody can scroll what ends above the lower edge.
    const fill = () => {
      if (!isFlingOnly && view > 0 && content > 0 && content <= view) begin();
    };
    // Browsers, and lists that fit into their view, tell of movements but not where one begins.
    const move = () => {
      const now = performance.now();
      if (now - movedAt > GESTURE_GAP_MS) begin();
      movedAt = now;
    };

    return {
      onEndReached: end,
      onMomentumScrollBegin: begin,
      onLayout(event: LayoutChangeEvent) {
        view = event.nativeEvent.layout.height;
        fill();
      },
      onContentSizeChange(_width: number, height: number) {
        content = height;
        fill();
      },
      onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
        offset = event.nativeEvent.contentOffset.y;
        if (device.platform === 'web') move();
        lookForEnd();
      },
      onScrollBeginDrag: drag,
      // Who walks through the rows by keyboard reaches the last one without a gesture.
      onFocus: drag,
      ...(device.os === 'android' && !isFlingOnly && { onTouchMove: move, onWheel: move }),
    };
  });
  return handlers;
}
