import { type RefObject, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  Keyboard,
  type KeyboardEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  TextInput,
  type View,
} from 'react-native';
import { device } from '@/platform/device';

interface Scrollable {
  scrollTo(offset: number): void;
  getView(): Pick<View, 'measureInWindow'> | null;
}

interface KeyboardScrollOptions {
  /** Space to keep between the focused field and the keyboard. */
  extraHeight: number;
  /** Whether to scroll back, when the keyboard closes, to the offset from before it opened. */
  restoresOffset: boolean;
}

const isIos = device.os === 'ios';

/**
 * Keeps the focused text field of a scrolling view above the keyboard. The caller sets `hiddenHeight` as the view's
 * bottom margin, and calls `trackOffset` on each scroll event and `showField` on focus. Browsers do all of this
 * themselves.
 */
export function useKeyboardScroll(
  scroller: RefObject<Scrollable | null>,
  { extraHeight, restoresOffset }: KeyboardScrollOptions,
) {
  const [hiddenHeight, setHiddenHeight] = useState(0);
  // The margin that the view has now. iPhones may report the keyboard twice before React renders the new one.
  const margin = useRef(0);
  useLayoutEffect(() => {
    margin.current = hiddenHeight;
  }, [hiddenHeight]);
  const offset = useRef(0);
  const offsetBefore = useRef<number>(undefined);
  const keyboardTop = useRef<number>(undefined);

  const showField = useCallback(() => {
    const top = keyboardTop.current;
    if (top === undefined) return;
    TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) => {
      const covered = y + height + extraHeight - top;
      if (covered > 0) scroller.current?.scrollTo(offset.current + covered);
    });
  }, [scroller, extraHeight]);

  useEffect(() => {
    const onShow = ({ endCoordinates }: KeyboardEvent) => {
      offsetBefore.current ??= offset.current;
      keyboardTop.current = endCoordinates.screenY;
      scroller.current?.getView()?.measureInWindow((_x, y, _width, height) => {
        // The result is 0 if the system has shrunk the window, because the view then ends above the keyboard.
        setHiddenHeight(Math.max(0, y + height + margin.current - endCoordinates.screenY));
        requestAnimationFrame(showField);
      });
    };
    const onHide = () => {
      keyboardTop.current = undefined;
      setHiddenHeight(0);
      if (restoresOffset && offsetBefore.current !== undefined)
        scroller.current?.scrollTo(offsetBefore.current);
      offsetBefore.current = undefined;
    };
    const listeners = [
      Keyboard.addListener(isIos ? 'keyboardWillShow' : 'keyboardDidShow', onShow),
      Keyboard.addListener(isIos ? 'keyboardWillHide' : 'keyboardDidHide', onHide),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [scroller, restoresOffset, showField]);

  const trackOffset = useCallback((event: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = event.nativeEvent.contentOffset.y;
  }, []);

  return { hiddenHeight, trackOffset, showField };
}
