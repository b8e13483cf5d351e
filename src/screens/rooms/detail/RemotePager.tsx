import { Children, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, View } from 'react-native';

export interface RemotePagerHandle {
  goTo(page: number): void;
}

interface RemotePagerProps {
  ref?: Ref<RemotePagerHandle>;
  /** The width of one page. */
  widthContent: number;
  /** Called with the index of a page when it has come to rest. */
  onIndexChange: (index: number) => void;
  children: ReactNode;
}

/** Pager with two pages, for the devices and the sensors of a room. It is as high as the higher page. */
export function RemotePager({ ref, widthContent, onIndexChange, children }: RemotePagerProps) {
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({
    goTo: (page) => scrollView.current?.scrollTo({ x: page * widthContent }),
  }));
  return (
    <ScrollView
      ref={scrollView}
      horizontal
      pagingEnabled
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        const { x } = nativeEvent.contentOffset;
        if (x === 0) onIndexChange(0);
        // Browsers round the offset to the pixels of the screen.
        else if (Math.abs(x - widthContent) < 1) onIndexChange(1);
      }}
    >
      {Children.map(children, (page) => (
        <View style={{ width: widthContent }}>{page}</View>
      ))}
    </ScrollView>
  );
}
