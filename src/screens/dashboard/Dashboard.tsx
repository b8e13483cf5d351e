import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '@/store/rootState';
import { Body } from '@/ui';
import { DashboardLandscape } from './DashboardLandscape';
import { DashboardPhone } from './DashboardPhone';

/** The screen on which a home opens. */
export function Dashboard() {
  const orientation = useSelector(({ config }: RootState) => config.orientation);
  useSelector(({ config }: RootState) => config.language);
  const [Layout] = useState(() => (orientation === 'LANDSCAPE' ? DashboardLandscape : DashboardPhone));
  return (
    // A browser's navigator lets a screen grow as long as its list, which then has nothing to scroll.
    <View style={StyleSheet.absoluteFill}>
      <Body>
        <Layout />
      </Body>
    </View>
  );
}
