import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { common } from '../theme';

/** Pull-to-refresh for a list. The spinner shows until `load` has succeeded or failed. */
export function useRefreshControl(load: () => Promise<unknown>) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = () => {
    const stop = () => setIsRefreshing(false);
    setIsRefreshing(true);
    load().then(stop, stop);
  };
  return (
    <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={common().COLOR_INDICATOR} />
  );
}
