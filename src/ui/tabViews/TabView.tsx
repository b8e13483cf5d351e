import {
  Children,
  isValidElement,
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
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { isTablet } from '../layout';
import { EmptyListMessage } from '../lists/EmptyListMessage';
import { emptyStrings } from '../lists/emptyStrings';
import { common } from '../theme';
import { Pager, type PagerHandle } from './Pager';
import { TabStrip, type TabStripStyles } from './TabStrip';

const palette = common();

interface TabViewHandle {
  tabView: { goToPage(index: number): void };
}

interface TabViewProps {
  ref?: Ref<TabViewHandle>;
  /** The pages in the order of their tabs, each with its title as `tabLabel`. Null and false are skipped. */
  children?: ReactNode;
  /** Called with the index of the new page. Children that are null or false aren't counted. */
  onChangeTab?: (change: { i: number }) => void;
  /** Disables swiping, so that only the tabs change the page. */
  locked?: boolean;
  marginBottom?: number;
  /** Larger titles on tablets. */
  tabletZoom?: boolean;
  /** Styles that override those of the tab strip. */
  scrollableTabBar?: TabStripStyles;
  tabBarUnderlineStyle?: StyleProp<ViewStyle>;
  tabBarBackgroundColor?: ColorValue;
  tabBarActiveTextColor?: ColorValue;
  tabBarInactiveTextColor?: ColorValue;
  tabBarTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Pages side by side, to be swiped through or picked from a strip of titles. */
export function TabView({
  ref,
  children,
  onChangeTab,
  locked = false,
  marginBottom = 3,
  tabletZoom = false,
  scrollableTabBar,
  style,
  ...barProps
}: TabViewProps) {
  const pages = Children.toArray(children).filter(isValidElement) as ReactElement<{ tabLabel?: string }>[];
  const keys = pages.map((page) => String(page.key));
  const [chosen, setChosen] = useState<string>();
  const [shown, setShown] = useState({ key: keys[0], index: 0 });
  // A search may remove the chosen page. Another page is shown until the search ends and the chosen page is back.
  const openKey = [chosen, shown.key].find((key) => key !== undefined && keys.includes(key));
  const index = openKey ? keys.indexOf(openKey) : Math.max(0, Math.min(shown.index, keys.length - 1));
  const [progress] = useState(() => new Animated.Value(0));
  const pager = useRef<PagerHandle>(null);

  const choose = (page: number) => {
    if (page === index) return;
    setChosen(keys[page]);
    setShown({ key: keys[page], index: page });
    onChangeTab?.({ i: page });
  };
  const key = keys[index];
  useEffect(() => {
    if (key === undefined || (key === shown.key && index === shown.index)) return;
    setShown({ key, index });
    if (index !== shown.index) onChangeTab?.({ i: index });
  }, [key, index, shown, onChangeTab]);
  const goToPage = (page: number) => pager.current?.goTo(page);
  useImperativeHandle(ref, () => ({ tabView: { goToPage } }));

  const isZoomed = isTablet && tabletZoom;
  return (
    <View style={[styles.view, style]}>
      <TabStrip
        titles={pages.map(({ props }) => props.tabLabel ?? '')}
        index={index}
        progress={progress}
        onPress={goToPage}
        marginBottom={marginBottom}
        gap={isZoomed ? 25 : 1}
        styles={scrollableTabBar}
        backgroundColor={barProps.tabBarBackgroundColor ?? palette.TABVIEW_BACKGROUND_COLOR}
        activeColor={barProps.tabBarActiveTextColor ?? palette.TABVIEW_ACTIVE_TEXT_COLOR}
        inactiveColor={barProps.tabBarInactiveTextColor ?? palette.TABVIEW_INACTIVE_TEXT_COLOR}
        textStyle={barProps.tabBarTextStyle ?? { fontSize: isZoomed ? 20 : palette.FONT_SIZE_CONTENT }}
        underlineStyle={
          barProps.tabBarUnderlineStyle ?? { height: 3, backgroundColor: palette.TABVIEW_UNDERLINE_COLOR }
        }
      />
      {pages.length === 0 ? (
        <EmptyListMessage text={emptyStrings.nothing} />
      ) : (
        <Pager
          ref={pager}
          pages={pages.map((page, i) => ({ key: keys[i], title: page.props.tabLabel, content: page }))}
          index={index}
          onChange={choose}
          progress={progress}
          isLocked={locked}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
