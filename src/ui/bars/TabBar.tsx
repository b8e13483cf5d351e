/*
 * Builds the phone's tab buttons once in `renderTabs` and places them in one of two frames: a
 * single row over `BarBackground`, or the scrolling pages of `PagedTabs`. Each button combines an
 * icon and a label through `TabContent`. A press first updates the "Stop Join" bubble through
 * `global.joinNetwork` and then reports the route to `onTabPress`; the selected tab changes only
 * when the navigation state comes back with a new index.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { global } from '@/handles/global';
import { device } from '@/platform/device';
import { Icon } from '../Icon';
import { homeIndicatorHeight, tabbarHeight } from '../layout';
import { insetFocusRing } from '../press/focusRing';
import { PressArea } from '../press/PressArea';
import { BarBackground } from './BarBackground';
import { PagedTabs } from './PagedTabs';
import { TabContent } from './TabContent';
import { getTabIcon, type TabBarProps, type TabRoute } from './tabs';

const ICON_SIZE = { active: 32, inactive: 28 };
/** The music icon is smaller, because it fills more of its square than the other icons. */
const MUSIC_ICON_SIZE = { active: 26, inactive: 24 };
const BLUR_AMOUNT = device.os === 'ios' ? 12 : 80;

/** The tabs along the bottom of a phone. */
export const TabBar = memo(function TabBar(bar: TabBarProps) {
  // These defaults apply to the icons only. The label takes its colour from `activeTintColor` and
  // `inactiveTintColor`.
  const { colorIconActive = 'white', colorIconInactive = 'rgba(0, 0, 0, 0.6)' } = bar;
  const { routes, index } = bar.navigation.state;

  // The bubble is moved before the tab opens, and the tests check this order. Without a
  // `joinNetwork` handle the tab still opens.
  const press = (route: TabRoute) => {
    if (route.routeName === 'tab_5') global.joinNetwork?.snapShow();
    else global.joinNetwork?.snapHide();
    bar.onTabPress({ route });
  };

  // `PagedTabs` passes a width, because a share of the row means nothing inside scrolling content.
  // The single row passes none, so its tabs divide the space equally with `flex: 1`.
  const renderTabs = (bottomInset: number, width?: number) =>
    routes.map((route, position) => {
      const isActive = position === index;
      // Undefined if the stack's first screen has no icon param. `TabContent` then gets no icon
      // and falls back to the label.
      const icon = getTabIcon(route);
      const label = bar.getLabelText({ route });
      const size = (route.routeName === 'tab_4' ? MUSIC_ICON_SIZE : ICON_SIZE)[
        isActive ? 'active' : 'inactive'
      ];
      return (
        <PressArea
          key={route.routeName}
          feedback="fade"
          activeOpacity={0.8}
          role="tab"
          accessibilityLabel={label}
          aria-selected={isActive}
          onPress={() => press(route)}
          style={[styles.tab, { paddingBottom: bottomInset }, width ? { width } : styles.share]}
        >
          <TabContent
            bar={bar}
            label={label}
            isActive={isActive}
            icon={
              icon && (
                <Icon
                  name={icon}
                  size={size}
                  color={isActive ? colorIconActive : colorIconInactive}
                  style={styles.glyph}
                />
              )
            }
          />
        </PressArea>
      );
    });

  // The paged frame draws its own background and separator, so `bar.style` and the blur affect
  // only the single row below.
  if (bar.swipeTab) return <PagedTabs bar={bar} renderTabs={renderTabs} />;
  const bottomInset = homeIndicatorHeight;
  return (
    <View style={[styles.bar, { height: tabbarHeight + bottomInset }]}>
      <BarBackground amount={BLUR_AMOUNT} />
      <View role="tablist" style={[StyleSheet.absoluteFill, styles.row, bar.style]}>
        {renderTabs(bottomInset)}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  tab: { height: '100%', alignItems: 'center', justifyContent: 'center', ...insetFocusRing },
  share: { flex: 1 },
  glyph: { paddingTop: 2 },
});
