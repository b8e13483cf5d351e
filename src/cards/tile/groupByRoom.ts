import type { DeviceRecord, RoomRecord } from '@/store/types';
import type { TileSection } from './TileGrid';

/** Returns a section for each room, with the items in it. */
export const groupByRoom = <Item extends Pick<DeviceRecord, 'roomid'>>(
  rooms: readonly RoomRecord[],
  items: readonly Item[],
): TileSection<Item>[] =>
  rooms.map(({ roomid, name }) => ({
    key: String(roomid),
    title: name,
    items: items.filter((item) => String(item.roomid) === String(roomid)),
  }));
