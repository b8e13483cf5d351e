import { Body } from '@/ui';
import { RoomOverview } from './list/RoomOverview';
import { RoomScreens } from './RoomScreens';

/** The rooms tab of a phone. */
export const RoomStack = () => (
  <Body>
    <RoomScreens handle="stackRoomMobile" first="room" FirstScreen={RoomOverview} />
  </Body>
);
