import { shallowEqual } from 'react-redux';
import { useAppSelector } from '@/store/hooks';
import { getRoomDetail, type RoomDetail } from '@/store/selectors/roomDetailSelectors';
import type { RoomRecord } from '@/store/types';

/** The room as it is now; undefined when it has left the home. */
export const useRoomDetail = (room: Pick<RoomRecord, 'roomid'>): RoomDetail | undefined =>
  useAppSelector((state) => getRoomDetail(state, { room }), shallowEqual);

/** What the room's sensors measure, or else the weather outside; empty as long as neither is known. */
export function useClimate(room?: RoomDetail): { temp: number | string; humidity: number | string } {
  const outside = useAppSelector(({ weather }) => weather?.main);
  const temp = outside?.temp == null ? '' : Math.floor(outside.temp);
  return { temp: room?.temp ?? temp, humidity: room?.humidity ?? outside?.humidity ?? '' };
}
