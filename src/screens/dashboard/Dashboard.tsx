/*
 * Chooses the landscape or the phone layout by the orientation in the store.
 */
import { useState } from 'react';
import { useAppSelector } from '@/store/hooks';
import { Body } from '@/ui';
import { DashboardLandscape } from './DashboardLandscape';
import { DashboardPhone } from './DashboardPhone';

/** Main screen of the current home. */
export function Dashboard() {
  const orientation = useAppSelector(({ config }) => config.orientation);
  // The initializer runs once, so a later change of orientation doesn't swap the layout and lose
  // its state.
  const [Layout] = useState(() => (orientation === 'LANDSCAPE' ? DashboardLandscape : DashboardPhone));
  return (
    <Body>
      <Layout />
    </Body>
  );
}
