/*
 * Draws the tabs as a vertical rail over `BarBackground`, pinned to the full height of the left
 * edge. The navigation state decides which tab is active, and that picks the icon's size and
 * colour and the label's tint in `TabContent`. A press goes straight to `onTabPress`, so the rail
 * redraws its selection only after the caller has passed a new state.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../Icon';
import { tabbarHeight } from '../layout';
import { insetFocusRing } from '../press/focusRing';
import { PressArea } from '../press/PressArea';
import { BarBackground } from './BarBackground';
import { TabContent } from './TabContent';
import { getTabIcon, type TabBarProps } from './tabs';

const BLUR_AMOUNT = 12;

/** The tabs down the left edge of a tablet. */
export const TabBarTablet = memo(function TabBarTablet(bar: TabBarProps) {
  const { colorIconActive = 'white', colorIconInactive = 'rgba(0, 0, 0, 0.6)' } = bar;
  const { routes, index } = bar.navigation.state;
  return (
    <View style={styles.rail}>
      <BarBackground amount={BLUR_AMOUNT} />
      <View role="tablist" style={[StyleSheet.absoluteFill, styles.column]}>
        {routes.map((route, position) => {
          // Compares positions, not names, so `index` must refer to the same order as `routes`.
          // With index 2 the third tab is active, whatever its `routeName`.
          const isActive = position === index;
          const icon = getTabIcon(route);
          const label = bar.getLabelText({ route });
          return (
            <PressArea
              key={route.routeName}
              role="tab"
              accessibilityLabel={label}
              aria-selected={isActive}
              onPress={() => bar.onTabPress({ route })}
              style={styles.tab}
            >
              <TabContent
                bar={bar}
                label={label}
                isActive={isActive}
                icon={
                  icon && (
                    <Icon
                      name={icon}
                      size={isActive ? 40 : 36}
                      color={isActive ? colorIconActive : colorIconInactive}
                      style={styles.glyph}
                    />
                  )
                }
              />
            </PressArea>
          );
        })}
      </View>
    </View>
  );
});

/**
 * The rail is as wide as the phone's bar is high without its bottom inset. In the column, `flex:
 * 1` gives each tab an equal share of the height.
 */
const styles = StyleSheet.create({
  rail: { position: 'absolute', top: 0, bottom: 0, left: 0, width: tabbarHeight, overflow: 'hidden' },
  column: { justifyContent: 'center' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', ...insetFocusRing },
  glyph: { paddingTop: 2 },
});
