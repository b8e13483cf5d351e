import { connection } from '@/connection';
import { useAppSelector } from '@/store/hooks';
import { isSet } from '@/store/slices/masterHub';

/** Which ways lead to the home: through the cloud and straight to its hub. The demo home has both. */
export function useLinks() {
  const cloud = useAppSelector(({ homeStatus }) => !!homeStatus.socket_server);
  const local = useAppSelector(({ homeStatus }) => !!homeStatus.socket_local);
  const isHubOnline = useAppSelector(({ homeStatus }) => isSet(homeStatus.is_connect));
  const isDemo = connection.isBotMode();
  return { cloud: cloud || isDemo, local: local || isDemo, isHubOnline };
}

/** Whether a touch would get through to the home. At the start, before there is any link, its hub's last word counts. */
export const useIsReachable = (): boolean =>
  useAppSelector(({ homeStatus: { is_connect, socket_local, socket_server } }) => {
    const isCloudLost = socket_server === false && !connection.isBotMode();
    return !!socket_local || (isSet(is_connect) && !isCloudLost);
  });
