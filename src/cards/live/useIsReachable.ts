import { connection } from '@/connection';
import { useAppSelector } from '@/store/hooks';
import { isFlagSet } from '@/store/slices/masterHub';

/** Whether commands reach the home, directly or through the cloud. At startup, the cloud counts as connected. */
export const useIsReachable = (): boolean =>
  useAppSelector(({ homeStatus: { is_connect, socket_local, socket_server } }) => {
    const isCloudLost = socket_server === false && !connection.isBotMode();
    return !!socket_local || (isFlagSet(is_connect) && !isCloudLost);
  });
