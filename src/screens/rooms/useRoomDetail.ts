import { shallowEqual, useSelector } from 'react-redux';
import type { RootState } from '@/store/rootState';
import { getRoomDetail, type RoomDetail } from '@/store/selectors/roomDetailSelectors';
import type { RoomRecord } from '@/store/types';

/** The room as it is now; undefined when it has left the home. */
export const useRoomDetail = (room: Pick<RoomRecord, 'roomid'>): RoomDetail | undefined =>
  useSelector((state: RootState) => getRoomDetail(state, { room }), shallowEqual);

/** What the room's sensors measure, or else the weather outside; empty as long as neither is known. */
export function useClimate(room?: RoomDetail): { temp: number | string; humidity: number | string } {
  const outside = useSelector(({ weather }: RootState) => weather?.main);
  const temp = outside?.temp == null ? '' : Math.floor(outside.temp);
  return { temp: room?.temp ?? temp, humidity: room?.humidity ?? outside?.humidity ?? '' };
}
