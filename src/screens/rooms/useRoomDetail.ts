import { shallowEqual } from 'react-redux';
import { useAppSelector } from '@/store/hooks';
import { getRoomDetail, type RoomDetail } from '@/store/selectors/roomDetailSelectors';
import type { RoomRecord } from '@/store/types';

/** Returns the current data of the room, or undefined if it is no longer in the home. */
export const useRoomDetail = (room: Pick<RoomRecord, 'roomid'>): RoomDetail | undefined =>
  useAppSelector((state) => getRoomDetail(state, { room }), shallowEqual);

/** Returns the readings of the room's sensors or, without sensors, of the weather. Unknown ones are empty strings. */
export function useRoomClimate(room?: RoomDetail): { temp: number | string; humidity: number | string } {
  const outdoorWeather = useAppSelector(({ weather }) => weather?.main);
  const temp = outdoorWeather?.temp == null ? '' : Math.floor(outdoorWeather.temp);
  return { temp: room?.temp ?? temp, humidity: room?.humidity ?? outdoorWeather?.humidity ?? '' };
}
