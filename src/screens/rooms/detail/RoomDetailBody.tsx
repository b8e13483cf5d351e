/*
 * Renders the scrolling content under a room's header and decides which rows of devices exist at a
 * time. A scroll event writes the offset into the `scroll` value shared with the header, and a
 * listener turns the same offset into a number of rows. That number and the measured top of the
 * grid give the range of rows passed to the grids. Devices and sensors become pages only if they
 * have items. Two pages go into a pager, which reports its index back as `page` to mark the
 * current tab.
 */
import { memo, type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { useAppSelector } from '@/store/hooks';
import {
  getListDeviceAndCameraInRoomWithoutSensor,
  getListSensorInRoom,
} from '@/store/selectors/roomDetailSelectors';
import type { Id } from '@/store/types';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { nativeDriver } from '@/ui/motion/animation';
import { PressArea } from '@/ui/press/PressArea';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { headerHeight, roomWidth } from '../roomSizes';
import { roomTexts } from '../roomTexts';
import { RemotePager, type RemotePagerHandle } from './RemotePager';
import { ROW_HEIGHT, RoomDeviceGrid } from './RoomDeviceGrid';
import { useBandHeight } from './RoomHeader';
import { RoomSceneStrip } from './RoomSceneStrip';

export interface RoomDetailBodyHandle {
  scrollToTop(): void;
}

interface RoomDetailBodyProps {
  ref?: Ref<RoomDetailBodyHandle>;
  roomid: Id;
  /**
   * Created by the parent and shared with the header. This component drives it from the scroll
   * events, and the header derives its animations from it.
   */
  scroll: Animated.Value;
}

/** Rows rendered beyond each end of the window. */
const OVERSCAN_ROWS = 3;

/** Content of a room's screen: scenes, devices and, on a second page, sensors. */
export const RoomDetailBody = memo(function RoomDetailBody({ ref, roomid, scroll }: RoomDetailBodyProps) {
  const list = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({ scrollToTop: () => list.current?.scrollTo({ y: 0 }) }));
  // Keeps one object per room id. `RoomSceneStrip` is memoized and compares this prop by identity,
  // so a new object on each render would make it render again whenever a row scrolls by.
  const room = useMemo(() => ({ roomid }), [roomid]);
  const devices = useAppSelector((state) => getListDeviceAndCameraInRoomWithoutSensor(state, { room }));
  const sensors = useAppSelector((state) => getListSensorInRoom(state, { room }));
  const bandHeight = useBandHeight();
  const [page, setPage] = useState(0);
  const pager = useRef<RemotePagerHandle>(null);

  // Only the rows near the window are rendered, because a room may have hundreds of devices.
  const [rowsScrolled, setRowsScrolled] = useState(0);
  // The header's height is an estimate for the first render. The layout event of the view around
  // the grids then replaces it with the real offset inside the content.
  const [gridTop, setGridTop] = useState(headerHeight);
  // The state initializer runs once, so the scroll view keeps the same event mapping across
  // renders. The listener also stays the one from the first render, so it must not read props or
  // state that change later; it uses just the setter and a constant.
  const [followScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], {
      useNativeDriver: nativeDriver,
      // Whole rows are stored instead of the raw offset, so scrolling within one row sets an equal
      // number and leaves the rendered range as it is.
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        setRowsScrolled(Math.floor(nativeEvent.contentOffset.y / ROW_HEIGHT)),
    }),
  );
  // With rows of 100, a grid top of 250 and an offset of 1000, this is 10 - 3 - 3 = 4. In a window
  // 800 high, `lastRow` is then 4 + 8 + 6 + 1 = 19. Near the top the result is negative, which the
  // grid clamps.
  const firstRow = rowsScrolled - Math.ceil(gridTop / ROW_HEIGHT) - OVERSCAN_ROWS;
  const rows = {
    firstRow,
    lastRow: firstRow + Math.ceil(windowSize.height / ROW_HEIGHT) + 2 * OVERSCAN_ROWS + 1,
  };

  // An empty list gets no page, so a room with nothing but sensors shows them first and without
  // tabs. The index of a page is therefore its place in this filtered array and not a fixed
  // meaning of devices or sensors.
  const pages = [
    { title: roomTexts.devices, items: devices },
    { title: roomTexts.sensors, items: sensors },
  ].filter(({ items }) => items.length > 0);
  // A single page is shown without a pager. When a second page appears, a new pager starts at the first page.
  if (pages.length < 2 && page !== 0) setPage(0);
  const grids = pages.map(({ title, items }) => <RoomDeviceGrid key={title} items={items} {...rows} />);

  return (
    <>
      <Animated.ScrollView
        ref={list}
        onScroll={followScroll}
        scrollEventThrottle={10}
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={[0]}
        contentContainerStyle={styles.content}
      >
        {/* Stays behind the collapsed header and catches the taps on it. Otherwise they would press hidden devices. */}
        <View style={{ height: bandHeight }} />
        <View style={{ height: headerHeight - bandHeight }} />
        <RoomSceneStrip room={room} />
        <View onLayout={({ nativeEvent }) => setGridTop(nativeEvent.layout.y)}>
          {grids.length === 2 ? (
            <RemotePager ref={pager} widthContent={roomWidth} onIndexChange={setPage}>
              {grids}
            </RemotePager>
          ) : (
            grids
          )}
        </View>
      </Animated.ScrollView>
      {pages.length === 2 && (
        <View role="tablist" style={styles.dots}>
          {pages.map(({ title }, index) => (
            <PressArea
              key={title}
              feedback="fade"
              role="tab"
              aria-selected={index === page}
              hitSlop={12}
              onPress={() => pager.current?.goTo(index)}
              style={[styles.page, index === page && styles.current]}
            >
              <View style={styles.dot} />
              <Text style={styles.pageTitle}>{title}</Text>
            </PressArea>
          ))}
        </View>
      )}
      {!isTablet && <View style={styles.underTabBar} />}
    </>
  );
});

const styles = StyleSheet.create({
  content: { paddingTop: 22 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 24, paddingVertical: 8 },
  page: { flexDirection: 'row', alignItems: 'center', gap: 8, opacity: 0.5 },
  current: { opacity: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: 'white' },
  pageTitle: { color: 'white', fontSize: common().FONT_SIZE_CONTENT },
  underTabBar: { height: tabbarHeightContain },
});
