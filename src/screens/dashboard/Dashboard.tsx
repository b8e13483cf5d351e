import { useState } from 'react';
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
    <Body>
      <Layout />
    </Body>
  );
}
