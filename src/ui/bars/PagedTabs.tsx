/*
 * Lays the tabs out in a horizontal scroll view that snaps by page, with each tab a quarter of the
 * screen wide. The bar's own layout decides between portrait and landscape, which sets the tab
 * width and the bottom inset handed to `renderTabs`. Scroll events then compare the offset with
 * that same tab width to choose the arrow.
 */
import { type ReactNode, useState } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '../Icon';
import { homeIndicatorHeight, tabbarHeight } from '../layout';
import { screenSize } from '../screenSize';
import type { TabBarProps } from './tabs';

interface PagedTabsProps {
  bar: TabBarProps;
  renderTabs(bottomInset: number, width: number): ReactNode;
}

const TABS_PER_PAGE = 4;
const SCROLL_EVENT_INTERVAL_MS = 16;
/**
 * The maximum is the same in both orientations, so a bar at least this wide means landscape.
 */
const longerSide = Math.max(screenSize.width, screenSize.height);

/** The tabs in pages of four, with an arrow that points to the hidden ones. */
export function PagedTabs({ bar, renderTabs }: PagedTabsProps) {
  const [isLandscape, setIsLandscape] = useState(false);
  const [arrow, setArrow] = useState<'forward' | 'back' | undefined>('forward');
  const tabWidth = (isLandscape ? longerSide : screenSize.width) / TABS_PER_PAGE;
  const bottomInset = isLandscape ? 0 : homeIndicatorHeight;
  // Zero or negative for up to four tabs. Scrolling is then disabled and the arrow stays hidden.
  const hiddenTabs = bar.navigation.state.routes.length - TABS_PER_PAGE;

  const updateArrow = ({ contentOffset: { x } }: NativeScrollEvent) => {
    // The last offset is the width of the hidden tabs. With 5 tabs of 100 points it is 100, so
    // 99.5 gives 'back', 40 gives no arrow and 0 gives 'forward'. The tolerance of 1 absorbs
    // fractional offsets, and `<=` covers the negative ones of a bounce at the start.
    if (x <= 0) setArrow('forward');
    else setArrow(Math.abs(x - hiddenTabs * tabWidth) <= 1 ? 'back' : undefined);
  };

  return (
    <View
      onLayout={({ nativeEvent }) => setIsLandscape(nativeEvent.layout.width >= longerSide)}
      style={styles.bar}
    >
      {bar.separator && (
        <View style={[styles.separator, { backgroundColor: bar.bgSeparator ?? 'rgba(0, 0, 0, 0.6)' }]} />
      )}
      <View
        style={{ height: tabbarHeight + bottomInset, backgroundColor: bar.backgroundColor ?? 'steelblue' }}
      >
        <ScrollView
          horizontal
          pagingEnabled
          scrollEnabled={hiddenTabs > 0}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={SCROLL_EVENT_INTERVAL_MS}
          onScroll={({ nativeEvent }) => updateArrow(nativeEvent)}
        >
          {renderTabs(bottomInset, tabWidth)}
        </ScrollView>
        {hiddenTabs > 0 && arrow && (
          <Icon
            name={`ios-arrow-${arrow}`}
            size={20}
            color="#fff"
            style={[styles.arrow, arrow === 'forward' ? { right: 2 } : { left: 2 }]}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  separator: { height: StyleSheet.hairlineWidth },
  arrow: { position: 'absolute', top: 20 },
});
