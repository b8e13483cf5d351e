import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** A tab with a stack of its own. The params of the stack's first screen contain the tab's icon. */
export interface TabRoute {
  routeName: string;
  routes: { params?: { icon?: string } }[];
}

export interface TabBarProps {
  /** The router's state for the tabs. */
  navigation: { state: { index: number; routes: TabRoute[] } };
  getLabelText(scene: { route: TabRoute }): string;
  onTabPress(scene: { route: TabRoute }): void;
  activeTintColor?: ColorValue;
  inactiveTintColor?: ColorValue;
  backgroundColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  colorIconActive?: ColorValue;
  colorIconInactive?: ColorValue;
  titleSize?: number;
  titleStyle?: StyleProp<TextStyle>;
  hasLabel?: boolean;
  /** On phones: shows the tabs in pages of four instead of in one row. */
  swipeTab?: boolean;
  separator?: boolean;
  bgSeparator?: ColorValue;
}

export const getTabIcon = (route: TabRoute) => route.routes[0]?.params?.icon;
