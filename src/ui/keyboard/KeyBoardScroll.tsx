import { type Ref, useImperativeHandle, useRef } from 'react';
import { type ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { LockableScrollView } from '../drag/LockableScrollView';
import { useKeyboardScroll } from './useKeyboardScroll';

interface KeyBoardScrollProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
  /** Space to keep between the focused field and the keyboard. */
  extraScrollHeight?: number;
  /** When the keyboard closes, scrolls back to the offset from before it opened. */
  enableResetScrollToCoords?: boolean;
}

/** A scroll view that keeps the focused text field above the keyboard. */
export function KeyBoardScroll({
  ref,
  extraScrollHeight = 20,
  enableResetScrollToCoords = true,
  style,
  onScroll,
  onFocus,
  ...props
}: KeyBoardScrollProps) {
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scrollView.current as ScrollView, []);
  const scroller = useRef({
    scrollTo: (y: number) => scrollView.current?.scrollTo({ y }),
    getView: () => scrollView.current?.getNativeScrollRef() ?? null,
  });
  const { hiddenHeight, trackOffset, showField } = useKeyboardScroll(scroller, {
    extraHeight: extraScrollHeight,
    restoresOffset: enableResetScrollToCoords,
  });
  return (
    <LockableScrollView
      ref={scrollView}
      keyboardShouldPersistTaps="always"
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      alwaysBounceVertical={false}
      scrollEventThrottle={16}
      {...props}
      style={[style, hiddenHeight > 0 && { marginBottom: hiddenHeight }]}
      onScroll={(event) => {
        trackOffset(event);
        onScroll?.(event);
      }}
      onFocus={(event) => {
        showField();
        onFocus?.(event);
      }}
    />
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
