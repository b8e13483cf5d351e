import {
  Children,
  isValidElement,
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type ColorValue,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { isTablet } from '@/store/appUtils';
import { common } from '../theme';
import { type StripStyles, TabStrip } from './TabStrip';

export interface TabViewHandle {
  tabView: { goToPage(index: number): void };
}

export interface TabViewProps {
  ref?: Ref<TabViewHandle>;
  /** The pages in the order of their tabs. Each carries its title as `tabLabel`; absent ones are skipped. */
  children?: ReactNode;
  /** Told the new page, counted among those shown. */
  onChangeTab?: (change: { i: number }) => void;
  /** Pages change by their tabs only. */
  locked?: boolean;
  marginBottom?: number;
  /** Larger titles on tablets. */
  tabletZoom?: boolean;
  /** Laid over the strip's own styles. */
  scrollableTabBar?: StripStyles;
  tabBarUnderlineStyle?: StyleProp<ViewStyle>;
  tabBarBackgroundColor?: ColorValue;
  tabBarActiveTextColor?: ColorValue;
  tabBarInactiveTextColor?: ColorValue;
  tabBarTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Pages side by side, to be swiped through or picked from a strip of titles. */
export const TabView = memo(function TabView({
  ref,
  children,
  onChangeTab,
  locked = false,
  marginBottom = 3,
  tabletZoom = false,
  scrollableTabBar,
  style,
  ...look
}: TabViewProps) {
  const palette = common();
  const pages = Children.toArray(children).filter(isValidElement) as ReactElement<{ tabLabel?: string }>[];
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [chosen, setChosen] = useState(0);
  const index = Math.max(0, Math.min(chosen, pages.length - 1));
  const [scrolled] = useState(() => new Animated.Value(0));
  const scrollView = useRef<ScrollView>(null);
  /** The page that a pressed tab leads to, past others that are no choice of the user's. */
  const target = useRef<number>(undefined);

  const choose = (page: number) => {
    if (page === index) return;
    setChosen(page);
    onChangeTab?.({ i: page });
  };
  const goToPage = (page: number) => {
    target.current = page;
    choose(page);
    scrollView.current?.scrollTo({ x: page * width });
  };
  useImperativeHandle(ref, () => ({ tabView: { goToPage } }));

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!width) return;
    const page = Math.round(nativeEvent.contentOffset.x / width);
    if (target.current === undefined) choose(Math.max(0, Math.min(page, pages.length - 1)));
    else if (target.current === page) target.current = undefined;
  };

  const keepPage = useRef(() => {});
  keepPage.current = () => scrollView.current?.scrollTo({ x: index * width, animated: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new width moves all pages
  useEffect(() => keepPage.current(), [width]);

  const isZoomed = isTablet && tabletZoom;
  return (
    <View style={[styles.view, style]}>
      <TabStrip
        titles={pages.map(({ props }) => props.tabLabel ?? '')}
        index={index}
        progress={Animated.divide(scrolled, width || 1)}
        onPress={goToPage}
        marginBottom={marginBottom}
        gap={isZoomed ? 25 : 1}
        styles={scrollableTabBar}
        backgroundColor={look.tabBarBackgroundColor ?? palette.TABVIEW_BACKGROUND_COLOR}
        activeColor={look.tabBarActiveTextColor ?? palette.TABVIEW_ACTIVE_TEXT_COLOR}
        inactiveColor={look.tabBarInactiveTextColor ?? palette.TABVIEW_INACTIVE_TEXT_COLOR}
        textStyle={look.tabBarTextStyle ?? { fontSize: isZoomed ? 20 : palette.FONT_SIZE_CONTENT }}
        underlineStyle={
          look.tabBarUnderlineStyle ?? { height: 3, backgroundColor: palette.TABVIEW_UNDERLINE_COLOR }
        }
      />
      <Animated.ScrollView
        ref={scrollView}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        horizontal
        pagingEnabled
        scrollEnabled={!locked}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onTouchStart={() => {
          target.current = undefined;
        }}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: scrolled } } }], {
          useNativeDriver: false,
          listener: follow,
        })}
      >
        {pages.map((page, i) => (
          <View
            key={page.key}
            role="tabpanel"
            aria-hidden={i !== index}
            accessibilityLabel={page.props.tabLabel}
            style={{ width, height }}
          >
            {page}
          </View>
        ))}
      </Animated.ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({ view: { flex: 1 } });
