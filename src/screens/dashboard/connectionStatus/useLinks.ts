import { useSelector } from 'react-redux';
import { connection } from '@/connection';
import type { RootState } from '@/store/rootState';
import { isSet } from '@/store/slices/masterHub';

/** Which ways lead to the home: through the cloud and straight to its hub. The demo home has both. */
export function useLinks() {
  const cloud = useSelector(({ homeStatus }: RootState) => !!homeStatus.socket_server);
  const local = useSelector(({ homeStatus }: RootState) => !!homeStatus.socket_local);
  const isHubOnline = useSelector(({ homeStatus }: RootState) => isSet(homeStatus.is_connect));
  const isDemo = connection.isBotMode();
  return { cloud: cloud || isDemo, local: local || isDemo, isHubOnline };
}
