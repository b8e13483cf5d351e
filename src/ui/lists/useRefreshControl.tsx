import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { common } from '../theme';

/** For a list that loads its entries anew when it is pulled down. It turns until `load` has ended, however it went. */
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
