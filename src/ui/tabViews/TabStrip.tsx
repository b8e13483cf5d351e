import { useEffect, useRef, useState } from 'react';
import {
  Animated,
  type ColorValue,
  type LayoutRectangle,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { common } from '../theme';

const palette = common();

export interface TabStripStyles {
  style?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  tabsContainerStyle?: StyleProp<ViewStyle>;
}

interface TabStripProps {
  titles: string[];
  index: number;
  /** Scroll position of the pages: 0 at the first, 1 at the second, fractions in between. */
  progress: Animated.Value;
  onPress: (index: number) => void;
  marginBottom: number;
  /** Space before each title. */
  gap: number;
  styles?: TabStripStyles;
  backgroundColor: ColorValue;
  activeColor: ColorValue;
  inactiveColor: ColorValue;
  textStyle: StyleProp<TextStyle>;
  underlineStyle: StyleProp<ViewStyle>;
}

const MARGIN = 16;

/** The titles of a `TabView`. The line under the active title moves along with the pages. */
export function TabStrip({
  titles,
  index,
  progress,
  onPress,
  marginBottom,
  gap,
  styles: custom,
  ...appearance
}: TabStripProps) {
  const [tabLayouts, setTabLayouts] = useState<Record<number, LayoutRectangle>>({});
  const scrollView = useRef<ScrollView>(null);
  const activeTabLayout = tabLayouts[index];
  useEffect(() => {
    if (activeTabLayout) scrollView.current?.scrollTo({ x: Math.max(0, activeTabLayout.x - MARGIN * 4) });
  }, [activeTabLayout]);

  const layouts = titles.map((_title, i) => tabLayouts[i]);
  return (
    <ScrollView
      ref={scrollView}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[
        styles.strip,
        {
          borderBottomColor: palette.TABVIEW_SEPARATOR_COLOR,
          marginBottom,
          gap,
          backgroundColor: appearance.backgroundColor,
        },
        custom?.style,
      ]}
      contentContainerStyle={[styles.tabs, custom?.tabsContainerStyle]}
      role="tablist"
    >
      {titles.map((title, i) => (
        <Pressable
          // Browsers fire `onLayout` when a tab gets wider, but not when it moves. So a tab is remounted, and measured
          // again, whenever a title before it changes.
          key={JSON.stringify(titles.slice(0, i))}
          role="tab"
          aria-selected={i === index}
          onPress={() => onPress(i)}
          onLayout={({ nativeEvent }) => setTabLayouts((others) => ({ ...others, [i]: nativeEvent.layout }))}
          style={[styles.tab, { marginLeft: gap }, custom?.tabStyle]}
        >
          <Text
            numberOfLines={1}
            style={[
              styles.title,
              appearance.textStyle,
              { color: i === index ? appearance.activeColor : appearance.inactiveColor },
            ]}
          >
            {title}
          </Text>
        </Pressable>
      ))}
      {layouts.every(Boolean) && layouts.length > 0 && (
        <Animated.View
          style={[styles.underline, appearance.underlineStyle, getUnderlinePosition(layouts, progress)]}
        />
      )}
    </ScrollView>
  );
}

function getUnderlinePosition(tabLayouts: LayoutRectangle[], progress: Animated.Value) {
  if (tabLayouts.length === 1) return { left: tabLayouts[0].x, width: tabLayouts[0].width };
  const inputRange = tabLayouts.map((_layout, i) => i);
  const interpolate = (outputRange: number[]) =>
    progress.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  return {
    left: interpolate(tabLayouts.map(({ x }) => x)),
    width: interpolate(tabLayouts.map(({ width }) => width)),
  };
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, height: 68, borderBottomWidth: 1 },
  tabs: { paddingLeft: MARGIN, justifyContent: 'flex-start' },
  // Leaves some space above and below. Otherwise the strip would cut off a browser's focus ring.
  tab: { height: 62, marginVertical: 3, justifyContent: 'center', marginRight: 20 },
  title: { maxWidth: 240 },
  underline: { position: 'absolute', bottom: 0 },
});
