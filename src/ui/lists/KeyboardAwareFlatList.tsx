import { useRef } from 'react';
import { FlatList } from 'react-native';
import { useKeyboardScroll } from '../keyboard/useKeyboardScroll';
import { keyByIndex } from './FlatlistNormal';
import { type PagedListProps, usePagedList } from './usePagedList';

const PAGE_SIZE = 10;
const FIRST_ROWS = 15;

type KeyboardAwareFlatListProps<Item> = PagedListProps<Item> & {
  /** Space to keep between the focused field and the keyboard. */
  extraScrollHeight?: number;
};

/**
 * A list that starts with 10 rows and adds 10 more each time the user has scrolled to the end. It keeps a focused text
 * field above the keyboard.
 */
export function KeyboardAwareFlatList<Item>({
  extraScrollHeight = 20,
  style,
  ...props
}: KeyboardAwareFlatListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const scroller = useRef({
    scrollTo: (offset: number) => list.current?.scrollToOffset({ offset }),
    getView: () => list.current?.getNativeScrollRef() as never,
  });
  const keyboard = useKeyboardScroll(scroller, { extraHeight: extraScrollHeight, restoresOffset: false });
  const pages = usePagedList(props, PAGE_SIZE);
  return (
    <FlatList
      keyExtractor={keyByIndex}
      {...props}
      {...pages}
      ref={list}
      onScroll={(event) => {
        keyboard.trackOffset(event);
        pages.onScroll(event);
      }}
      onFocus={() => {
        pages.onFocus();
        keyboard.showField();
      }}
      initialNumToRender={FIRST_ROWS}
      removeClippedSubviews
      style={[style, keyboard.hiddenHeight > 0 && { marginBottom: keyboard.hiddenHeight }]}
    />
  );
}
