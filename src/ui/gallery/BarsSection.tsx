/*
 * Puts header variants, avatars, a tab bar and a bubble on one page. The tab bar doesn't keep its
 * own selection here: the section holds the index, passes it in with the routes, and sets it again
 * when a press reports a route. Once mounted, the section shares the bubble's handle through
 * `global` and shows the bubble.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { global } from '@/handles/global';
import { CustomNavBar, Navbar, TabBar, TabBarTablet } from '../bars';
import { Body } from '../bodies';
import { ButtonIcon } from '../buttons';
import { isTablet } from '../layout';
import { JoinNetwork, type JoinNetworkHandle } from '../overlays/JoinNetwork';
import { Avatar } from '../pictures/Avatar';
import { common, imgs } from '../theme';

/**
 * Icons and route names are paired by position, so both lists need the same length: `view-agenda`
 * at index 1 gets `tab_3`. The names have to be unique, because a press finds its index by name.
 * Pressing `tab_3` therefore selects index 1, not 2.
 */
const routes = ['dashboard', 'view-agenda', 'home', 'music-note', 'menu'].map((icon, i) => ({
  routeName: ['tab_1', 'tab_3', 'tab_2', 'tab_4', 'tab_5'][i],
  routes: [{ params: { icon } }],
}));

export function BarsSection() {
  const [index, setIndex] = useState(0);
  const bubble = useRef<JoinNetworkHandle>(null);
  // React fills refs before it runs effects, so `bubble.current` is already set here.
  useEffect(() => {
    global.joinNetwork = bubble.current as unknown as typeof global.joinNetwork;
    bubble.current?.show({ renderContent: () => <Text style={styles.join}>Stop Join</Text> });
  }, []);

  // Both tab bars take the same props, so one element below serves either layout.
  const Tabs = isTablet ? TabBarTablet : TabBar;
  return (
    <Body paddingBottom>
      <CustomNavBar title="Rooms" renderRight={() => <ButtonIcon iconName="add" onPress={() => {}} />} />
      <CustomNavBar title="A title that is much too long for the room that a header has" />
      <CustomNavBar title="No back button" back={false} />
      <View style={styles.gap} />
      <Navbar title="Navbar" subTitle="with a subtitle" leftIcon rightIcon separator />
      <Navbar title="Text buttons" leftTitle="Cancel" rightTitle="Done" />
      <View style={styles.row}>
        <Avatar name="TA" />
        <Avatar imageSource={imgs().logo} />
        <Avatar imageSource={imgs().listhome_bedroom} cacheImage width={72} />
        <Avatar cacheImage />
        <Avatar name="TA" round={false} onPress={() => {}} />
      </View>
      <Tabs
        navigation={{ state: { index, routes } }}
        getLabelText={({ route }) => route.routeName}
        onTabPress={({ route }) => setIndex(routes.findIndex((other) => other.routeName === route.routeName))}
        colorIconActive={common().COLOR_TEXT_TABBAR_ACTIVE}
        colorIconInactive={common().COLOR_TEXT_TABBAR_INACTIVE}
      />
      <JoinNetwork ref={bubble} />
    </Body>
  );
}

const styles = StyleSheet.create({
  gap: { height: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  join: { textAlign: 'center', lineHeight: 44, color: '#888' },
});
