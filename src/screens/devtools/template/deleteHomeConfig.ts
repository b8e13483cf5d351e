import { connection } from '@/connection';
import { loading } from '@/handles/feedback';
import type { AppStore } from '@/store/storeHandle';

const MIN_LOADING_MS = 3000;

/** Deletes the floors, rooms, groups and rules of the current home. Devices, cameras, remotes and members stay. */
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
  const tasks: Promise<unknown>[] = [
    deleteRoomsAndFloors(),
    ...(groups.length ? [connection.deleteGroups(groups.map(({ groupid }) => groupid))] : []),
    ...(rules.length ? [connection.deleteRules(rules.map(({ ruleid }) => ruleid))] : []),
  ];
  if (rooms.length || groups.length || rules.length) {
    loading.show('Đang xoá cấu hình nhà');
    // Blocks the screen for a minimum time, so that the user can't create floors before the old ones are deleted.
    tasks.push(new Promise((resolve) => setTimeout(resolve, MIN_LOADING_MS)));
  }
  await Promise.allSettled(tasks);
  loading.hide();
}
