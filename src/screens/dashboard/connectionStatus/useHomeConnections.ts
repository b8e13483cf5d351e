import { connection } from '@/connection';
import { useAppSelector } from '@/store/hooks';
import { isFlagSet } from '@/store/slices/masterHub';

/** Returns whether the app is connected to the cloud and directly to the hub. For the demo home, both are true. */
export function useHomeConnections() {
  const cloud = useAppSelector(({ homeStatus }) => !!homeStatus.socket_server);
  const local = useAppSelector(({ homeStatus }) => !!homeStatus.socket_local);
  const isHubOnline = useAppSelector(({ homeStatus }) => isFlagSet(homeStatus.is_connect));
  const isDemo = connection.isBotMode();
  return { cloud: cloud || isDemo, local: local || isDemo, isHubOnline };
}
