import { useRef } from 'react';
import { useAppSelector } from '@/store/hooks';
import { roomsSelector } from '@/store/selectors/homeConfigSelectors';
import type { Id } from '@/store/types';
import { tessoStrings } from '@/strings';
import { RoomSheet } from '@/ui/sheets/RoomSheet';
import type { SheetHandle } from '@/ui/sheets/useSheet';

/** Returns a sheet with the home's rooms, and the function that opens it. It doesn't open if there are no rooms. */
export function useRoomChoice(roomid: Id | undefined, onChoose: (roomid: Id) => void) {
  const rooms = useAppSelector(roomsSelector);
  const sheet = useRef<SheetHandle>(null);
  return {
    hasRooms: rooms.length > 0,
    name: rooms.find((room) => String(room.roomid) === String(roomid))?.name || tessoStrings.selectRoom,
    open: () => void (rooms.length > 0 && sheet.current?.show()),
    sheet: (
      <RoomSheet
        ref={sheet}
        title={tessoStrings.selectRoom}
        onChoose={(chosen) => {
          sheet.current?.hide();
          onChoose(chosen);
        }}
      />
    ),
  };
}
