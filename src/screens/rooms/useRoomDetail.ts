import { shallowEqual } from 'react-redux';
import { useAppSelector } from '@/store/hooks';
import { getRoomDetail, type RoomDetail } from '@/store/selectors/roomDetailSelectors';
import type { RoomRecord } from '@/store/types';

/** Returns the current data of the room, or undefined if it is no longer in the home. */
export const useRoomDetail = (room: Pick<RoomRecord, 'roomid'>): RoomDetail | undefined =>
  useAppSelector((state) => getRoomDetail(state, { room }), shallowEqual);

/** Returns the readings of the room's sensors, or else those of the weather. They are empty while neither is known. */
export function useRoomClimate(room?: RoomDetail): { temp: number | string; humidity: number | string } {
  const outside = useAppSelector(({ weather }) => weather?.main);
  const temp = outside?.temp == null ? '' : Math.floor(outside.temp);
  return { temp: room?.temp ?? temp, humidity: room?.humidity ?? outside?.humidity ?? '' };
}
