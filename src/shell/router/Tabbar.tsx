import { View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { useVoiceOver } from '@/platform/input/useVoiceOver';
import { createStringTable } from '@/strings/stringTable';
import { TabBar, TabBarTablet } from '@/ui';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { common } from '@/ui/theme';
import { goBack } from './goBack';
import type { RouteTable } from './tree/routeTree';
import { useScreen } from './useScreen';

const palette = common();

const tabNames: Record<string, string> = createStringTable({
  tab_1: ['Dashboard', 'Tổng quan'],
  tab_3: ['Scenes', 'Cảnh'],
  tab_2: ['Rooms', 'Phòng'],
  tab_4: ['Music', 'Nhạc'],
  tab_5: ['Settings', 'Cài đặt'],
});

interface TabbarProps {
  tabStacks: RouteTable['tabStacks'];
  state: { index: number; routes: Tab[] };
}

interface Tab {
  state?: { index?: number; routes: { name: string; params?: { hideTabBar?: boolean } }[] };
}

const getActiveScreen = ({ state }: Tab) => state?.routes[state.index ?? 0];

/** The tab bar. The screens in the tab's `withoutTabBar` hide it, unless their parameter `hideTabBar` is false. */
export function Tabbar({ tabStacks, state: { index, routes: tabs } }: TabbarProps) {
  const SpeakerPanel = useScreen(tabStacks[index].key === 'tab_4' ? 'speakerPanel' : undefined);
  const isVoiceOverOn = useVoiceOver();
  const activeScreen = getActiveScreen(tabs[index]);
  const hidesTabBar = !!activeScreen && tabStacks[index].withoutTabBar.includes(activeScreen.name);
  if (activeScreen?.params?.hideTabBar ?? hidesTabBar) return null;

  // The format that the tab bars expect: each tab with its first screen.
  const routes = tabStacks.map(({ key, icon }) => ({ routeName: key, routes: [{ params: { icon } }] }));
  const open = (tab: string) => {
    const tabIndex = tabStacks.findIndex(({ key }) => key === tab);
    const { keys, closedByPress } = tabStacks[tabIndex];
    if (tabIndex === index && tabs[tabIndex].state?.index) {
      goBack();
      return;
    }
    const returnsToFirst = closedByPress && getActiveScreen(tabs[tabIndex])?.name === closedByPress;
    navigation.open((returnsToFirst ? keys[0] : tab) as 'tab_1');
  };
  const Bar = isTablet ? TabBarTablet : TabBar;
  return (
    <>
      {/* With VoiceOver, the screens end above the tab bar, so that it doesn't cover anything that is read. */}
      {isVoiceOverOn && !isTablet && <View style={{ height: tabbarHeightContain }} />}
      {SpeakerPanel && <SpeakerPanel />}
      <Bar
        navigation={{ state: { index, routes } }}
        getLabelText={({ route }) => tabNames[route.routeName]}
        onTabPress={({ route }) => open(route.routeName)}
        backgroundColor={palette.BACKGROUND_COLOR_TABBAR}
        colorIconActive={palette.COLOR_TEXT_TABBAR_ACTIVE}
        colorIconInactive={palette.COLOR_TEXT_TABBAR_INACTIVE}
        activeTintColor={palette.COLOR_TEXT_TABBAR_ACTIVE}
        inactiveTintColor={palette.COLOR_TEXT_TABBAR_INACTIVE}
      />
    </>
  );
}
