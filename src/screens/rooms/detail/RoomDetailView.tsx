/*
 * Joins the header and the body of a room's screen through one scroll value, which the body writes
 * and the header reads. Focus on the header's menu button travels the other way, as a call on the
 * body's handle that scrolls it to the top. If the room can't be found, a navigation bar and a
 * note take the place of both.
 */
import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import type { Rect } from '@/handles/overlays';
import type { RoomRecord } from '@/store/types';
import { Body, CustomNavBar } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { roomTexts } from '../roomTexts';
import { useRoomDetail } from '../useRoomDetail';
import { RoomDetailBody, type RoomDetailBodyHandle } from './RoomDetailBody';
import { RoomHeader } from './RoomHeader';

export interface RoomDetailViewProps {
  room: RoomRecord;
  /** Position of the pressed card's picture, where the opening animation starts. */
  from?: Rect;
}

/** Screen of a room, with its picture, readings, scenes and devices. */
export function RoomDetailView({ room: { roomid }, from }: RoomDetailViewProps) {
  // Only the id is taken from the props. The record there dates from the moment of opening, while
  // this lookup follows later changes and the removal of the room.
  const room = useRoomDetail({ roomid });
  const body = useRef<RoomDetailBodyHandle>(null);
  // Created once, because header and body must keep sharing the same value across renders.
  const [scroll] = useState(() => new Animated.Value(0));
  return (
    <Body rightImage paddingLeft={false}>
      {room ? (
        <>
          <RoomHeader
            room={room}
            scroll={scroll}
            from={from}
            onMenuFocus={() => body.current?.scrollToTop()}
          />
          <RoomDetailBody ref={body} roomid={roomid} scroll={scroll} />
        </>
      ) : (
        <>
          <CustomNavBar />
          <EmptyListMessage text={roomTexts.gone} />
        </>
      )}
    </Body>
  );
}
