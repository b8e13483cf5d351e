import type { ColorValue, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** A tab with its own stack, whose first screen carries the tab's glyph. */
export interface TabRoute {
  routeName: string;
  routes: { params?: { icon?: string } }[];
}

export interface TabBarProps {
  /** The tab container's state, as the router keeps it. */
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
  /** Phones: pages of four tabs in place of one row. */
  swipeTab?: boolean;
  separator?: boolean;
  bgSeparator?: ColorValue;
}

export const iconOf = (route: TabRoute) => route.routes[0]?.params?.icon;
