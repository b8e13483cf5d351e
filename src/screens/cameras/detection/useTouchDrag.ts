import { useState } from 'react';
import { type GestureResponderEvent, PanResponder, type ViewStyle } from 'react-native';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { ScrollLockContext, useScrollLockOnTouch } from '@/ui/drag/parentScrollLock';

interface TouchHandlers {
  onStart: (event: GestureResponderEvent) => void;
  /** Called with the finger's offset from where the touch began. */
  onMove: (dx: number, dy: number) => void;
  onEnd: () => void;
}

/** Follows a finger in all directions, and keeps the page from scrolling during the drag. */
export function useTouchDrag(handlers: TouchHandlers) {
  const latestHandlers = useLatestRef(handlers);
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: (event) => latestHandlers.current.onStart(event),
      onPanResponderMove: (_event, { dx, dy }) => latestHandlers.current.onMove(dx, dy),
      onPanResponderRelease: () => latestHandlers.current.onEnd(),
      onPanResponderTerminate: () => latestHandlers.current.onEnd(),
    }),
  );
  return { panHandlers: { ...panHandlers, ...useScrollLockOnTouch(ScrollLockContext) }, touchStyle };
}

const touchStyle = { touchAction: 'none', userSelect: 'none', cursor: 'crosshair' } as unknown as ViewStyle;
