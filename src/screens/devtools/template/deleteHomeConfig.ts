import { connection } from '@/connection';
import { loading } from '@/handles/feedback';
import type { AppStore } from '@/store/storeHandle';

const SHOWN_MS = 3000;

/** Deletes the floors, rooms, groups and rules of the open home. Devices, cameras, remotes and members stay. */
export async function deleteHomeConfig(store: AppStore): Promise<void> {
  const { rooms, groups, rules } = store.getState().homeConfig;
  const deleteFloors = async () => {
    const { floors } = store.getState().homeConfig;
    if (floors.length) await connection.deleteFloors(floors.map(({ floorid }) => floorid));
  };
  const deleteRoomsAndFloors = async () => {
    if (rooms.length) await connection.deleteRooms(rooms.map(({ roomid }) => roomid));
    await deleteFloors();
  };
  const work: Promise<unknown>[] = [
    deleteRoomsAndFloors(),
    ...(groups.length ? [connection.deleteGroups(groups.map(({ groupid }) => groupid))] : []),
    ...(rules.length ? [connection.deleteRules(rules.map(({ ruleid }) => ruleid))] : []),
  ];
  if (rooms.length || groups.length || rules.length) {
    loading.show('Đang xoá cấu hình nhà');
    // Blocks the screen for at least this long, so that nobody creates floors before the old ones are gone.
    work.push(new Promise((resolve) => setTimeout(resolve, SHOWN_MS)));
  }
  await Promise.allSettled(work);
  loading.hide();
}
