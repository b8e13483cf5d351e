import { Body } from '@/ui';
import { RoomOverview } from './list/RoomOverview';

/** The rooms tab of a phone. */
export const RoomStack = () => (
  <Body>
    <RoomOverview />
  </Body>
);
